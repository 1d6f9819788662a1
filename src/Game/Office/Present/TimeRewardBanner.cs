using Quillfen.Game.UI;

namespace Quillfen.Game.Office.Spine;

/// <summary>A line of the office's present. Of the rewards that are no card or item it names only the heroes' experience.</summary>
public sealed class TimeRewardBanner : RewardBanner
{
    public override async Task DrawReward(IReward reward)
    {
        await base.DrawReward(reward);
        Title.Value = reward.GetRewardType() switch
        {
            ResourceObjectType.HeroCard or ResourceObjectType.SidekickCard or ResourceObjectType.Item => Title.Value,
            ResourceObjectType.CardExp => GameText.Get("UI_OFFICE_PRESENT_HERO_EXP"),
            _ => "",
        };
    }
}
