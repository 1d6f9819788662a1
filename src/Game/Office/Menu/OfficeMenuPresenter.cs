/*
 * Folds the menu board in and out and connects its buttons to the model, which opens the windows.
 * IsMenuOpen changes at the start of a movement, not at its end, so a tap in mid-fold already sees
 * the new state and turns the board round. The board's y, its visibility and the two mission
 * badges all follow that flag.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Office.Menu;

/// <summary>The folding board with the office's five entries.</summary>
public sealed class OfficeMenuPresenter : Component
{
    private const float FoldSeconds = 0.2f;

    private Tween? _folding;

    public OfficeMenuModel MenuModel { get; } = new();

    [Fill] public Button MenuButton { get; set; } = null!;
    [Fill] public SceneObject OfficeMenuBoard { get; set; } = null!;
    [Fill] public Button OfficeProductStoreButton { get; set; } = null!;
    [Fill] public Button HeroSelectButton { get; set; } = null!;
    [Fill] public Button BGMButton { get; set; } = null!;
    [Fill] public Button BgButton { get; set; } = null!;
    [Fill] public Button MissionButton { get; set; } = null!;

    /// <summary>The badge on the mission entry; the other one lies on the button of the closed menu.</summary>
    [Fill] public MissionChecker InFolderMissionChecker { get; set; } = null!;
    [Fill] public MissionChecker OutFolderMissionChecker { get; set; } = null!;

    /// <summary>The board's y while it is folded away; open, it is at 0.</summary>
    [Fill] public float MenuBeforeLocalY { get; set; }

    public void Redraw(bool isCloseFolder)
    {
        if (isCloseFolder)
        {
            CloseOfficeMenuBoard().Forget();
        }

        RedrawDrawChecker();
    }

    protected override void OnCreated()
    {
        MenuButton.OnTap(this, OnClickMenuButton);
        OfficeProductStoreButton.OnTap(this, () => MenuModel.OpenStoreWindow(SceneName));
        HeroSelectButton.OnTap(this, () => MenuModel.OpenHeroSelectWindow(SceneName));
        BGMButton.OnTap(this, () => MenuModel.OpenBgmChangeWindow(SceneName));
        BgButton.OnTap(this, () => MenuModel.OpenBgChangeWindow(SceneName));
        MissionButton.OnTap(this, () => MenuModel.OpenMissionWindow(SceneName));
        (BGMButton.Interactable, BgButton.Interactable) = (MenuModel.CanChangeBGM, MenuModel.CanChangeBg);
        // Begins folded away, to match IsMenuOpen, which is false at first.
        OfficeMenuBoard.Place.Position = OfficeMenuBoard.Place.Position with { Y = MenuBeforeLocalY };
    }

    private void OnClickMenuButton()
    {
        if (MenuModel.IsMenuOpen)
        {
            CloseOfficeMenuBoard().Forget();
            return;
        }

        OpenOfficeMenuBoard();
        // Sent only on opening, once the board is active and on its way, so the tutorial hears
        // nothing of a closing tap.
        Messenger.Publish(new OfficeTutorialDetectMenuTapMessage());
    }

    private void OpenOfficeMenuBoard()
    {
        // The board has to be active before it moves, since closing switches it off.
        MenuModel.IsMenuOpen = OfficeMenuBoard.ActiveSelf = true;
        RedrawDrawChecker();
        MoveBoard(0);
    }

    private async Task CloseOfficeMenuBoard()
    {
        MenuModel.IsMenuOpen = false;
        await MoveBoard(MenuBeforeLocalY).Task;
        // The player may have opened the menu again while the board was folding. Reading the flag
        // here, instead of writing false, keeps the board visible in that case.
        OfficeMenuBoard.ActiveSelf = MenuModel.IsMenuOpen;
        RedrawDrawChecker();
    }

    private Tween MoveBoard(float y)
    {
        // Only one tween may drive the board; an older one would pull it towards the other end.
        _folding?.Cancel();
        return _folding = OfficeMenuBoard.Place.MoveToY(y, FoldSeconds);
    }

    private void RedrawDrawChecker()
    {
        // The two calls get opposite values, so the badge passes from the closed menu's button to
        // the mission entry and back.
        InFolderMissionChecker.SetActiveCheckerObject(MenuModel.IsMenuOpen);
        OutFolderMissionChecker.SetActiveCheckerObject(!MenuModel.IsMenuOpen);
    }
}
