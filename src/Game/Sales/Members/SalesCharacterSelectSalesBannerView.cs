/*
 * Draws the job's own data once, when the screen is set up. Unlike the banner in the job list, it
 * shows 0 when GetExp gives null, and it leaves the bonuses to the bonus view.
 */
namespace Quillfen.Game.Sales;

/// <summary>The job for which members are being chosen.</summary>
public sealed class SalesCharacterSelectSalesBannerView : Component
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text ExpValue { get; set; } = null!;
    [Fill] public SalesTimeDrawer TimeDrawer { get; set; } = null!;
    [Fill] public SalesRewardItemDrawer RewardDrawer { get; set; } = null!;

    public void Draw(SalesMaster master)
    {
        Title.Value = master.Name;
        ExpValue.SetNumber(master.GetExp() ?? 0);
        TimeDrawer.DrawTime(SalesTimeCreator.CreateTime(master.RequiredTime));
        RewardDrawer.DrawReward(master.Rewards);
    }
}
