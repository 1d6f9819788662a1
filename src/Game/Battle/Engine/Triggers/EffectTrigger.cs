using Quillfen.Game.Character;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// A condition that must hold for an effect to act. Each kind is a small class that the data refers to by name.
/// A trigger that reads a combatant or an effect is false when that is missing.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class EffectTrigger
{
    [JsonProperty("class")]
    public string ClassName => GetType().Name;

    [JsonProperty("value")]
    public int Value { get; internal set; }

    /// <summary>Whether the trigger reads a combatant's speed or element as modified by its effects.</summary>
    public virtual bool AsksEffects => false;

    public abstract bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect);
}

/// <summary>The two sides of an effect. In the names of triggers the receiver is often called the enemy.</summary>
public enum Party { Invoker, Receiver }

/// <summary>A condition on the battle as a whole, compared with the value.</summary>
public abstract class BattleTrigger(Func<BattleDataHolder, int, bool> holds) : EffectTrigger
{
    public sealed override bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect) =>
        holds(BattleDataHolder.Instance, Value);
}

/// <summary>A condition on one combatant.</summary>
public abstract class CombatantTrigger(Party party) : EffectTrigger
{
    public sealed override bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect) =>
        (party == Party.Invoker ? invoker : receiver) is { } combatant && Holds(combatant);

    protected abstract bool Holds(BattleCharacter combatant);
}

/// <summary>A condition on one combatant's state, compared with the value.</summary>
public abstract class StateTrigger(Party party, Func<BattleCharacter, int, bool> holds) : CombatantTrigger(party)
{
    protected sealed override bool Holds(BattleCharacter combatant) => holds(combatant, Value);
}

/// <summary>A condition on sender and receiver together.</summary>
public abstract class PairTrigger(Func<BattleCharacter, BattleCharacter, bool> holds) : EffectTrigger
{
    public sealed override bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect) =>
        invoker != null && receiver != null && holds(invoker, receiver);
}

/// <summary>A condition on the effect's remaining turns.</summary>
public abstract class TurnsLeftTrigger(Func<SkillEffectBase, int> getTurns) : EffectTrigger
{
    public sealed override bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect) =>
        effect != null && getTurns(effect) <= Value;
}

/// <summary>A condition on the number of statuses that a combatant carries.</summary>
/// <param name="wantsMore">True: the count must exceed the value. False: it must be at most the value.</param>
public abstract class StatusNumberTrigger(Party party, StatusType type, bool wantsMore) : CombatantTrigger(party)
{
    /// <summary>The status that is counted; 0 counts all of the type.</summary>
    [JsonProperty("statusId")]
    public int StatusId { get; internal set; }

    protected sealed override bool Holds(BattleCharacter combatant)
    {
        var count = 0;
        foreach (var status in combatant.Data.NowOwnEffectReact.Snapshot)
        {
            if (status.GetStatusType() == type && (StatusId == 0 || status.StatusId == StatusId))
            {
                count++;
            }
        }

        return wantsMore == count > Value;
    }
}

/// <summary>A condition on a combatant's element, as modified by effects.</summary>
public abstract class ElementTrigger(Party party, bool wantsOther = false) : CombatantTrigger(party)
{
    [JsonProperty("element")]
    public Element Element { get; internal set; }

    public sealed override bool AsksEffects => true;

    protected sealed override bool Holds(BattleCharacter combatant) => combatant.GetElement() == Element != wantsOther;
}

/// <summary>A condition on the sender's speed, as modified by effects.</summary>
public abstract class SpeedTrigger(bool isAbove) : CombatantTrigger(Party.Invoker)
{
    public sealed override bool AsksEffects => true;

    protected sealed override bool Holds(BattleCharacter combatant) =>
        combatant.Data.GetModifiedAgi() > Value == isAbove;
}

public static class EffectTriggerExtension
{
    public static bool CheckAll(
        this IReadOnlyList<EffectTrigger> triggers,
        BattleCharacter? invoker,
        BattleCharacter? receiver,
        SkillEffectBase? effect)
    {
        foreach (var trigger in triggers)
        {
            if (!trigger.Check(invoker, receiver, effect))
            {
                return false;
            }
        }

        return true;
    }
}
