/*
 * Shows the figure of the pending choice, or the placeholder when there is none.
 * HomeCharacterChangePresenter starts Draw without waiting, so draws can overlap, and LatestLoad
 * gives each a turn to tell them apart.
 */
namespace Quillfen.Game.Home;

/// <summary>The large figure of the chosen reception character, or a note that nobody is chosen.</summary>
public sealed class HomeReceptionCharacterView : Component
{
    private readonly LatestLoad _loads = new();

    [Fill] public CharacterDicingImage DicingImage { get; set; } = null!;
    [Fill] public SceneObject EmptyPlaceholder { get; set; } = null!;

    public async Task Draw(HomeCharacterChangeModel choice)
    {
        // Taken even for nobody, so that a figure still loading for the previous choice is
        // outdated too.
        var turn = _loads.Begin();
        var figure = PlaceFigure(choice);
        // The image already has the new card's position, so the old picture is hidden until the
        // new one has loaded.
        DicingImage.Object.ActiveSelf = false;
        EmptyPlaceholder.ActiveSelf = figure is null;
        if (figure is not null)
        {
            await turn.Await(DicingImage.SetFigure(figure, "", 0));
            DicingImage.Object.ActiveSelf = true;
        }
    }

    /// <returns>The figure's address; null for nobody.</returns>
    private string? PlaceFigure(HomeCharacterChangeModel choice)
    {
        if (choice.Hero is { } hero)
        {
            CardPositionMaster.SetRectParameter(hero, DisplayType.CharacterDetail, DicingImage.Place);
            return hero.GetFigureFilename();
        }

        if (choice.Sidekick is { } sidekick)
        {
            CardPositionMaster.SetRectParameter(sidekick, DisplayType.CharacterDetail, DicingImage.Place);
            return sidekick.GetFigureFilename();
        }

        return null;
    }
}
