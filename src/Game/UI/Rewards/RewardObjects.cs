namespace Quillfen.Game.UI;

/// <summary>Helpers for the cards and items that rewards refer to.</summary>
internal static class RewardObjects
{
    /// <summary>Whether the reward's object is in master data; an unknown one is logged, and callers skip it.</summary>
    public static bool IsKnown(IReward reward)
    {
        var isKnown = reward.GetRewardType().HasObject(reward.GetObjectId());
        if (!isKnown)
        {
            Log.Warning(
                "A reward of an unknown object. type = {0}, id = {1}", reward.GetRewardType(), reward.GetObjectId());
        }

        return isKnown;
    }

    public static string GetTitle(IReward reward) => reward.GetRewardType() switch
    {
        ResourceObjectType.HeroCard => CardMaster.Find(reward.GetObjectId())?.Name ?? "",
        ResourceObjectType.SidekickCard => SidekickMaster.Find(reward.GetObjectId())?.Name ?? "",
        ResourceObjectType.Item => ItemMaster.Find(reward.GetObjectId())?.Name ?? "",
        ResourceObjectType.Stamina => GameText.Get("UI_STAMINA"),
        ResourceObjectType.PlayerExp => GameText.Get("UI_PLAYER_EXP"),
        ResourceObjectType.CardExp => GameText.Get("UI_HERO_EXP"),
        ResourceObjectType.RelationExp => GameText.Get("UI_RELATION"),
        ResourceObjectType.SealExp => GameText.Get("UI_SEAL_EXP_OF", CardMaster.Find(reward.GetObjectId())?.Name ?? ""),
        _ => "",
    };

    /// <summary>The pictogram of a reward without an icon of its own.</summary>
    public static string GetSign(IReward reward) => reward.GetRewardType() switch
    {
        ResourceObjectType.Stamina => "meal",
        ResourceObjectType.PlayerExp => "crown",
        ResourceObjectType.RelationExp => "friend",
        _ => "grow",
    };

    /// <summary>Each reward's name and count on a line of its own, and a closing sentence below them.</summary>
    public static string ListAbove(string textKey, IEnumerable<Reward> rewards) =>
        string.Concat(rewards.Select(reward => GetTitleAndCount(reward) + "<br>")) + GameText.Get(textKey);

    public static string GetTitleAndCount(Reward reward) => $"{GetTitle(reward)}×{reward.GetBonusIncludeValue():N0}";
}
