/*
 * Sorts effect nodes into one group per parameter and computes modified values from them. Nodes
 * are added under a ParameterGroup first, then a getter runs that group's formula over them.
 * Reading does not remove nodes, so those left from an earlier query count again until the group
 * is cleared. The groups for skills, resistances and status turns also pick their nodes by a key
 * that the getter passes in.
 */
namespace Quillfen.Game.Data.Parameter;

/// <summary>
/// Computes a character's parameters under all effects that act on it. Created or cleared for every query: each
/// effect adds its node, and one value is read.
/// </summary>
public class ParameterModifier
{
    private readonly ParameterModifyGroup _attack = new();
    private readonly ParameterModifyGroup _hp = new();
    private readonly ParameterModifyGroup _agility = new();
    private readonly ParameterModifyGroup _view = new();
    private readonly DefenceParameterModifyGroup _defence = new();
    private readonly SkillProbParameterModifyGroup _skillProb = new();
    private readonly SkillNeedViewParameterModifyGroup _skillNeedView = new();
    private readonly ResistStatusParameterModifyGroup _badEffectResist = new();
    private readonly ParameterModifyGroup _changeView = new();
    private readonly ParameterModifyGroup _healDefence = new();
    private readonly ResistStatusParameterModifyGroup _goodEffectResist = new();
    private readonly ParameterModifyGroup _healAttack = new();
    private readonly InvokerExecSkillExtensionParameterModifyGroup _turnExtension = new();
    private readonly ResistStatusParameterModifyGroup _systemEffectResist = new();

    /// <summary>
    /// A null node is ignored. The node's class has to fit the group: a plain ParameterModifyNode
    /// under SkillProb is stored but matches no skill, so it has no effect and raises no error.
    /// </summary>
    public void AddModifyNode(ParameterModifyNode? node, ParameterGroup group) => GetGroup(group).Add(node);

    /// <summary>
    /// Empties this one group; nodes under other parameters stay.
    /// </summary>
    public void Clear(ParameterGroup group) => GetGroup(group).Clear();

    /// <summary>
    /// The plain formula, by example: value 1000, temporary 120 % and 150 %, persistent 110 % and
    /// 120 %, fixed 50. The temporary ones multiply to 1.8, the persistent ones add up to 1.3, and
    /// 1000 * 1.8 * 1.3 + 50 gives 2390.
    /// </summary>
    public int GetModifiedAttack(int value) => _attack.Modify(value);

    public int GetModifiedHp(int value) => _hp.Modify(value);

    public int GetModifiedAgility(int value) => _agility.Modify(value);

    public int GetModifiedView(int value) => _view.Modify(value);

    /// <summary>The damage that gets through.</summary>
    public int GetDefencedDamage(int damage) => _defence.Modify(damage);

    /// <summary>
    /// Covers percentages alone: temporary 80 % and persistent 90 % give 0.72. Fixed amounts change
    /// the damage that gets through but not this rate.
    /// </summary>
    public float GetDefenceRate() => _defence.GetDefenceRate();

    /// <summary>
    /// Fixed amounts are added before scaling: 50 with a fixed 10 and a temporary 200 % gives 120,
    /// where the plain formula would give 110. The result is not capped here.
    /// </summary>
    public int GetModifiedSkillProb(int prob, int skillId) => _skillProb.Modify(prob, skillId);

    public int GetModifiedSkillNeedView(int baseView, int skillId) => _skillNeedView.GetModifiedView(baseView, skillId);

    /// <summary>
    /// The argument selects nodes and is not a value to modify. The result is the sum of the fixed
    /// amounts for this status and for status 0, hence 0 when no node matches.
    /// </summary>
    public int GetModifiedBadEffectResistRate(int statusId) => _badEffectResist.Modify(statusId);

    public int GetModifiedGoodEffectResistRate(int statusId) => _goodEffectResist.Modify(statusId);

    public int GetModifiedSystemEffectResistRate(int statusId) => _systemEffectResist.Modify(statusId);

    public int GetModifiedChangeView(int value) => _changeView.Modify(value);

    /// <summary>Healing received.</summary>
    public int GetModifiedHealValue(int value) => _healDefence.Modify(value);

    /// <summary>Healing given.</summary>
    public int GetModifiedHealAttack(int value) => _healAttack.Modify(value);

    /// <summary>
    /// Nodes are matched by the type of the status, not by its id, and no type stands for all.
    /// </summary>
    public int GetModifiedTurn(int turn, int statusId) => _turnExtension.GetModifiedTurn(turn, statusId);

    /// <summary>
    /// A new ParameterGroup value needs a case here, or adding to it and clearing it will throw.
    /// </summary>
    private ParameterModifyGroup GetGroup(ParameterGroup group) => group switch
    {
        ParameterGroup.Attack => _attack,
        ParameterGroup.Hp => _hp,
        ParameterGroup.Agility => _agility,
        ParameterGroup.View => _view,
        ParameterGroup.Defence => _defence,
        ParameterGroup.SkillProb => _skillProb,
        ParameterGroup.SkillNeedView => _skillNeedView,
        ParameterGroup.BadEffectResist => _badEffectResist,
        ParameterGroup.ChangeViewCoefficient => _changeView,
        ParameterGroup.HealDefence => _healDefence,
        ParameterGroup.GoodEffectResist => _goodEffectResist,
        ParameterGroup.HealAttack => _healAttack,
        ParameterGroup.InvokerSkillTurnExtension => _turnExtension,
        ParameterGroup.SystemEffectResist => _systemEffectResist,
        _ => throw new ArgumentOutOfRangeException(nameof(group)),
    };
}
