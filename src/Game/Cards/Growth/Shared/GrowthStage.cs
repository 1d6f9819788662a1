namespace Quillfen.Game.Powerup;

/// <summary>The stage of every growth result: figures in the light, a word of cheer and a number that rises with the timeline.</summary>
public sealed class GrowthStage : Component
{
    private int _from;
    private int _to;

    [Fill] public CharacterDicingImage Figure { get; set; } = null!;

    /// <summary>The look that a rank up leaves behind.</summary>
    [Fill] public CharacterDicingImage Former { get; set; } = null!;

    /// <summary>The second of a pair.</summary>
    [Fill] public CharacterDicingImage Partner { get; set; } = null!;
    [Fill] public Text Word { get; set; } = null!;
    [Fill] public Text Unit { get; set; } = null!;
    [Fill] public Text Number { get; set; } = null!;

    public TimelinePlayer Timeline => Object.Get<TimelinePlayer>()!;

    public void SetNumbers(int from, int to)
    {
        (_from, _to) = (from, to);
        Number.SetNumber(from);
    }

    /// <summary>A signal: the keys of the cheer and of the number's name.</summary>
    public void Announce(string word, string unit) => (Word.Key, Unit.Key) = (word, unit);

    /// <summary>A signal for second 0, so that no skip passes it: everybody is happy from that second on.</summary>
    public async Task Smile(float start)
    {
        await Until(() => !Timeline.IsPlaying || Timeline.Time >= start);
        Figure.ShowFace(CharacterDicingImage.HappyFace);
        Partner.ShowFace(CharacterDicingImage.HappyFace);
    }

    /// <summary>A signal for second 0, so that no skip passes it: the number rises between two seconds of the timeline.</summary>
    public async Task Rise(float start, float end)
    {
        var timeline = Timeline;
        while (timeline.IsPlaying && timeline.Time < end)
        {
            Number.SetNumber((int)float.Lerp(_from, _to, Math.Max(0, timeline.Time - start) / (end - start)));
            await NextFrame();
        }

        Number.SetNumber(_to);
    }
}
