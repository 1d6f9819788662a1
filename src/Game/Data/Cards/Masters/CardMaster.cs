namespace Quillfen.Game.Data;

/// <summary>A hero card. The ranks of its character differ by their order in the stock.</summary>
public partial class CardMaster : CardMasterBase<CardMaster>, ICard
{
    /// <summary>The highest fan value of a hero card.</summary>
    public const int MaxFan = 1000;

    private List<SkillMaster?>? _passiveSkills;

    static CardMaster() => MasterDataFileName = "CardMaster";

    [JsonProperty("heroCardId")]
    public override int CardId { get; set; }

    /// <summary>The rank within the stock, 1 for the first.</summary>
    [JsonProperty("stockOrder")]
    public int StockOrder { get; set; }

    [JsonProperty("passiveSkillIds")]
    public List<int>? PassiveSkillIds { get; set; }

    [JsonProperty("rankUpItems")]
    public List<CardRankUpItem> RankUpItems { get; set; } = [];

    [JsonProperty("limitBreakItems")]
    public List<CardLimitBreakItem> LimitBreakItems { get; set; } = [];

    [JsonProperty("openSkillUpgradeSlotItems")]
    public List<CardSkillUpgradeItem> SkillUpgradeSlotItems { get; set; } = [];

    [JsonProperty("heroType")]
    public HeroType HeroType { get; set; }

    [JsonProperty("skillProvider")]
    public CardSkillProvider SkillProvider { get; set; } = new();

    /// <summary>Whether the card has a skill tree.</summary>
    [JsonProperty("hasSkillUpgrade")]
    public bool HasSkillUpgrade { get; set; }

    [JsonProperty("skillUpgradeQuestInfos")]
    public List<SkillUpgradeQuestInformation> SkillUpgradeQuestInfos { get; set; } = [];

    public IReadOnlyList<SkillMaster?> PassiveSkills =>
        _passiveSkills ??= PassiveSkillIds.FindRows(SkillMaster.Find);

    /// <summary>A master row has no limit breaks; the player's card counts its own.</summary>
    public int LimitBreakCount => 0;

    protected override ResourceCardType ResourceCardType => ResourceCardType.Hero;

    protected override VisualType UsualVisualType => VisualTypeExtension.GetVisualType(Rarity);

    /// <summary>The skills of the player's card at its skill-upgrade step.</summary>
    public List<SkillMaster> GetSkills(UserHeroCard card) => SkillProvider.GetActiveSkills(card);

    /// <inheritdoc cref="GetSkills(UserHeroCard)"/>
    public List<SkillMaster> GetPassiveSkills(UserHeroCard card) => SkillProvider.GetPassiveSkills(card);

    /// <summary>What the given limit break costs, 1 for the first.</summary>
    public List<CardLimitBreakItem> GetLimitBreakItems(int limitBreakCount) =>
        LimitBreakItems.FindAll(item => item.LimitBreakCount == limitBreakCount);

    /// <summary>What opening a further skill-upgrade slot costs when so many are open.</summary>
    public List<CardSkillUpgradeItem> GetCardSkillUpgradeItem(int nextOpenValue) =>
        SkillUpgradeSlotItems.FindAll(item => item.OpenedNum == nextOpenValue);
}
