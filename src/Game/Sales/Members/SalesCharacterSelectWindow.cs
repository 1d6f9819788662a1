/*
 * Creates the model for one job in one slot and shares it between the list switch and the
 * presenter. Initialization must come before InitializationAsync, which passes on the model made
 * there. Later, OnEnableAction hands the message to the presenter, which accepts taps again and
 * redraws the list in view.
 */
using Quillfen.Game.Sales.SalesCharacterSelect;

namespace Quillfen.Game.Sales;

/// <summary>The screen on which the heroes and sidekicks for a job are chosen.</summary>
public sealed class SalesCharacterSelectWindow : WindowBase
{
    [Fill] public SalesCharacterSelectPresenter Presenter { get; set; } = null!;
    [Fill] public SalesCharacterTypeSelectPresenter TypeSelectPresenter { get; set; } = null!;

    public SalesCharacterSelectModel SelectModel { get; private set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var allocationId = message.Read<int>("allocationId");
        var job = SalesMaster.Get(message.Read<int>("salesId"));
        // The sidekick limit comes from the slot, the hero limit from the job.
        SelectModel = new SalesCharacterSelectModel(job, SalesSidekickSlotGetter.SidekickSlotValue(allocationId), allocationId);
        TypeSelectPresenter.Initialization(SelectModel);
    }

    public override Task InitializationAsync(WindowMessage message) => Presenter.Initialization(SelectModel);

    public override void OnEnableAction(WindowMessage message) => Presenter.Resume(message);
}
