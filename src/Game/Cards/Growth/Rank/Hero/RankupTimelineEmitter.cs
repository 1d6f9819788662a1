namespace Quillfen.Game.Powerup;

/// <summary>An emitter whose timeline a tap ends at once, however long its opening is.</summary>
public sealed class RankupTimelineEmitter : TimelineEmitter
{
    [Fill] public Button ClickArea { get; set; } = null!;

    protected override void OnStarted() => ClickArea.OnTap(this, EndTimeline);

    private void EndTimeline()
    {
        if (NowPlayDirector is { IsPlaying: true } player && Model is { PlayNow.Value: true } model)
        {
            player.Time = player.Duration;
            model.PlayNow.Value = false;
        }
    }
}
