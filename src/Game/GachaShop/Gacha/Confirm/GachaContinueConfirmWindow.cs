namespace Quillfen.Game.Gacha;

/// <summary>The question before drawing again from the results.</summary>
public sealed class GachaContinueConfirmWindow : WindowBase
{
    [Fill] public GachaContinueConfirmPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("gachaId"), message.Read<GachaPrice>("price"));
        OpenWindowAction().Forget();
    }

    /// <summary>The player may have bought what was missing.</summary>
    public override void OnEnableAction(WindowMessage message) => Presenter.Redraw();
}
