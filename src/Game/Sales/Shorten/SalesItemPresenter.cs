using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Sales;

/// <summary>A counter for each kind of ticket, their total, and the request that spends them.</summary>
public sealed class SalesItemPresenter : Component
{
    /// <summary>
    /// The least that the first visit accepts, unless less brings the heroes home, so that the tutorial's job ends at once.
    /// </summary>
    private const int TutorialHours = 2;

    private readonly List<SalesItemBanner> _banners = [];
    private int _allocationId;

    [Fill] public ReceivedSalesBannerView BannerView { get; set; } = null!;
    [Fill] public Template SalesShortenItem { get; set; } = null!;
    [Fill] public SceneObject BannerArea { get; set; } = null!;
    [Fill] public Text TotalConsumeText { get; set; } = null!;

    /// <summary>Stands in place of the total and says what is missing.</summary>
    [Fill] public Text NothingChosen { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button AutoCalculationButton { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;
    [Fill] public TutorialPresenter Tutorial { get; set; } = null!;

    private bool IsTutorial => !Tutorial.IsTutorialEnd();

    /// <summary>Looked up each time, for a request replaces the record.</summary>
    private UserSales NowOpenSales => UserSales.FindByAllocationId(_allocationId)!;

    public void Initialization(int allocationId)
    {
        _allocationId = allocationId;
        BannerView.Initialization(NowOpenSales);
        foreach (var item in TicketCalculator.GetShortenItems())
        {
            var banner = SalesShortenItem.Create<SalesItemBanner>(BannerArea);
            banner.Initialization(item);
            _banners.Add(banner);
            banner.ConsumeNum.Subscribe(_ => DrawTotal()).AddTo(this);
        }

        WallClock.Instance.NowReactive.Subscribe(_ => DrawTotal()).AddTo(this);
        OKButton.OnTap(this, ExecuteShortenSales);
        AutoCalculationButton.OnTap(this, AutomaticCalculation);
        CloseButton.OnTap(this, CloseWindow);
    }

    public void Redraw()
    {
        BannerView.Initialization(NowOpenSales);
        _banners.ForEach(banner => banner.Redraw());
        DrawTotal();
    }

    private void DrawTotal()
    {
        var rest = (int)Math.Ceiling(NowOpenSales.GetRemainingTime().TotalSeconds);
        _banners.ForEach(banner => banner.LimitTo(rest - _banners.Sum(other => other == banner ? 0 : other.TotalShortenTime)));
        var isAnyChosen = _banners.Exists(banner => banner.ConsumeNum.CurrentValue > 0);
        var seconds = _banners.Sum(banner => banner.TotalShortenTime);
        var total = new SalesTime(seconds);
        TotalConsumeText.Value = total.CreateShortenTimeText() is { } time ? GameText.Get("UI_TOTAL_SHORTEN_SALES_TIME", time) : "";
        NothingChosen.Object.ActiveSelf = !isAnyChosen;
        var isOver = NowOpenSales.IsEnd();
        var hasTicket = _banners.Exists(banner => banner.Item.Value > 0);
        NothingChosen.Key = isOver ? "UI_SALES_CLOSING_NOTICE" : hasTicket ? "UI_SALES_SHORTEN_NOTE" : "UI_SALES_SHORTEN_NO_TICKET";
        AutoCalculationButton.Interactable = hasTicket && !isOver;

        // The server refuses an empty choice and a job that is over.
        OKButton.Interactable = isAnyChosen && !isOver && (!IsTutorial || total.Hour >= TutorialHours || seconds >= rest);
    }

    private void AutomaticCalculation()
    {
        var calculator = new TicketCalculator();
        calculator.CreateSalesShortenCurrency(TicketCalculator.GetShortenItems());
        _banners.ForEach(banner => banner.SetConsumeNum(0));
        foreach (var ticket in calculator.Calculation(NowOpenSales))
        {
            _banners.Find(banner => banner.Item.ItemId == ticket.ItemId)?.SetConsumeNum(ticket.ConsumeValue);
        }
    }

    private async Task ExecuteShortenSales()
    {
        var chosen = _banners.Where(banner => banner.ConsumeNum.CurrentValue > 0)
            .ToDictionary(banner => banner.Item, banner => banner.ConsumeNum.CurrentValue);
        await SalesAPIConnector.ShortenSales(_allocationId, chosen).EndWith(this);
        SalesNotification.Cancel(_allocationId);

        var sales = NowOpenSales;
        if (sales.IsEnd())
        {
            await Receive(sales);
            return;
        }

        SalesNotification.Schedule(_allocationId, sales.NowHeroes.FirstOrDefault()?.Name ?? "", (int)sales.GetRemainingTime().TotalSeconds);
        CloseWindow();
    }

    private async Task Receive(UserSales sales)
    {
        // The window stays open when the result cannot be fetched, and must then show that the tickets are spent.
        BannerView.Initialization(sales);
        _banners.ForEach(banner => banner.Reset());
        if (await sales.GetResult().EndWith(this) is { } result)
        {
            var resultWindow = WindowMessage.CreateSalesResultWindow(SceneName, result);
            CloseWindow();
            resultWindow.Publish();
        }
    }

    /// <summary>Leaving ends the tutorial too: a player with too few tickets could otherwise never shorten a job.</summary>
    private void CloseWindow()
    {
        if (IsTutorial)
        {
            Tutorial.EndTutorial();
        }

        WindowMessage.CreateDestroyWindowMessage(SceneName).PublishFrom(this);
    }
}
