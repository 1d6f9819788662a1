/*
 * Draws one reward and, for card or relation experience, shows a button that opens a window with
 * those who earned it. The two setters each fill one of members and pair and clear the other, so a
 * tap has at most one window to open. DrawReward only decides from the reward's type whether the
 * button is visible; whoever creates the banner must also call the matching setter.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A reward of finished sales jobs and, where known, the members who earned it.</summary>
public sealed class SalesCompositeRewardBanner : RewardBanner
{
    [Fill] public Button MemberButton { get; set; } = null!;

    public SalesMembers? SalesMembers { get; private set; }

    public SalesRelationGetPair? Pair { get; private set; }

    public bool IsInitialized { get; private set; }

    public void SetSalesMember(SalesMembers members) => (SalesMembers, Pair, IsInitialized) = (members, null, true);

    public void SetRelationGetPair(SalesRelationGetPair pair) => (SalesMembers, Pair, IsInitialized) = (null, pair, true);

    public void Reset() => (SalesMembers, Pair, IsInitialized) = (null, null, false);

    public override Task DrawReward(IReward reward)
    {
        SetMemberButton(reward.GetRewardType());
        return base.DrawReward(reward);
    }

    public void SetMemberButton(ResourceObjectType type) =>
        MemberButton.Object.ActiveSelf = type is ResourceObjectType.CardExp or ResourceObjectType.RelationExp;

    protected override void OnStarted() => MemberButton.OnTap(this, OpenMembers);

    private void OpenMembers()
    {
        // With neither members nor pair set, a tap opens nothing.
        if (SalesMembers is { } members)
        {
            WindowMessage.CreateSalesMemberConfirmWindow(SceneName, members.HeroIds, members.SidekickIds).Publish();
        }
        else if (Pair != null)
        {
            WindowMessage.CreateSalesRelationGetPairWindow(SceneName, Pair).Publish();
        }
    }
}
