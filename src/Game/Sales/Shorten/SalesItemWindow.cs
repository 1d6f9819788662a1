/*
 * Gives the presenter the slot's id before handing over its Redraw, which needs that id to look up
 * the job.
 */
namespace Quillfen.Game.Sales;

/// <summary>Shortens a running job with tickets.</summary>
public sealed class SalesItemWindow : WindowBase
{
    [Fill] public SalesItemPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("allocationId"));
        DrawAnewWithTrueRecords(Presenter.Redraw);
        OpenWindowAction().Forget();
    }
}
