/*
 * Shows a sidekick's figure with its voices and figure folder; the gestures stay on the picture,
 * where the base class aims them.
 */
namespace Quillfen.Game.Character.Detail;

public sealed class WatchSidekickPresenter : WatchPresenterBase
{
    [Fill] public SidekickFigureButtonCategoryPresenter FigureCategory { get; set; } = null!;

    public Task Initialization(UserSidekickCard card)
    {
        VoiceView.SetCharacter(card);
        FigureCategory.Initialization(card);
        return Image.ShowSidekick(card);
    }
}
