using Quillfen.Game.Cards;
using Quillfen.Game.Sales;

namespace Quillfen.Game.TeamEdit;

/// <summary>The player's sidekicks as members for a sales job: the order by bonus refers to that job.</summary>
public sealed class SalesSidekickSelector : SidekickCardSelector
{
    private SalesGridScrollerController SalesController => (SalesGridScrollerController)Controller;

    private int SalesId => SalesController.Model.SalesId;

    public void SetModel(SalesCharacterSelectModel model) => SalesController.Model = model;

    /// <param name="createSort">By default an order is bound to this list's job.</param>
    public override void RedrawSidekickCardSelector(WindowMessage? reply, Func<int, ISelectorSort?>? createSort = null) =>
        base.RedrawSidekickCardSelector(reply, createSort ?? (type => SidekickSortFactory.CreateSort(type, salesId: SalesId)));

    public override void OpenSortWindow() => WindowMessage.CreateSalesSidekickSortWindow(SceneName, SalesId).Publish();

    protected override ISelectorSort? LoadSort() => SortSaveData.LoadSidekickSalesSort(SalesId);
}
