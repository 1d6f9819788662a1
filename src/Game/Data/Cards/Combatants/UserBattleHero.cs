namespace Quillfen.Game.Data;

/// <summary>A combatant, of the player's team or an enemy, with its sidekick.</summary>
public partial class UserBattleHero : UserBattleCharacter, ISpineCustomLoad
{
    [JsonProperty("heroCardId")]
    public int CardId { get; set; }

    [JsonProperty("sidekick")]
    public UserBattleSidekick? Sidekick { get; set; }

    /// <summary>How an enemy chooses its actions.</summary>
    [JsonProperty("routine")]
    public JObject? Routine { get; set; }

    [JsonProperty("isBoss")]
    public bool IsBoss { get; set; }

    [JsonProperty("fanValue")]
    public int Fan { get; set; }

    /// <summary>The HP that the combatant starts with.</summary>
    [JsonProperty("nowHp")]
    public int NowHp { get; set; }

    [JsonProperty("equipmentSkills")]
    public List<int>? EquipmentSkillIds { get; set; }

    /// <summary>For each equipment skill, false when it is one of the roguelike's.</summary>
    [JsonProperty("equipIsNormal")]
    public List<bool>? EquipIsNormal { get; set; }

    [JsonProperty("passiveSkillIds")]
    public List<int>? PassiveSkillIds { get; set; }

    /// <summary>Where the detail view places the figure, null for the usual place.</summary>
    [JsonProperty("detailPosition")]
    public DetailPosition? Position { get; set; }

    [JsonProperty("bossTouchRect")]
    public DetailBossTouchRect? BossTouchRect { get; set; }

    [JsonProperty("boostItemEffect")]
    public BoostItemEffect ItemEffect { get; set; } = new();

    [JsonProperty("parallelWeapon")]
    public ParallelWeapon ParallelWeaponData { get; set; } = new();

    [JsonProperty("sealExp")]
    public int SealExp { get; set; }

    [JsonProperty("useSealSkillEffect")]
    public bool UseSealSkillEffect { get; set; } = true;

    [JsonProperty("spineCustom")]
    public UserCardSpineCustomData? SpineCustomInformation { get; set; }

    /// <summary>The skin shown when the combatant is damaged.</summary>
    [JsonProperty("damageSkinId")]
    public int DamageSkinId { get; set; } = 1;

    [JsonProperty("limitBreakCount")]
    public int LimitBreakCount { get; set; }

    [JsonProperty("skillUpgradeStatus")]
    public SkillUpgradeStatus SkillUpgradeStatus { get; set; } = new();

    [JsonProperty("forceHideParameter")]
    public bool ForceHideParameter { get; set; }

    [JsonProperty("heroType")]
    public HeroType HeroType { get; set; }

    [JsonProperty("sealLevel")]
    private int SealLevel { get; set; }

    /// <summary>The seal level that counts in this battle.</summary>
    [JsonProperty]
    public int SealLv => UseSealSkillEffect ? SealLevel : 0;

    public bool HasVoice => VoiceMaster.HasVoice(StockId, ResourceCardType.Hero);

    public UserCardSpineCustomData GetCustomData() => SpineCustomInformation ?? new UserCardSpineCustomData(StockId);

    public class BoostItemEffect : FixAdjustmentParameter;

    public class ParallelWeapon : FixAdjustmentParameter;
}
