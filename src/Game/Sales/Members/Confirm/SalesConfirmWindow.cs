/*
 * Rebuilds the members from the id lists in the message, and calls OpenWindowAction only after the
 * presenter's task has ended, so that the job's banner and the team's bonuses are ready by then.
 */
namespace Quillfen.Game.Sales;

/// <summary>Asks before the chosen members are sent on a job.</summary>
public sealed class SalesConfirmWindow : ResizableWindow
{
    [Fill] public SalesConfirmPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    public override async Task InitializationAsync(WindowMessage message)
    {
        var members = new SalesMembers(message.Read<List<int>>("characters"), message.Read<List<int>>("sidekicks", []));
        await Presenter.InitializationAsync(SalesMaster.Get(message.Read<int>("salesId")), message.Read<int>("allocationId"), members);
        OpenWindowAction().Forget();
    }
}
