namespace Quillfen.Game.Powerup;

/// <summary>What one of the pair says during a relation raise, beside its icon.</summary>
public sealed class LoveIndexMessageView : Component
{
    [Fill] public Text Serif { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;

    public Task DrawView(UserHeroCard hero) => Draw(hero.GetSerifTextKey(VoiceKind.train), hero.GetIconFilename());

    public Task DrawView(UserSidekickCard sidekick) => Draw(sidekick.GetSerifTextKey(VoiceKind.trained), sidekick.GetIconFilename());

    private Task Draw(string serifKey, string icon)
    {
        Serif.Value = GameText.Get(serifKey);
        return UniUtility.SetFigure(Icon, icon, this);
    }
}
