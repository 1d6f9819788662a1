namespace Quillfen.Game.Powerup;

/// <summary>A hero with name and figure, and the values that a planned step would reach.</summary>
public sealed class PowerUpStatusView : StatusView
{
    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public CharacterDicingImage Character { get; set; } = null!;

    /// <summary>Keeps the present values in view beside the planned ones.</summary>
    [Fill(Optional = true)] public StatusView? BeforeStatus { get; set; }

    public Task Draw(UserHeroCard? hero)
    {
        if (hero is null)
        {
            return Task.CompletedTask;
        }

        HeroName.Value = hero.Name;
        BeforeStatus?.DrawParameter(hero.CardId, hero.Level, null);
        DrawParameter(hero.CardId, hero.Level, null);
        return Character.ShowForGrowth(hero);
    }

    public void RedrawParameter(UserHeroCard hero, LevelCondition condition) => DrawStep(hero, hero.Level, condition.ReachLevel);
}
