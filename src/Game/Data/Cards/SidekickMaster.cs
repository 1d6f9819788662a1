/*
 * Holds one row of sidekick data per card id and answers for its names, tags, skills and stats.
 * The JSON fills the plain values and the id lists; Tags, Skills and the two equipment lists turn
 * their ids into rows on first read and keep the result. Name and voice actor come from
 * PlayerCharacter when the row is for the player's own character. Stats for a level are worked out
 * from Growths, while GetHp and its siblings read the stored Parameter.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.Game.Data;

/// <summary>A sidekick card.</summary>
public partial class SidekickMaster : MasterData<int, SidekickMaster>, ICard
{
    public const int PlayerCharacterId = PlayerCharacter.CharacterId;
    /// <summary>
    /// UserSidekickCard.RemainLevelZone subtracts a card's zone from this, so zone 4 leaves 2 to
    /// unlock. A row with a zone above 6 would make that count negative.
    /// </summary>
    public const int MaxLevelZone = 6;

    /// <summary>
    /// Groups the rows by StockId. An ILookup yields an empty sequence for an unknown key, so
    /// GetBaseRarity can index it without a check.
    /// </summary>
    private static readonly TableView<int, SidekickMaster, ILookup<int, SidekickMaster>> Stocks =
        new(() => Datas, rows => rows.ToLookup(row => row.StockId));

    private string _name = "";
    private string _characterVoiceActor = "";
    /// <summary>
    /// Null until the matching property is first read. Ids assigned after that don't change a list
    /// that is already built.
    /// </summary>
    private List<TagMaster?>? _tags;
    private List<SkillMaster?>? _skills;
    private List<SkillMaster?>? _equipmentSkills;
    private List<SkillMaster?>? _equipmentAppendSkills;

    static SidekickMaster() => MasterDataFileName = "SidekickMaster";

    [JsonProperty("sidekickCardId")]
    public int CardId { get; set; }

    [JsonProperty("characterId")]
    public int CharacterId { get; set; }

    /// <summary>The collectible sidekick, whose ranks share it.</summary>
    [JsonProperty("stockId")]
    public int StockId { get; set; }

    [JsonProperty("cardName")]
    public string Name
    {
        // Chosen at each read, so it doesn't matter whether the JSON sets characterId before or
        // after cardName. The setter still stores the row's own name, which stays hidden for the
        // player's character.
        get => IsPlayer ? PlayerCharacter.Name : _name;
        set => _name = value;
    }

    [JsonProperty("element")]
    public Element Element { get; set; }

    [JsonProperty("parameter")]
    public CardParameter Parameter { get; set; } = new();

    [JsonProperty("rarity")]
    public int Rarity { get; set; }

    [JsonProperty("resourceName")]
    public string ResourceName { get; set; } = "";

    [JsonProperty("tagIds")]
    public List<int>? TagIds { get; set; }

    [JsonProperty("growths")]
    public List<CardParameter> Growths { get; set; } = [];

    [JsonProperty("skillIds")]
    public List<int>? SkillIds { get; set; }

    [JsonProperty("role")]
    public CharacterRole Role { get; set; }

    [JsonProperty("job")]
    public string Job { get; set; } = "";

    [JsonProperty("characterVoice")]
    public string CharacterVoiceActor
    {
        get => IsPlayer ? PlayerCharacter.VoiceActorName : _characterVoiceActor;
        set => _characterVoiceActor = value;
    }

    [JsonProperty("illustrator")]
    public string Illustrator { get; set; } = "";

    [JsonProperty("affiliationOffice")]
    public string AffiliationOffice { get; set; } = "";

    [JsonProperty("rankUpItems")]
    public List<SidekickCardRankUpItem> RankUpItems { get; set; } = [];

    /// <summary>The equipment skills that the sidekick offers to its hero.</summary>
    [JsonProperty("equipmentSkills")]
    public List<int>? EquipmentSkillIds { get; set; }

    [JsonProperty("equipmentAppendSkills")]
    public List<int>? EquipmentAppendSkillIds { get; set; }

    /// <summary>Sets the cap of the relation level, 0 to <see cref="MaxLevelZone"/>.</summary>
    [JsonProperty("levelZone")]
    public int LevelZone { get; set; }

    [JsonProperty("salesBonus")]
    public SidekickSalesBonus SalesBonus { get; set; } = new();

    [JsonProperty("limitBreakCount")]
    public int LimitBreakCount { get; set; }

    public IReadOnlyList<TagMaster?> Tags => _tags ??= TagIds.FindRows(TagMaster.Find);

    public IReadOnlyList<SkillMaster?> Skills => _skills ??= SkillIds.FindRows(SkillMaster.Find);

    public IReadOnlyList<SkillMaster?> EquipmentSkills =>
        _equipmentSkills ??= EquipmentSkillIds.FindRows(SkillMaster.Find);

    public IReadOnlyList<SkillMaster?> EquipmentAppendSkills =>
        _equipmentAppendSkills ??= EquipmentAppendSkillIds.FindRows(SkillMaster.Find);

    private bool IsPlayer => CharacterId == PlayerCharacterId;

    /// <summary>The rarity of the sidekick's first row, 0 for an unknown one.</summary>
    public static int GetBaseRarity(int stockId) => Stocks.Value[stockId].FirstOrDefault()?.Rarity ?? 0;

    public override int GetKey() => CardId;

    public int GetHp() => Parameter.HP;

    public int GetAtk() => Parameter.Attack;

    public int GetAgility() => Parameter.Agility;

    public int GetView() => Parameter.AddView;

    public IReadOnlyList<SkillMaster?> GetSkills() => Skills;

    /// <summary>
    /// Callers must handle null: SupportSidekickCard.Take puts a new CardParameter in its place,
    /// and UserSidekickCard also reports the level.
    /// </summary>
    public CardParameter? GetParameterByLevel(int level) => CardGrowthCalculator.CalculateParameter(Growths, level);
}
