/*
 * Fills the result window from one SalesResult. The name, grade and buttons come at once, then
 * rewards and bonuses load side by side, and only when both are done do the members, the pair, the
 * animation and the sounds follow. A retry sends the same heroes and sidekicks back to the same
 * slot.
 */
using Quillfen.Game.Sales.Bonus;

namespace Quillfen.Game.Sales;

/// <summary>Draws a job's result, opens its report, and sends the same members out again.</summary>
public sealed class SalesResultPresenter : Component
{
    [Fill] public Text SalesName { get; set; } = null!;

    /// <summary>Tells why a job has brought more than its bonuses promise.</summary>
    [Fill] public Text Grade { get; set; } = null!;
    [Fill] public SalesResultRewardDrawer ItemArea { get; set; } = null!;
    [Fill] public GridSalesMemberDrawer HeroDrawer { get; set; } = null!;
    [Fill] public SceneObject SidekickBar { get; set; } = null!;
    [Fill] public GridSalesMemberDrawer SidekickDrawer { get; set; } = null!;
    [Fill] public RelationPairIcons RelationPair { get; set; } = null!;
    [Fill] public SalesBonusView BonusView { get; set; } = null!;
    [Fill] public Button LogButton { get; set; } = null!;
    [Fill] public Button RetryButton { get; set; } = null!;

    public async Task Initialization(SalesResult result)
    {
        var job = SalesMaster.Get(result.SalesId);
        SalesName.Value = job.Name;
        DrawGrade(result.Type);
        LogButton.OnTap(this, () => WindowMessage.CreateSalesReportWindow(SceneName, result.Report).Publish());
        RetryButton.OnTap(this, () => RetrySales(job, result));
        // A job whose term has ended can still show its result but cannot be started again.
        RetryButton.Interactable = job.IsInTerm();
        await Task.WhenAll(ItemArea.Draw(result), BonusView.DrawTeam(job, result.HeroIds, result.SidekickIds));

        DrawIconArea(result);
        // Has to follow DrawIconArea, which gives the drawer the heroes and the experience to
        // animate.
        HeroDrawer.StartExpAnimation();
        SalesVoice.Play(result.Heroes.Select(hero => hero.CardId), VoiceKind.salesEnd);
        Audio.PlaySE(SEAddressConstant.ItemGet);
    }

    private void DrawGrade(SalesResult.ResultType grade)
    {
        Grade.Object.ActiveSelf = grade != SalesResult.ResultType.Normal;
        // A normal result also gets the success key, but its label was hidden just above.
        Grade.Key = grade == SalesResult.ResultType.SuperSuccess ? "UI_SALES_RESULT_SUPER_SUCCESS" : "UI_SALES_RESULT_SUCCESS";
    }

    private void DrawIconArea(SalesResult result)
    {
        HeroDrawer.DrawHeroExp(result.HeroIds, result.GetExp());
        SidekickBar.ActiveSelf = result.SidekickIds.Count > 0;
        SidekickDrawer.Draw(result.SidekickIds);
        // Switched on before Draw, which switches it off again when one of the two cards is gone;
        // the other order would undo that.
        RelationPair.Object.ActiveSelf = result.RelationPair is not null;
        if (result.RelationPair is { } pair)
        {
            RelationPair.Draw(pair);
        }
    }

    private async Task RetrySales(SalesMaster job, SalesResult result)
    {
        // The window closes only once the start has gone through; if it throws, the result stays
        // open.
        await SalesDeparture.Start(job, result.AllocationId, new SalesMembers(result.HeroIds, result.SidekickIds)).EndWith(this);
        WindowMessage.CreateDestroyWindowMessage(SceneName).PublishFrom(this);
    }
}
