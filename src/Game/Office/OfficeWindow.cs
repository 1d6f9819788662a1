using Quillfen.Game.Office.Menu;
using Quillfen.Game.Office.Room;
using Quillfen.Game.Office.Spine;

namespace Quillfen.Game.Office;

/// <summary>The office: the room, whoever stands in it, and the menu. It draws itself anew whenever a window above has closed.</summary>
public sealed class OfficeWindow : WindowBase
{
    [Fill] public OfficeSpinePresenter SpinePresenter { get; set; } = null!;
    [Fill] public OfficeRoomPresenter OfficeRoomPresenter { get; set; } = null!;
    [Fill] public OfficeSpineNameBar OfficeSpineNameBar { get; set; } = null!;
    [Fill] public OfficeTutorialPresenter OfficeTutorialPresenter { get; set; } = null!;
    [Fill] public OfficeMenuPresenter OfficeMenuPresenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        ShowHeader();
        await Draw(dontRedrawSpine: false);
        WallClock.Instance.NowReactive.Subscribe(_ => SpinePresenter.CheckCanEarnReward()).AddTo(this);
        OfficeTutorialPresenter.PlayIntroduction();
    }

    public override void OnEnableAction(WindowMessage message)
    {
        ShowHeader();
        OfficeTutorialPresenter.OnEnableAction();
        OfficeMenuPresenter.Redraw(isCloseFolder: false);
        SpinePresenter.CheckCanEarnReward();
        Draw(message.Has("dontRedrawSpine")).Forget();
        LoadingOverlay.Lower();
    }

    private static void ShowHeader() => Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, true));

    /// <summary>Takes no touches meanwhile: a level scene may follow, which needs the room on top.</summary>
    private async Task Draw(bool dontRedrawSpine)
    {
        using var block = GameHost.Current.Touches.Block();
        OfficeSpineNameBar.Init();
        if (!dontRedrawSpine)
        {
            await SpinePresenter.InitializationAsync();
        }

        await OfficeRoomPresenter.InitializationAsync();
        OfficeSpineNameBar.Play();
    }
}
