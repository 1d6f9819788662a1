using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Sales;

/// <summary>The orders of the sidekicks for one job, among them the order by what they add to it.</summary>
public sealed class SalesSidekickSortWindow : SidekickSortWindow
{
    public override void Initialization(WindowMessage message)
    {
        ShowSort(CardSelector.SortSaveData.LoadSidekickSalesSort(message.Read<int>("salesId")), hasHero: false);
        OpenWindowAction().Forget();
    }
}
