namespace Quillfen.Game.Powerup;

/// <summary>Shows a card's figure so that its face lies in the middle of the figure's parent.</summary>
public static class GrowthFigures
{
    public static Task ShowForGrowth(this CharacterDicingImage figure, UserHeroCard hero)
    {
        CardPositionMaster.SetRectParameter(hero, DisplayType.PowerUp, figure.Place);
        return figure.SetFigure(hero.GetFigureFilename(), "", 0);
    }

    public static Task ShowForGrowth(this CharacterDicingImage figure, UserSidekickCard sidekick)
    {
        CardPositionMaster.SetRectParameter(sidekick, DisplayType.PowerUp, figure.Place);
        return figure.SetFigure(sidekick.GetFigureFilename(), "", 0);
    }
}
