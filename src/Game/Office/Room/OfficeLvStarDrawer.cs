using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Office.Room;

/// <summary>The office's level as stars. A new level is celebrated once, with a timeline and a story.</summary>
public sealed class OfficeLvStarDrawer : Component
{
    private const int FirstLevelUp = 2;

    private readonly PlayableProcessor _processor = new();
    private bool _isCelebrating;

    /// <summary>From level 2 on.</summary>
    [Fill] public List<AssetReference> LvUpTimelines { get; set; } = [];
    [Fill] public TimelinePlayer Director { get; set; } = null!;

    /// <summary>The unlit form of each star.</summary>
    [Fill] public List<SceneObject> BlackStars { get; set; } = [];
    [Fill] public List<SceneObject> Stars { get; set; } = [];

    public async Task Draw(IOfficeInfo info)
    {
        if (_isCelebrating)
        {
            return;
        }

        var level = info.GetNowOfficeLv();
        var isNew = OfficeTutorialCheck(level);
        DrawStars(isNew ? level - 1 : level);
        if (isNew)
        {
            await StarAddAnimation(level);
            StartAddAdv(level);
        }
    }

    private static TutorialType? FlagOf(int level) => level switch
    {
        2 => TutorialType.OfficeLv2,
        3 => TutorialType.OfficeLv3,
        _ => null,
    };

    /// <summary>Whether the level has a scene that is due.</summary>
    private static bool OfficeTutorialCheck(int level) => UserProfile.Instance?.TutorialFlags is { } flags
        && flags.HasFlag(TutorialType.OfficeEnd) && FlagOf(level) is { } scene && !flags.HasFlag(scene);

    private void DrawStars(int level)
    {
        for (var index = 0; index < Stars.Count; index++)
        {
            Stars[index].ActiveSelf = index < level;
            BlackStars[index].ActiveSelf = index >= level;
        }
    }

    /// <summary>Takes no touches: the story would open over whatever the player went to meanwhile.</summary>
    private async Task StarAddAnimation(int level)
    {
        using var block = GameHost.Current.Touches.Block();
        _isCelebrating = true;
        try
        {
            Director.Timeline = await ResourceLoader.Load<Timeline>(LvUpTimelines[level - FirstLevelUp], this);
            (await _processor.Process(Director)).Play();
            await Until(() => !Director.IsPlaying);
        }
        finally
        {
            _isCelebrating = false;
        }
    }

    private void StartAddAdv(int level)
    {
        UserProfile.Instance!.SetTutorialFlag(FlagOf(level)!.Value);
        OfficeStory.Open(SceneName, $"office_Lv_{level}");
    }
}
