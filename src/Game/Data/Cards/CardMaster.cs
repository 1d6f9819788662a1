using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>
/// A hero card. The ranks of one collectible character share a stock and differ by their order in it.
/// </summary>
public partial class CardMaster : MasterData<int, CardMaster>, ICard
{
    /// <summary>The highest fan value of a hero card.</summary>
    public const int MaxFan = 1000;

    private List<TagMaster?>? _tags;
    private List<SkillMaster?>? _skills;
    private List<SkillMaster?>? _passiveSkills;

    static CardMaster() => MasterDataFileName = "CardMaster";

    [JsonProperty("heroCardId")]
    public int CardId { get; set; }

    [JsonProperty("cardName")]
    public string Name { get; set; } = "";

    [JsonProperty("characterId")]
    public int CharacterId { get; set; }

    [JsonProperty("stockId")]
    public int StockId { get; set; }

    /// <summary>The rank within the stock, 1 for the first.</summary>
    [JsonProperty("stockOrder")]
    public int StockOrder { get; set; }

    [JsonProperty("element")]
    public Element Element { get; set; }

    [JsonProperty("parameter")]
    public CardParameter Parameter { get; set; } = new();

    [JsonProperty("rarity")]
    public int Rarity { get; set; }

    [JsonProperty("resourceName")]
    public string ResourceName { get; set; } = "";

    /// <summary>The stats at certain levels, in ascending order.</summary>
    [JsonProperty("growths")]
    public List<CardParameter> Growths { get; set; } = [];

    [JsonProperty("tagIds")]
    public List<int>? TagIds { get; set; }

    [JsonProperty("skillIds")]
    public List<int>? SkillIds { get; set; }

    [JsonProperty("passiveSkillIds")]
    public List<int>? PassiveSkillIds { get; set; }

    [JsonProperty("rankUpItems")]
    public List<CardRankUpItem> RankUpItems { get; set; } = [];

    [JsonProperty("limitBreakItems")]
    public List<CardLimitBreakItem> LimitBreakItems { get; set; } = [];

    [JsonProperty("openSkillUpgradeSlotItems")]
    public List<CardSkillUpgradeItem> SkillUpgradeSlotItems { get; set; } = [];

    [JsonProperty("role")]
    public CharacterRole Role { get; set; }

    [JsonProperty("job")]
    public string Job { get; set; } = "";

    [JsonProperty("characterVoice")]
    public string CharacterVoiceActor { get; set; } = "";

    [JsonProperty("illustrator")]
    public string Illustrator { get; set; } = "";

    /// <summary>The name of the card's office.</summary>
    [JsonProperty("affiliationOffice")]
    public string AffiliationOffice { get; set; } = "";

    [JsonProperty("heroType")]
    public HeroType HeroType { get; set; }

    [JsonProperty("skillProvider")]
    public CardSkillProvider SkillProvider { get; set; } = new();

    /// <summary>Whether the card has a skill tree.</summary>
    [JsonProperty("hasSkillUpgrade")]
    public bool HasSkillUpgrade { get; set; }

    [JsonProperty("skillUpgradeQuestInfos")]
    public List<SkillUpgradeQuestInformation> SkillUpgradeQuestInfos { get; set; } = [];

    public IReadOnlyList<TagMaster?> Tags => _tags ??= TagIds.FindRows(TagMaster.Find);

    public IReadOnlyList<SkillMaster?> Skills => _skills ??= SkillIds.FindRows(SkillMaster.Find);

    public IReadOnlyList<SkillMaster?> PassiveSkills =>
        _passiveSkills ??= PassiveSkillIds.FindRows(SkillMaster.Find);

    /// <summary>A master row has no limit breaks; the player's card counts its own.</summary>
    public int LimitBreakCount => 0;

    public override int GetKey() => CardId;

    public int GetHp() => Parameter.HP;

    public int GetAtk() => Parameter.Attack;

    public int GetAgility() => Parameter.Agility;

    public int GetView() => Parameter.AddView;

    public IReadOnlyList<SkillMaster?> GetSkills() => Skills;

    /// <summary>The skills of the player's card at its skill-upgrade step.</summary>
    public List<SkillMaster> GetSkills(UserHeroCard card) => SkillProvider.GetActiveSkills(card);

    /// <inheritdoc cref="GetSkills(UserHeroCard)"/>
    public List<SkillMaster> GetPassiveSkills(UserHeroCard card) => SkillProvider.GetPassiveSkills(card);

    public CardParameter? GetParameterByLevel(int level) => CardGrowthCalculator.CalculateParameter(Growths, level);

    /// <summary>What the given limit break costs, 1 for the first.</summary>
    public List<CardLimitBreakItem> GetLimitBreakItems(int limitBreakCount) =>
        LimitBreakItems.FindAll(item => item.LimitBreakCount == limitBreakCount);

    /// <summary>What opening a further skill-upgrade slot costs when so many are open.</summary>
    public List<CardSkillUpgradeItem> GetCardSkillUpgradeItem(int nextOpenValue) =>
        SkillUpgradeSlotItems.FindAll(item => item.OpenedNum == nextOpenValue);
}
