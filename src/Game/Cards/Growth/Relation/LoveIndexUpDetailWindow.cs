namespace Quillfen.Game.Powerup;

/// <summary>The preview of the equipment skill that a planned relation raise would teach.</summary>
public sealed class LoveIndexUpDetailWindow : ResizableWindow
{
    [Fill] public LoveIndexUpDetailPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("heroCardId"), message.Read<int>("sidekickCardId"), message.Read<int>("useItemValue"));
        OpenWindowAction().Forget();
    }
}
