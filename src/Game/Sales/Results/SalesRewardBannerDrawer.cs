/*
 * Fills one area with banners: first the items of all jobs, combined, then job by job the heroes'
 * experience and the relation gain. DrawBannersAsync loads the template on which CreateBanner
 * depends, so the methods that draw single kinds of banner work only after that load. Nothing here
 * removes banners, so a further call adds to those already shown.
 */
using Quillfen.Game.Sales;

namespace Quillfen.Game.UI;

/// <summary>The rewards of several finished sales jobs: items combined, experience per job.</summary>
public sealed class SalesRewardBannerDrawer : Component
{
    private Template? _baseBanner;

    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public AssetReference ItemBanner { get; set; } = null!;

    public Task DrawBanners(List<SalesResult> rewardList)
    {
        Audio.PlaySE(SEAddressConstant.ItemGet);
        return DrawBannersAsync(rewardList);
    }

    public async Task DrawBannersAsync(List<SalesResult> rewards)
    {
        // Loaded on the first call and kept for later ones.
        _baseBanner ??= await ResourceLoader.Load<Template>(ItemBanner, this);
        DrawItemBanners(rewards.SelectMany(result => result.Rewards));
        foreach (var result in rewards)
        {
            // A job gives at most one experience banner, from its first CardExp reward, and none
            // if it has no such reward.
            if (result.Rewards.Find(reward => reward.Type == ResourceObjectType.CardExp) is { } exp)
            {
                // Only the heroes are passed on, so the member window opened from this banner gets
                // no sidekicks.
                DrawExpBanner(exp, new SalesMembers(result.HeroIds, []));
            }

            if (result.RelationPair is { } pair)
            {
                DrawRelationBanner(pair);
            }
        }
    }

    public void DrawItemBanners(IEnumerable<Reward> rewards)
    {
        // Rewards of other types and unknown items are dropped before the combining.
        var items = rewards.Where(reward => reward.Type == ResourceObjectType.Item && RewardObjects.IsKnown(reward));
        foreach (var reward in CompositeRewardFactory.CreateCompositeRewards(items))
        {
            CreateItemBanner(reward);
        }
    }

    public void CreateItemBanner(IReward reward) => CreateBanner().DrawReward(reward).Forget();

    public void DrawExpBanner(Reward reward, SalesMembers member)
    {
        var banner = CreateBanner();
        // The members are set before drawing, so the button already has something to open when it
        // appears.
        banner.SetSalesMember(member);
        banner.DrawReward(reward).Forget();
    }

    public void DrawRelationBanner(SalesRelationGetPair relationGetPair)
    {
        var banner = CreateBanner();
        banner.SetRelationGetPair(relationGetPair);
        banner.DrawReward(relationGetPair).Forget();
    }

    private SalesCompositeRewardBanner CreateBanner() => _baseBanner!.Create<SalesCompositeRewardBanner>(InstantiateArea);
}
