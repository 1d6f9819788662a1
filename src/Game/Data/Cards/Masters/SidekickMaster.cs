using Quillfen.Game.Character;
using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.Game.Data;

/// <summary>A sidekick card. One of them is the player's own character.</summary>
public class SidekickMaster : CardMasterBase<SidekickMaster>, ICard
{
    public const int PlayerCharacterId = PlayerCharacter.CharacterId;
    public const int MaxLevelZone = 6;

    // The relation level that unlocks the first equipment skill, and the levels between its grades.
    private const int FirstSkillRelation = 50, RelationPerSkill = 10;

    private List<SkillMaster?>? _equipmentSkills;
    private List<SkillMaster?>? _equipmentAppendSkills;

    static SidekickMaster() => MasterDataFileName = "SidekickMaster";

    [JsonProperty("sidekickCardId")]
    public override int CardId { get; set; }

    [JsonProperty("cardName")]
    public override string Name
    {
        get => IsPlayer ? PlayerCharacter.Name : base.Name;
        set => base.Name = value;
    }

    [JsonProperty("characterVoice")]
    public override string CharacterVoiceActor
    {
        get => IsPlayer ? PlayerCharacter.VoiceActorName : base.CharacterVoiceActor;
        set => base.CharacterVoiceActor = value;
    }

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

    public IReadOnlyList<SkillMaster?> EquipmentSkills =>
        _equipmentSkills ??= EquipmentSkillIds.FindRows(SkillMaster.Find);

    public IReadOnlyList<SkillMaster?> EquipmentAppendSkills =>
        _equipmentAppendSkills ??= EquipmentAppendSkillIds.FindRows(SkillMaster.Find);

    protected override ResourceCardType ResourceCardType => ResourceCardType.Sidekick;

    protected override VisualType UsualVisualType => VisualType.Stand;

    protected override string PictureResourceName => IsPlayer ? PlayerCharacter.BodyResourceName : ResourceName;

    private bool IsPlayer => CharacterId == PlayerCharacterId;

    public static string GetIconFilename(int stockId) => GetFirstRow(stockId)?.GetIconFilename() ?? "";

    /// <summary>The rarity of the sidekick's first row, 0 for an unknown one.</summary>
    public static int GetBaseRarity(int stockId) => GetFirstRow(stockId)?.Rarity ?? 0;

    /// <summary>The index into <see cref="EquipmentSkills"/> that goes with a relation level; null before the first skill.</summary>
    public static int? GetTaughtGrade(int relation) =>
        relation < FirstSkillRelation ? null : (relation - FirstSkillRelation) / RelationPerSkill;

    /// <summary>The equipment skill that goes with a relation level; null before the first and beyond the last.</summary>
    public SkillMaster? GetTaughtSkill(int relation) =>
        GetTaughtGrade(relation) is { } grade ? EquipmentSkills.ElementAtOrDefault(grade) : null;

    public override string GetVoiceFilename(VoiceKind kind) =>
        IsPlayer
            ? ResourceAddressBuilder.GetVoiceFilename(PlayerCharacter.VoiceResourceName, kind)
            : base.GetVoiceFilename(kind);

    /// <summary>Takes over the card data of another row: all of it, or only what this row lacks.</summary>
    public void SetCard(SidekickMaster master, bool isOverride)
    {
        var hasStats = Parameter is not { HP: 0, Attack: 0, Agility: 0, AddView: 0 };
        Name = isOverride || string.IsNullOrEmpty(base.Name) ? master.Name : base.Name;
        Element = isOverride || Element == Element.None ? master.Element : Element;
        Parameter = isOverride || !hasStats ? master.Parameter : Parameter;
        Rarity = isOverride || Rarity == 0 ? master.Rarity : Rarity;
        ResourceName = isOverride || string.IsNullOrEmpty(ResourceName) ? master.ResourceName : ResourceName;
        SkillIds = isOverride ? master.SkillIds : SkillIds ?? master.SkillIds;
    }

    private static SidekickMaster? GetFirstRow(int stockId) => Stocks.Value[stockId].FirstOrDefault();
}
