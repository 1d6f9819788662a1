namespace Quillfen.Game.Sales.Bonus;

/// <summary>A job's bonuses for its heroes, one row each, and a line for what the sidekicks add.</summary>
public sealed class SalesBonusView : Component
{
    [Fill] public Template SalesBonusBanner { get; set; } = null!;
    [Fill] public SceneObject SalesBonusBannerArea { get; set; } = null!;
    [Fill] public Button SidekickBonusLockButton { get; set; } = null!;
    [Fill] public Text SidekickBonusText { get; set; } = null!;

    public List<SalesBonusIndicator> Indicator { get; } = [];

    /// <summary>Completes when the icons have loaded; the rows can be drawn before that.</summary>
    public Task Initialization(SalesMaster sales)
    {
        SidekickBonusLockButton.Object.ActiveSelf = sales.HaveBonus() && UserOffice.Instance.NowSidekickCount < 1;
        return Task.WhenAll((sales.GetBonusSummary()?.Bonuses ?? []).ConvertAll(CreateBanner));
    }

    /// <summary>Draws the bonuses that a team has reached.</summary>
    public Task DrawTeam(SalesMaster sales, List<int> heroIds, List<int> sidekickIds)
    {
        var loading = Initialization(sales);
        ProgressIndicator(heroIds.FindExistingRows(UserHeroCard.FindInAnyRank));
        SetSidekickBonusText(new SidekickSalesBonusCalculator().GetBonusText(sidekickIds, sales.SalesId));
        return loading;
    }

    public void ProgressIndicator(List<UserHeroCard> heroes) => Indicator.ForEach(banner => banner.ProgressIndicator(heroes));

    public void SetSidekickBonusText(string text) => SidekickBonusText.Value = text;

    protected override void OnCreated() => SidekickBonusLockButton.OnTap(this, ExplainLock);

    private Task CreateBanner(SalesBonusGroup group)
    {
        var banner = SalesBonusBanner.Create<SalesBonusIndicator>(SalesBonusBannerArea);
        Indicator.Add(banner);
        return banner.Initialization(group);
    }

    private void ExplainLock()
    {
        if (SalesTutorial.IsFinished)
        {
            WindowMessage.CreateOpenFrontWindow(SceneName, WindowAddressConstant.SalesSidekickSelectReleaseWindow).Publish();
        }
    }
}
