namespace Quillfen.Game.Sales;

/// <summary>Lists the members of a running or finished job.</summary>
public sealed class SalesMemberConfirmWindow : ResizableWindow
{
    [Fill] public SalesMemberConfirmPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.DrawMembers(message.Read<List<int>>("heroes", []), message.Read<List<int>>("sidekicks", []));
        base.Initialization(message);
    }
}
