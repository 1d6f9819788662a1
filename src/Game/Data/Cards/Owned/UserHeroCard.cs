using System.ComponentModel;
using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>One of the player's hero cards.</summary>
public partial class UserHeroCard : UserCard<UserHeroCard, CardMaster>, ICard, ISerifable, ISpineCustomLoad
{
    public const int MaxRarity = 6;

    [JsonProperty("heroCardId")]
    public override int CardId { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    /// <summary>Below this level the card has the stats of that level, as on a roguelike run; 0 for its own stats.</summary>
    [JsonProperty("leastLevel", DefaultValueHandling = DefaultValueHandling.Ignore)]
    public int LeastLevel { get; private set; }

    [JsonProperty("totalExp")]
    public int TotalExp { get; set; }

    [JsonProperty("visualType")]
    public VisualType VisualType { get; set; }

    [JsonProperty("fanValue")]
    public int Fan { get; set; }

    [JsonProperty("parallelWeapon")]
    public UserParallelWeapon ParallelWeapon { get; set; } = new();

    [JsonProperty("sealExp")]
    public int SealExp { get; set; }

    [JsonProperty("sealLevel")]
    public int SealLevel { get; set; }

    /// <summary>False for a hero whose seal the player has switched off in a team or among the supports.</summary>
    [DefaultValue(true), JsonProperty("useSealSkillEffect", DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool UseSealSkillEffect { get; set; } = true;

    /// <summary>The seal level that counts, as in battle.</summary>
    public int SealLv => UseSealSkillEffect ? SealLevel : 0;

    /// <summary>What the player chose for the card's battle model, null for nothing.</summary>
    [JsonProperty("spineCustom")]
    public UserCardSpineCustomData? SpineCustomInformation { get; set; }

    [JsonProperty("skillUpgradeStatus")]
    public SkillUpgradeStatus SkillUpgradeStatus { get; set; } = new();

    public virtual HeroType HeroType => Row?.HeroType ?? HeroType.Normal;

    /// <summary>The stats at the card's level, which a quest can set beyond its rank; zeros for a level that no rank reaches.</summary>
    public virtual CardParameter Parameter
    {
        get => Row?.GetParameterInAnyRank(Math.Max(Level, LeastLevel))
            ?? MissingData.Report<CardParameter>((CardId, Level))
            ?? new CardParameter();
        protected set { }
    }

    public virtual IReadOnlyList<SkillMaster?> Skills => Row?.GetSkills(this) ?? [];

    /// <summary>The equipment skills learned for the character; null when there are none.</summary>
    public virtual IReadOnlyList<SkillMaster?>? EquipableSkills => UserEquipableSkills.Find(StockId);

    protected override CardType CardType => CardType.Hero;

    public IReadOnlyList<SkillMaster?> GetSkills() => Skills;

    public virtual IReadOnlyList<SkillMaster> GetPassiveSkills() => Row?.GetPassiveSkills(this) ?? [];

    public List<SalesSkillEffect> GetSalesSkillEffects() => [];

    public bool IsLearnedSkill(int skillId) => EquipableSkills?.Any(skill => skill?.SkillId == skillId) == true;

    public string GetAffiliationOfficeKey(bool isOverride = true) => AffiliationOffice;

    public UserCardSpineCustomData GetCustomData() => SpineCustomInformation ?? new UserCardSpineCustomData(StockId);

    public SerifData GetRandomSerifDataOnHome(SerifData? prev) => SerifMaster.GetRandomSerifDataOnHome(this, prev);

    /// <summary>The key of the text that the card says in a situation.</summary>
    public virtual string GetSerifTextKey(VoiceKind kind) =>
        SerifOverwriteMaster.FindOverwrite(StockId, kind)?.SerifKey
        ?? $"serif_{ResourceName}_{kind}".ToUpperInvariant();

    public virtual string GetIconFilename() => GetIconFilename(VisualType, SkinId);

    public virtual string GetIconFilename(VisualType visualType, int skinId) =>
        Row?.GetIconFilename(visualType, skinId) ?? "";

    public virtual string GetFigureFilename() => GetFigureFilename(VisualType, SkinId);

    public virtual string GetFigureFilename(VisualType visualType, int skinId) =>
        Row?.GetFigureFilename(visualType, skinId) ?? "";
}
