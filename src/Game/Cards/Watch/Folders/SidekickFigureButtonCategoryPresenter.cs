/*
 * Binds the figure's buttons to a sidekick: Initialization gives the skin folder the sidekick's
 * skins to choose from, then shows the figure and its column.
 */
namespace Quillfen.Game.Character.Detail;

public sealed class SidekickFigureButtonCategoryPresenter : FigureButtonCategoryPresenter
{
    [Fill] public SidekickSkinButtonView SkinButtonView { get; set; } = null!;

    protected override FigureFolderBase SkinFolder => SkinButtonView;

    public void Initialization(UserSidekickCard sidekick)
    {
        SkinButtonView.Init(new SidekickSkinChoice(sidekick, CardSkinMaster.Find(sidekick.StockId).GetSkins(sidekick)));
        Open();
    }
}
