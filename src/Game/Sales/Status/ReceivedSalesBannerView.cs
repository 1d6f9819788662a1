/*
 * Draws one job and redraws its time with each new value of the wall clock. Initialization stores
 * the job and fills the banner; the clock subscription and the taps, set up in OnStarted, then
 * work on that stored job. Receiving ends in one of two ways: a result is published as a result
 * window, or, if the player gave up, the callback from Initialization is invoked.
 */
using System.Globalization;
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A slot with a job: its region, its heroes and the time left, or the button that receives it.</summary>
public sealed class ReceivedSalesBannerView : Component
{
    private readonly List<SceneObject> _icons = [];
    private UserSales? _sales;
    private Action? _onGivenUp;

    [Fill] public Text Name { get; set; } = null!;
    [Fill] public Text RegionName { get; set; } = null!;
    [Fill] public Image RegionImage { get; set; } = null!;
    [Fill] public SceneObject IconField { get; set; } = null!;
    [Fill] public Template Icon { get; set; } = null!;
    [Fill] public Text EndTime { get; set; } = null!;

    /// <summary>Shown while the job runs.</summary>
    [Fill] public SceneObject TimeArea { get; set; } = null!;

    /// <summary>Shown once it is over.</summary>
    [Fill] public SceneObject AchievedArea { get; set; } = null!;

    /// <summary>Cancels the job.</summary>
    [Fill(Optional = true)] public Button? CloseButton { get; set; }

    /// <summary>Shortens the job.</summary>
    [Fill(Optional = true)] public Button? ClearButton { get; set; }
    [Fill(Optional = true)] public Button? OpenMemberButton { get; set; }
    [Fill(Optional = true)] public Button? AchieveButton { get; set; }

    /// <summary>
    /// False before Initialization and while the job runs, even if the connector has an entry for
    /// the slot. SalesStatusPresenter uses it to pick the banners whose results it must receive by
    /// itself.
    /// </summary>
    public bool IsResultLost => _sales?.IsEnd() == true && SalesAPIConnector.IsResultLost(_sales.AllocationId);

    /// <param name="onGivenUp">Called when receiving the job has failed and the player has cancelled.</param>
    public void Initialization(UserSales sales, Action? onGivenUp = null)
    {
        (_sales, _onGivenUp) = (sales, onGivenUp);
        Name.Value = sales.Name;
        // A job without a master row falls back to region 0. If no region is found, the name is
        // blank and the image is left as it was.
        DrawRegion(RegionMaster.Find(sales.Master?.RegionId ?? 0));
        DrawIcons(sales.NowHeroes);
        DrawTime();
    }

    public async Task OnClickAchieveButton()
    {
        var receiving = _sales!.GetResult();
        // One request serves both awaits: the first only tells whether the player gave up, the
        // second takes the value of the finished task. A null value opens no window.
        if (await receiving.WasGivenUp().EndWith(this))
        {
            _onGivenUp?.Invoke();
        }
        else if (await receiving is { } result)
        {
            WindowMessage.CreateSalesResultWindow(SceneName, result).Publish();
        }
    }

    protected override void OnStarted()
    {
        WallClock.Instance.NowReactive.Subscribe(_ => DrawTime()).AddTo(this);
        // The lambdas read _sales when tapped, not here, so they act on the job of the latest
        // Initialization.
        CloseButton?.OnTap(this, () => WindowMessage.CreateConfirmSalesCloseWindow(SceneName, _sales!.AllocationId).Publish());
        ClearButton?.OnTap(this, () => WindowMessage.CreateSalesItemWindow(SceneName, _sales!.AllocationId).Publish());
        OpenMemberButton?.OnTap(this, OpenSalesMemberWindow);
        AchieveButton?.OnTap(this, OnClickAchieveButton);
    }

    private void DrawRegion(RegionMaster? region)
    {
        RegionName.Value = region?.Name ?? "";
        if (region is not null)
        {
            ResourceLoader.AsyncSpriteLoad(RegionImage, region.GetSalesRegionBannerName(), this);
        }
    }

    private void DrawIcons(List<UserHeroCard> heroes)
    {
        // Without this, a second Initialization would add its icons to those of the job before.
        _icons.DestroyAndClear();
        foreach (var hero in heroes)
        {
            var icon = Icon.Create<IconDrawer>(IconField);
            _icons.Add(icon.Object);
            icon.DrawIcon(hero.GetIconFilename()).Forget();
        }
    }

    /// <summary>Whole days are not shown.</summary>
    private void DrawTime()
    {
        // Covers a clock value that arrives before Initialization has stored a job.
        if (_sales is null)
        {
            return;
        }

        var isEnd = _sales.IsEnd();
        (TimeArea.ActiveSelf, AchievedArea.ActiveSelf) = (!isEnd, isEnd);
        if (!isEnd)
        {
            // The format has no day part: 26 hours and 5 minutes read 02:05:00.
            EndTime.Value = _sales.GetRemainingTime().ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
        }
    }

    private void OpenSalesMemberWindow()
    {
        // A tap does nothing until the tutorial is finished.
        if (SalesTutorial.IsFinished)
        {
            var members = _sales!.GetNowMembers();
            WindowMessage.CreateSalesMemberConfirmWindow(SceneName, members.HeroIds, members.SidekickIds).Publish();
        }
    }
}
