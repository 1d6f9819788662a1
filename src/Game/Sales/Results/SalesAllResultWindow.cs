namespace Quillfen.Game.Sales;

/// <summary>What several finished jobs have brought together. It lies on the popup that asked whether to receive them.</summary>
public sealed class SalesAllResultWindow : ResizableWindow
{
    [Fill] public SalesAllResultPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    public override async Task InitializationAsync(WindowMessage message)
    {
        await Presenter.Initialization(message.Read<List<SalesResult>>("rewards", []));
        OpenWindowAction().Forget();
    }
}
