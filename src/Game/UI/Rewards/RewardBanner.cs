/*
 * Fills one row with a reward's icon, title and count, once the drawer has its icon instances.
 */
using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>A reward with its name and count.</summary>
public class RewardBanner : Component
{
    [Fill] public RewardDrawer RewardDrawer { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Num { get; set; } = null!;

    public virtual async Task DrawReward(IReward reward)
    {
        // DrawIcon uses the instances without checking them, so they must exist first. Later calls
        // await the same task.
        await RewardDrawer.SetInstance();
        RewardDrawer.DrawIcon(reward, true);
        Title.Value = RewardObjects.GetTitle(reward);
        Num.Value = string.Create(CultureInfo.InvariantCulture, $"×{reward.GetRewardValue():N0}");
    }
}
