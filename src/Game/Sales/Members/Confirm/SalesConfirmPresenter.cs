using Quillfen.Game.Sales.Bonus;

namespace Quillfen.Game.Sales;

/// <summary>Shows a job with its members and their bonuses, and starts it.</summary>
public sealed class SalesConfirmPresenter : Component
{
    /// <summary>This popup, the choice of members and the list of jobs.</summary>
    private const int WindowsAboveStatus = 3;

    [Fill] public SelectableSalesBannerView SalesBannerView { get; set; } = null!;
    [Fill] public SalesMemberConfirmPresenter Members { get; set; } = null!;
    [Fill] public SalesBonusView BonusView { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public Task InitializationAsync(SalesMaster job, int allocationId, SalesMembers members)
    {
        OKButton.OnTap(this, () => StartSales(job, allocationId, members));
        Members.DrawMembers(members.HeroIds, members.SidekickIds);
        return Task.WhenAll(SalesBannerView.Initialization(job), BonusView.DrawTeam(job, members.HeroIds, members.SidekickIds));
    }

    /// <summary>A start that fails leaves the popup open and the members chosen.</summary>
    private async Task StartSales(SalesMaster job, int allocationId, SalesMembers members)
    {
        await SalesDeparture.Start(job, allocationId, members).EndWith(this);
        SalesVoice.Play(members.HeroIds, VoiceKind.salesStart);
        WindowMessage.CreateDestroyWindowMessage(SceneName, WindowsAboveStatus).PublishFrom(this);
    }
}
