using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>Lists the rewards of several jobs, and sends the teams of the empty slots out again.</summary>
public sealed class SalesAllResultPresenter : Component
{
    /// <summary>The summary and the confirmation below it.</summary>
    private const int WindowsAboveStatus = 2;

    [Fill] public SalesRewardBannerDrawer SalesRewardBannerDrawer { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;

    public Task Initialization(List<SalesResult> results)
    {
        // As for a single job: nobody can go again on one whose term is over.
        OKButton.Interactable = results.Exists(result => SalesMaster.Find(result.SalesId)?.IsInTerm() == true);
        return SalesRewardBannerDrawer.DrawBanners(results);
    }

    protected override void OnCreated()
    {
        OKButton.OnTap(this, RetryEmptySales);
        CancelButton.OnTap(this, CloseAllWindow);
    }

    private async Task RetryEmptySales()
    {
        using var overlay = LoadingOverlay.Raise();
        await RestartSlots().EndWith(this).WasGivenUp();
        CloseAllWindow();
    }

    private static async Task RestartSlots()
    {
        var model = new SalesRetryModel();
        await model.InitRetryMembers();
        await model.RetryAllEmptySales();
    }

    private void CloseAllWindow() => WindowMessage.CreateDestroyWindowMessage(SceneName, WindowsAboveStatus).PublishFrom(this);
}
