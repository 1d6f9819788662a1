using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle;

// The combatant's parameters as modified by its live effects, and the flags that those set.
public sealed partial class BattleCharacterData
{
    public int GetModifiedHP() => Modify(StatusQuestion.Hp, BaseMaxHp, 0, (all, hp, _) => all.GetModifiedHp(hp));

    public int GetModifiedAtk() =>
        Modify(StatusQuestion.Attack, BaseAtk, 0, (all, attack, _) => all.GetModifiedAttack(attack));

    public int GetModifiedHealAtk() =>
        Modify(StatusQuestion.HealAttack, BaseAtk, 0, (all, attack, _) => all.GetModifiedHealAttack(attack));

    public int GetModifiedAgi() =>
        Modify(StatusQuestion.Agility, BaseAgi, 0, (all, agility, _) => all.GetModifiedAgility(agility));

    /// <summary>The View that the combatant gains with each skill.</summary>
    public int GetModifiedView() =>
        Modify(StatusQuestion.View, BaseView, 0, (all, view, _) => all.GetModifiedView(view)) + Fan;

    /// <summary>A change of the View gauge that the combatant causes.</summary>
    public int GetModifiedChangeView(int changeView) => Modify(
        StatusQuestion.ChangeViewCoefficient, changeView, 0, (all, view, _) => all.GetModifiedChangeView(view));

    /// <summary>The damage after defence. Uses up one hit of the statuses that last a number of hits.</summary>
    public int GetDefencedDamage(int damage)
    {
        var defenced = Modify(StatusQuestion.Defence, damage, 0, (all, value, _) => all.GetDefencedDamage(value));
        CountUse<MultipleDefence>();
        return Math.Max(0, defenced - DecreaseDamage);
    }

    /// <summary>The healing after modifiers. Uses up one use of the statuses that last a number of heals.</summary>
    public int GetHealValue(int healValue)
    {
        var healed = Modify(
            StatusQuestion.HealDefence, healValue, 0, (all, value, _) => all.GetModifiedHealValue(value));
        CountUse<HealMultipleDefence>();
        return Math.Max(0, healed);
    }

    /// <summary>The share of damage that gets through, without fixed amounts.</summary>
    public float GetDefenceRate()
    {
        if (NowOwnEffectReact.GetAnswering(StatusQuestion.Defence).Length == 0)
        {
            return 1;
        }

        using var query = StatusQuery.Begin(StatusQuestion.Defence);
        Ask(query);
        return query.Modifier.GetDefenceRate();
    }

    public int GetSkillProb(int baseProb, int skillId) => Modify(
        StatusQuestion.SkillProb, baseProb, skillId, (all, prob, skill) => all.GetModifiedSkillProb(prob, skill));

    public int GetSkillNeedView(int baseView, int skillId) => Modify(
        StatusQuestion.SkillNeedView, baseView, skillId,
        (all, view, skill) => all.GetModifiedSkillNeedView(view, skill));

    /// <summary>The duration of a status that the combatant applies, including extensions.</summary>
    public int GetSkillExtensionTurn(int baseTurn, int statusId) => Modify(
        StatusQuestion.InvokerSkillTurnExtension, baseTurn, statusId,
        (all, turn, status) => all.GetModifiedTurn(turn, status));

    /// <summary>The chance in percent to resist a status.</summary>
    public int GetModifiedBadEffectResistRate(int statusId) => Modify(
        StatusQuestion.BadEffectResist, 0, statusId, (all, _, status) => all.GetModifiedBadEffectResistRate(status));

    /// <inheritdoc cref="GetModifiedBadEffectResistRate"/>
    public int GetModifiedGoodEffectResistRate(int statusId) => Modify(
        StatusQuestion.GoodEffectResist, 0, statusId, (all, _, status) => all.GetModifiedGoodEffectResistRate(status));

    /// <inheritdoc cref="GetModifiedBadEffectResistRate"/>
    public int GetModifiedSystemEffectResistRate(int statusId) => Modify(
        StatusQuestion.SystemEffectResist, 0, statusId,
        (all, _, status) => all.GetModifiedSystemEffectResistRate(status));

    public bool IsHide() => AskFlag(StatusQuestion.Hide);

    public bool GetHidePenetration() => AskFlag(StatusQuestion.HidePenetration);

    public bool GetProvocation() => AskFlag(StatusQuestion.Provocation);

    public bool GetPenetration() => AskFlag(StatusQuestion.Penetration);

    /// <summary>Whether the combatant is marked as the target for this kind of attack.</summary>
    public bool GetTargetMark(bool isRandomAttack, bool isAutoAction) =>
        AskFlag(StatusQuestion.TargetMark, isRandomAttack: isRandomAttack, isAutoAction: isAutoAction);

    public bool GetAllAttack() => AskFlag(StatusQuestion.AllAttack);

    public bool GetSkillSkip() => AskFlag(StatusQuestion.SkillSkip);

    public bool GetAggregation() => AskFlag(StatusQuestion.Aggregation);

    public bool GetIgnoreElement() => AskFlag(StatusQuestion.IgnoreElement);

    public bool GetForceAuto() => AskFlag(StatusQuestion.ForceAuto);

    public bool GetCannotStatusDuplicate() => AskFlag(StatusQuestion.CannotDuplicate);

    public bool GetDontUseSkill(int skillIndex) => AskFlag(StatusQuestion.DontUseSkill, skillIndex);

    /// <summary>The combatant's stocked View, which only it can spend.</summary>
    public int GetStockView()
    {
        var view = 0;
        foreach (var effect in NowOwnEffectReact.Snapshot)
        {
            view += effect.GetClass<ViewStock>()?.GetUsableValue() ?? 0;
        }

        return view;
    }

    /// <summary>The agility after so many further turns, for forecasts of the order.</summary>
    public int GetSpecifiedTurnAfterAgi(int turn)
    {
        var agility = BaseAgi;
        foreach (var effect in NowOwnEffectReact.Snapshot)
        {
            if (effect.NowTurnValue > turn || effect.Parameter || effect.GetPersistence())
            {
                agility += effect.GetChangeAgi();
            }
        }

        return agility;
    }

    private int Modify(StatusQuestion question, int value, int key, Func<ParameterModifier, int, int, int> read)
    {
        if (NowOwnEffectReact.GetAnswering(question).Length == 0)
        {
            return value;
        }

        using var query = StatusQuery.Begin(question);
        Ask(query);
        return read(query.Modifier, value, key);
    }

    private bool AskFlag(
        StatusQuestion question, int skillIndex = 0, bool isRandomAttack = false, bool isAutoAction = false)
    {
        if (NowOwnEffectReact.GetAnswering(question).Length == 0)
        {
            return false;
        }

        using var query = StatusQuery.Begin(question, skillIndex, isRandomAttack, isAutoAction);
        Ask(query);
        return query.Flag;
    }

    private void Ask(StatusQuery query)
    {
        foreach (var effect in NowOwnEffectReact.GetAnswering(query.Question))
        {
            query.Ask(effect);
        }
    }

    /// <summary>Counts a use of the statuses that are exactly of this class.</summary>
    private void CountUse<T>() where T : SkillEffectBase
    {
        foreach (var effect in NowOwnEffectReact.Snapshot)
        {
            if (effect.GetType() == typeof(T))
            {
                effect.DecreaseInternalNowTurn();
            }
        }
    }
}
