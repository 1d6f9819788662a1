namespace Quillfen.Game.Powerup;

/// <summary>Lies on the root of every rank-up timeline and fills its stage.</summary>
public sealed class RankupResultView : Component
{
    [Fill] public Stars BeforeStars { get; set; } = null!;
    [Fill] public Stars AfterStars { get; set; } = null!;

    private GrowthStage Stage => Object.Get<GrowthStage>()!;

    /// <summary>The number that rises is the rank or, beyond the last rank, the count of limit breaks.</summary>
    /// <param name="hero">The card after the step.</param>
    public void DrawStep(UserHeroCard hero)
    {
        var isLimitBreak = hero.LimitBreakCount > 0;
        var reached = isLimitBreak ? hero.LimitBreakCount : hero.Rarity;
        Stage.SetNumbers(reached - 1, reached);
        (BeforeStars.Count, AfterStars.Count) = (isLimitBreak ? hero.Rarity : hero.Rarity - 1, hero.Rarity);
    }

    public Task DrawImage(RankupFigure before, RankupFigure after) => Task.WhenAll(Draw(Stage.Former, before), Draw(Stage.Figure, after));

    public void SetButton(Button button) => Object.Get<TimelineOnClickObserver>()!.SetButton(button);

    private static Task Draw(CharacterDicingImage image, RankupFigure figure) =>
        image.SetFigure(figure.Hero.GetFigureFilename(figure.VisualType, figure.SkinId), "", 0);
}
