namespace Quillfen.Game.Gacha;

/// <summary>The question before a draw from the lobby.</summary>
public sealed class GachaConfirmWindow : WindowBase
{
    [Fill] public GachaConfirmPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<GachaData>("gachaData"), message.Read<GachaPrice>("price"));
        OpenWindowAction().Forget();
    }

    /// <summary>The player may have bought what was missing.</summary>
    public override void OnEnableAction(WindowMessage message) => Presenter.Redraw();
}
