/*
 * Works out attack, HP and View cost under a seal level. The static methods find the level's row
 * in SealEffectMaster, which builds a modifier from its JSON once and keeps it. The modifier holds
 * a SealModifyGroup for each parameter that has a change, and the group does the arithmetic; a
 * parameter without a group keeps its value.
 */
namespace Quillfen.Game.Data.Parameter;

public enum HeroSealParameterType
{
    Atk = 0,
    Hp = 1,
    UseView = 2,
}

/// <summary>Applies a seal level to a hero's attack and HP and to the View cost of its own skills.</summary>
public class HeroCardSealModifier
{
    private static readonly (string Key, HeroSealParameterType Type)[] Effects =
    [
        ("atk", HeroSealParameterType.Atk),
        ("hp", HeroSealParameterType.Hp),
        ("useView", HeroSealParameterType.UseView),
    ];

    /// <summary>
    /// Shared by all levels for which no row is found, so a node added to it would change every one
    /// of them.
    /// </summary>
    private static readonly HeroCardSealModifier Unchanged = new();

    private readonly Dictionary<HeroSealParameterType, SealModifyGroup> _groups = [];

    /// <summary>A modifier that changes nothing.</summary>
    public HeroCardSealModifier()
    {
    }

    /// <param name="effects">{"isPercent", "value"} for each parameter that the level changes.</param>
    public HeroCardSealModifier(JObject effects)
    {
        foreach (var (key, type) in Effects)
        {
            // A key that is missing or holds something other than an object is skipped, which
            // leaves that parameter unchanged.
            if (effects[key] is JObject effect)
            {
                AddModifyNode(new SealModifyNode(effect), type);
            }
        }
    }

    public static int GetModifiedAttack(int sealLevel, int attack) =>
        FindModifier(sealLevel).Modify(HeroSealParameterType.Atk, attack);

    public static int GetModifiedHp(int sealLevel, int hp) =>
        FindModifier(sealLevel).Modify(HeroSealParameterType.Hp, hp);

    /// <summary>
    /// The cost of any other skill is returned as it is, without looking up the level.
    /// </summary>
    public static int GetModifiedView(int sealLevel, int view, bool isHeroSkill) =>
        isHeroSkill ? FindModifier(sealLevel).Modify(HeroSealParameterType.UseView, view) : view;

    /// <summary>
    /// Negative when the level lowers the value.
    /// </summary>
    public static int GetSealAddAttack(int sealLevel, int attack) => GetModifiedAttack(sealLevel, attack) - attack;

    public static int GetSealAddHp(int sealLevel, int hp) => GetModifiedHp(sealLevel, hp) - hp;

    /// <summary>By how many percent, to two decimals, the level lowers the View cost of a hero's own skills.</summary>
    public static double GetSealSkillViewChangeRate(int sealLevel)
    {
        // Modified costs are rounded down to whole numbers, so a large probe is needed to keep two
        // decimals: one unit of 10000 is 0.01 %. At 90 %, the probe becomes 9000, and 100 - 9000 /
        // 100 gives 10. A fixed amount is measured against the probe as well, so -1 gives 0.01. A
        // level that raises the cost gives a negative rate.
        const int probe = 10000;
        return Math.Round(100 - GetModifiedView(sealLevel, probe, true) / 100d, 2, MidpointRounding.AwayFromZero);
    }

    public void AddModifyNode(SealModifyNode? node, HeroSealParameterType type)
    {
        if (node is null)
        {
            return;
        }

        if (!_groups.TryGetValue(type, out var group))
        {
            _groups[type] = group = new SealModifyGroup();
        }

        group.Add(node);
    }

    public int Modify(HeroSealParameterType type, int value) =>
        _groups.TryGetValue(type, out var group) ? group.Modify(value) : value;

    public int GetChangeValue(HeroSealParameterType type, int value) => Modify(type, value) - value;

    private static HeroCardSealModifier FindModifier(int sealLevel) =>
        (SealEffectMaster.Find(sealLevel) ?? MissingData.Report<SealEffectMaster>(sealLevel))?.Modifier ?? Unchanged;
}
