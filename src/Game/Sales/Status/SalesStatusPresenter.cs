/*
 * Builds the slot banners and keeps the two buttons for all slots up to date. Draw rebuilds the
 * banners from the local records, then receives results that were lost, and last checks whether a
 * retry is possible. If the records no longer match the drawn ones by then, it draws again. The
 * receive button also follows the wall clock, since a job can end without a redraw.
 */
using Quillfen.Game.Sales.Slot;

namespace Quillfen.Game.Sales;

/// <summary>A banner for each slot and each slot still locked, and the buttons that act on all slots at once.</summary>
public sealed class SalesStatusPresenter : Component
{
    private readonly List<SceneObject> _banners = [];
    /// <summary>
    /// Draw can be called again while an earlier call still awaits its check; this tells the
    /// earlier one that it is outdated.
    /// </summary>
    private readonly LatestLoad _retryCheck = new();
    /// <summary>
    /// The records behind the current banners, which DrawIfOutdated compares in order with the
    /// present ones.
    /// </summary>
    private List<UserSales> _drawnSlots = [];

    [Fill] public SceneObject BannerArea { get; set; } = null!;
    [Fill] public Template EmptyBanner { get; set; } = null!;
    [Fill] public Template ReceivedBanner { get; set; } = null!;
    [Fill] public Template LockedBanner { get; set; } = null!;
    [Fill] public Button AllReceiveButton { get; set; } = null!;
    [Fill] public Button AllRetryButton { get; set; } = null!;

    /// <summary>The regions that the job selection puts first.</summary>
    public IReadOnlyList<int> FirstOpenRegionIds { get; private set; } = [];

    public static bool CanOpenAllReceiveWindow() => new EndSalesModel().GetEndSales().Count > 0;

    public void SetFirstOpenRegionId(IReadOnlyList<int> regionIds) => FirstOpenRegionIds = regionIds;

    /// <summary>Replaces the banners at once, then asks the server whether any slot can be restarted.</summary>
    public async Task Draw()
    {
        _banners.DestroyAndClear();
        // Taken before the first await, so that records replaced by a later answer show up as a
        // difference.
        _drawnSlots = UserSales.GetAllValues();
        DrawOpenedBanner();
        DrawLockBanner();
        DrawAllReceiveButton();
        await ReceiveLostResults();

        // Begun only after the lost results are in, because receiving them can change which jobs
        // may be retried. If a newer check has begun by the time this one is answered, neither the
        // button nor the banners are touched, and the newer call finishes the work.
        var check = _retryCheck.Begin();
        var canRetry = await CanOpenRetryWindow();
        if (check.IsLatest)
        {
            AllRetryButton.Interactable = canRetry;
            // This may call Draw again; the repetition ends as soon as the records equal those
            // last drawn.
            await DrawIfOutdated();
        }
    }

    protected override void OnStarted()
    {
        WallClock.Instance.NowReactive.Subscribe(_ => DrawAllReceiveButton()).AddTo(this);
        AllReceiveButton.OnTap(this, () => WindowMessage.CreateSalesAllReceiveConfirmWindow(SceneName).Publish());
        AllRetryButton.OnTap(this, () => WindowMessage.CreateSalesAllRetryWindow(SceneName).Publish());
    }

    /// <summary>After a lost answer, the slots' true records come with whichever request is next.</summary>
    private Task DrawIfOutdated() => _drawnSlots.SequenceEqual(UserSales.GetAllValues()) ? Task.CompletedTask : Draw();

    /// <summary>Any other answer would empty these slots without showing what their jobs have brought.</summary>
    private async Task ReceiveLostResults()
    {
        // ConvertAll makes a separate list first. The loop awaits, and a Draw in the meantime
        // changes _banners, which would break an enumeration of it. Banners that yield no such
        // view are skipped, and results are received one after the other.
        foreach (var banner in _banners.ConvertAll(banner => banner.Get<ReceivedSalesBannerView>()))
        {
            if (banner?.IsResultLost == true)
            {
                await banner.OnClickAchieveButton();
            }
        }
    }

    private void DrawOpenedBanner()
    {
        foreach (var slot in UserSalesSlotCondition.Instance.GetReleaseAllocationIds())
        {
            // A slot without a record and one whose record has SalesId 0 both count as empty.
            if (UserSales.FindByAllocationId(slot) is { SalesId: not 0 } sales)
            {
                Create<ReceivedSalesBannerView>(ReceivedBanner).Initialization(sales, onGivenUp: () => DrawIfOutdated().Forget());
            }
            else
            {
                var button = Create<Button>(EmptyBanner);
                // FirstOpenRegionIds is read when the button is tapped, so a later
                // SetFirstOpenRegionId takes effect without a redraw.
                button.OnTap(button, () => WindowMessage.CreateSalesSelectWindow(SceneName, slot, FirstOpenRegionIds).Publish());
            }
        }
    }

    private void DrawLockBanner()
    {
        foreach (var purchase in UserSalesSlotCondition.Instance.GetUnlockedConditions())
        {
            // An entry without a condition gets no banner.
            if (purchase.Condition is { } condition)
            {
                Create<SalesLockBannerPresenter>(LockedBanner).Initialization(purchase.SalesSlotBuyId, condition);
            }
        }
    }

    private T Create<T>(Template template)
        where T : Component
    {
        var banner = template.Create<T>(BannerArea);
        // A banner missing from this list would survive the next Draw and appear beside its
        // replacement.
        _banners.Add(banner.Object);
        return banner;
    }

    private void DrawAllReceiveButton() => AllReceiveButton.Interactable = CanOpenAllReceiveWindow();

    private async Task<bool> CanOpenRetryWindow()
    {
        var model = new SalesRetryModel();
        await model.InitRetryMembers().WasGivenUp().EndWith(this);
        return model.GetRetriableSales().Count > 0;
    }
}
