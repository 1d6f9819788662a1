/*
 * Fills one row from a job and the team passed with it, and keeps that team in the tap handler, so
 * the member window shows the members given for this row.
 */
namespace Quillfen.Game.Sales;

/// <summary>A job in short, with a button that shows its members.</summary>
public sealed class SalesSimpleConfirmBanner : Component
{
    [Fill] public Text SalesTitle { get; set; } = null!;
    [Fill] public Text SalesTime { get; set; } = null!;
    [Fill] public Button MemberButton { get; set; } = null!;
    [Fill] public SalesRewardItemDrawer RewardDrawer { get; set; } = null!;

    public void DrawBanner(SalesMaster job, SalesMembers members)
    {
        SalesTitle.Value = job.Name;
        DrawTime(job.RequiredTime);
        RewardDrawer.DrawReward(job.Rewards);
        MemberButton.OnTap(this,
            () => WindowMessage.CreateSalesMemberConfirmWindow(SceneName, members.HeroIds, members.SidekickIds).Publish());
    }

    /// <summary>
    /// Only the hours and minutes of the split reach the text, so leftover seconds are not shown.
    /// </summary>
    public void DrawTime(int seconds)
    {
        var time = SalesTimeCreator.CreateTime(seconds);
        SalesTime.Value = GameText.Get("UI_SALES_REQUIRED_TIME", time.Hour, time.Minutes);
    }
}
