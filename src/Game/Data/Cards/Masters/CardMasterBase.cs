using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>
/// What the master rows of hero and sidekick cards have in common. The rows of one collectible character, its ranks,
/// share a stock.
/// </summary>
public abstract partial class CardMasterBase<TCard> : MasterData<int, TCard>
    where TCard : CardMasterBase<TCard>
{
    private List<TagMaster?>? _tags;
    private List<SkillMaster?>? _skills;

    /// <summary>The cards of each stock, in table order.</summary>
    protected static TableView<int, TCard, ILookup<int, TCard>> Stocks { get; } =
        new(() => Datas, rows => rows.ToLookup(row => row.StockId));

    public abstract int CardId { get; set; }

    [JsonProperty("cardName")]
    public virtual string Name { get; set; } = "";

    [JsonProperty("characterId")]
    public int CharacterId { get; set; }

    [JsonProperty("stockId")]
    public int StockId { get; set; }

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
    public List<int>? SkillIds { get; set => (field, _skills) = (value, null); }

    [JsonProperty("role")]
    public CharacterRole Role { get; set; }

    [JsonProperty("job")]
    public string Job { get; set; } = "";

    [JsonProperty("characterVoice")]
    public virtual string CharacterVoiceActor { get; set; } = "";

    [JsonProperty("illustrator")]
    public string Illustrator { get; set; } = "";

    /// <summary>The name of the character's office.</summary>
    [JsonProperty("affiliationOffice")]
    public string AffiliationOffice { get; set; } = "";

    public IReadOnlyList<TagMaster?> Tags => _tags ??= TagIds.FindRows(TagMaster.Find);

    public IReadOnlyList<SkillMaster?> Skills => _skills ??= SkillIds.FindRows(SkillMaster.Find);

    /// <summary>The cards of a character, one for each rank.</summary>
    public static IEnumerable<TCard> FindByStock(int stockId) => Stocks.Value[stockId];

    public override int GetKey() => CardId;

    public int GetHp() => Parameter.HP;

    public int GetAtk() => Parameter.Attack;

    public int GetAgility() => Parameter.Agility;

    public int GetView() => Parameter.AddView;

    public IReadOnlyList<SkillMaster?> GetSkills() => Skills;

    public CardParameter? GetParameterByLevel(int level) => CardGrowthCalculator.CalculateParameter(Growths, level);
}
