/*
 * Describes the support skills of a run as thin rows over regular skills. A row holds only the
 * base skill's id, a shop price and a rarity; its name, target, effects and other traits are read
 * from the regular skill at each access. Load fills a static table that Find, FindAll and
 * GetAllSkills read, so it has to run before them, and the regular skills must be loaded before a
 * row's traits are used.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A support skill of a roguelike run: a regular skill that costs no View. It has a table of its own.</summary>
public class UnexploredSupportSkillMaster : SkillMaster
{
    private const int LeastRareRarity = 3;

    /// <summary>
    /// Shared by all rows whose base skill is unknown, so that the forwarding properties never meet
    /// null; it must not be modified.
    /// </summary>
    private static readonly SkillMaster None = new();

    private static Dictionary<int, UnexploredSupportSkillMaster> SupportSkills { get; set; } = [];

    [JsonProperty("baseSkillId")]
    public int BaseSkillId { get; set; }

    [JsonProperty("shopPoint")]
    public int ShopPoint { get; set; }

    [JsonProperty("rarity")]
    public int Rarity { get; set; }

    /// <summary>Whether hard battles offer it first.</summary>
    public bool IsRare => Rarity >= LeastRareRarity;

    /// <summary>
    /// Null when no regular skill has the id; the overrides below go through Base, which replaces
    /// that null with the blank skill.
    /// </summary>
    public SkillMaster? BaseSkill => SkillMaster.Find(BaseSkillId);

    public override int SkillId => Base.SkillId;

    public override string Name => Base.Name;

    public override int UseView => 0;

    public override Target Target => Base.Target;

    public override string ResourceName => Base.ResourceName;

    public override string SubResourceName => Base.SubResourceName;

    public override SkillTimingEntity TimingEntity => Base.TimingEntity;

    public override string Description => Base.Description;

    public override List<SkillEffectTiming> Effects => Base.Effects;

    public override List<SkillCutin> Cutin => Base.Cutin;

    public override bool IsEquip => Base.IsEquip;

    public override bool IsHeroSkill => Base.IsHeroSkill;

    private SkillMaster Base => BaseSkill ?? None;

    /// <summary>
    /// Hides the lookup of the regular skills, so the class name before the call decides which
    /// table is searched; an unknown id gives null.
    /// </summary>
    public static new UnexploredSupportSkillMaster? Find(int skillId) => SupportSkills.GetValueOrDefault(skillId);

    /// <summary>In the order of the ids; unknown ones are left out.</summary>
    public static List<UnexploredSupportSkillMaster> FindAll(IEnumerable<int> skillIds) =>
        [.. skillIds.Select(Find).OfType<UnexploredSupportSkillMaster>()];

    public static IReadOnlyCollection<UnexploredSupportSkillMaster> GetAllSkills() => SupportSkills.Values;

    /// <summary>
    /// Replaces the whole table instead of merging, so rows from an earlier load are gone.
    /// </summary>
    public static new void Load(string json) =>
        SupportSkills = DataJson.Read<Dictionary<int, UnexploredSupportSkillMaster>>(json);

    public override int GetKey() => BaseSkillId;
}
