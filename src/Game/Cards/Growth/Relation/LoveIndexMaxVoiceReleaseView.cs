namespace Quillfen.Game.Powerup;

/// <summary>Tells that a sidekick has a new line, now that a hero has reached the highest relation with it.</summary>
public sealed class LoveIndexMaxVoiceReleaseView : Component
{
    [Fill] public Text Words { get; set; } = null!;

    public void SetText(UserSidekickCard sidekick) => Words.Value = GameText.Get("UI_RELATION_MAX_VOICE_RELEASE", sidekick.Name);
}
