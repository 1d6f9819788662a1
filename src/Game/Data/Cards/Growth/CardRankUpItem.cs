namespace Quillfen.Game.Data;

/// <summary>An item that ranking up a hero card costs.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class CardRankUpItem
{
    [JsonProperty("itemId")]
    public int ItemId { get; set; }

    /// <summary>How many are needed.</summary>
    [JsonProperty("value")]
    public int Value { get; set; }

    public ItemMaster? MasterItem => ItemMaster.Find(ItemId);

    public UserItem UserItem => UserItem.Find(ItemId);

    public bool IsNeedValueHaving => UserItem.Value >= Value;
}

public class CardLimitBreakItem : CardRankUpItem
{
    /// <summary>The limit break that the cost belongs to, 1 for the first.</summary>
    [JsonProperty("limitBreakCount")]
    public int LimitBreakCount { get; set; }
}

public class CardSkillUpgradeItem : CardRankUpItem
{
    /// <summary>The number of slots already open at which the cost applies.</summary>
    [JsonProperty("openedNum")]
    public int OpenedNum { get; set; }
}

public class SidekickCardRankUpItem : CardRankUpItem;
