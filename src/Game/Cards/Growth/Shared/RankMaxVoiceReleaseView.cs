namespace Quillfen.Game.Powerup;

/// <summary>Announces the line that a hero speaks on reaching the last rank.</summary>
public sealed class RankMaxVoiceReleaseView : Component
{
    [Fill] public Text Words { get; set; } = null!;

    public void SetText(CardMaster hero) => Words.Value = GameText.Get("UI_RANK_MAX_VOICE_RELEASE", hero.Name);
}
