/*
 * Redraws the gauge and the missing experience whenever the player's total changes; without a
 * profile at the start nothing is subscribed.
 */
using System.Globalization;

namespace Quillfen.Game.Menu;

/// <summary>Shows the player's experience towards the next rank.</summary>
public sealed class ExpDrawer : Component
{
    [Fill] public Gauge ExpSlider { get; set; } = null!;
    [Fill] public Text NextExpText { get; set; } = null!;

    protected override void OnStarted() => UserProfile.Instance?.ReactiveUserTotalExp.Subscribe(Draw).AddTo(this);

    private void Draw(int totalExp)
    {
        var rank = UserRankMaster.Find(UserProfile.Instance!.UserRank);
        var isHighest = rank is null || rank.UserRank >= UserRankMaster.MaxRank;
        // With TotalExp 1000, NextExp 200 and a total of 1050, the gauge shows 50/200 = 0.25 and
        // 150 is missing. An unknown rank counts as the highest: full gauge and a dash.
        ExpSlider.Value = isHighest ? 1 : (totalExp - rank!.TotalExp) / (float)Math.Max(1, rank.NextExp);
        var missing = isHighest ? "-" : (rank!.NextExp + rank.TotalExp - totalExp).ToString("N0", CultureInfo.InvariantCulture);
        NextExpText.Value = GameText.Get("UI_NEXT_USER_RANK", missing);
    }
}
