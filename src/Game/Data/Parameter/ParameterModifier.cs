namespace Quillfen.Game.Data.Parameter;

/// <summary>
/// Computes a character's parameters under all effects that act on it. Made or cleared anew for every query: each effect
/// adds its node, and one value is read.
/// </summary>
public class ParameterModifier
{
    readonly ParameterModifyGroup attack = new();
    readonly ParameterModifyGroup hp = new();
    readonly ParameterModifyGroup agility = new();
    readonly ParameterModifyGroup view = new();
    readonly DefenceParameterModifyGroup defence = new();
    readonly SkillProbParameterModifyGroup skillProb = new();
    readonly SkillNeedViewParameterModifyGroup skillNeedView = new();
    readonly ResistStatusParameterModifyGroup badEffectResist = new();
    readonly ParameterModifyGroup changeView = new();
    readonly ParameterModifyGroup healDefence = new();
    readonly ResistStatusParameterModifyGroup goodEffectResist = new();
    readonly ParameterModifyGroup healAttack = new();
    readonly InvokerExecSkillExtensionParameterModifyGroup turnExtension = new();
    readonly ResistStatusParameterModifyGroup systemEffectResist = new();

    public void AddModifyNode(ParameterModifyNode? node, ParameterGroup group) => GetGroup(group).Add(node);

    public void Clear(ParameterGroup group) => GetGroup(group).Clear();

    public int GetModifiedAttack(int value) => attack.Modify(value);

    public int GetModifiedHp(int value) => hp.Modify(value);

    public int GetModifiedAgility(int value) => agility.Modify(value);

    public int GetModifiedView(int value) => view.Modify(value);

    /// <summary>The damage that gets through.</summary>
    public int GetDefencedDamage(int damage) => defence.Modify(damage);

    public float GetDefenceRate() => defence.GetDefenceRate();

    public int GetModifiedSkillProb(int prob, int skillId) => skillProb.Modify(prob, skillId);

    public int GetModifiedSkillNeedView(int baseView, int skillId) => skillNeedView.GetModifiedView(baseView, skillId);

    public int GetModifiedBadEffectResistRate(int statusId) => badEffectResist.Modify(statusId);

    public int GetModifiedGoodEffectResistRate(int statusId) => goodEffectResist.Modify(statusId);

    public int GetModifiedSystemEffectResistRate(int statusId) => systemEffectResist.Modify(statusId);

    public int GetModifiedChangeView(int value) => changeView.Modify(value);

    /// <summary>Healing received.</summary>
    public int GetModifiedHealValue(int value) => healDefence.Modify(value);

    /// <summary>Healing given.</summary>
    public int GetModifiedHealAttack(int value) => healAttack.Modify(value);

    public int GetModifiedTurn(int turn, int statusId) => turnExtension.GetModifiedTurn(turn, statusId);

    ParameterModifyGroup GetGroup(ParameterGroup group) => group switch
    {
        ParameterGroup.Attack => attack,
        ParameterGroup.Hp => hp,
        ParameterGroup.Agility => agility,
        ParameterGroup.View => view,
        ParameterGroup.Defence => defence,
        ParameterGroup.SkillProb => skillProb,
        ParameterGroup.SkillNeedView => skillNeedView,
        ParameterGroup.BadEffectResist => badEffectResist,
        ParameterGroup.ChangeViewCoefficient => changeView,
        ParameterGroup.HealDefence => healDefence,
        ParameterGroup.GoodEffectResist => goodEffectResist,
        ParameterGroup.HealAttack => healAttack,
        ParameterGroup.InvokerSkillTurnExtension => turnExtension,
        ParameterGroup.SystemEffectResist => systemEffectResist,
        _ => throw new ArgumentOutOfRangeException(nameof(group)),
    };
}
