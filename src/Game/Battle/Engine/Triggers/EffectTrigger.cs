using Quillfen.Game.Character;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// A condition that must hold for an effect to act. The kinds are small classes; their names stand in the data. One
/// that reads a combatant or an effect does not hold without it.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class EffectTrigger
{
    [JsonProperty("class")]
    public string ClassName => GetType().Name;

    [JsonProperty("value")]
    public int Value { get; internal set; }

    /// <summary>Whether the answer depends on what the live effects make of a combatant's speed or element.</summary>
    public virtual bool AsksEffects => false;

    public abstract bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect);
}

/// <summary>A condition on the battle as a whole.</summary>
public abstract class BattleTrigger : EffectTrigger
{
    protected static BattleDataHolder Battle => BattleDataHolder.Instance;

    public sealed override bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect) =>
        Holds();

    protected abstract bool Holds();
}

/// <summary>A condition on one combatant.</summary>
public abstract class CombatantTrigger : EffectTrigger
{
    /// <summary>True for the effect's receiver, false for its sender.</summary>
    protected virtual bool IsReceiver => false;

    public sealed override bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect) =>
        (IsReceiver ? receiver : invoker) is { } combatant && Holds(combatant);

    protected abstract bool Holds(BattleCharacter combatant);
}

/// <summary>A condition on sender and receiver together.</summary>
public abstract class PairTrigger : EffectTrigger
{
    public sealed override bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect) =>
        invoker != null && receiver != null && Holds(invoker, receiver);

    protected abstract bool Holds(BattleCharacter invoker, BattleCharacter receiver);
}

/// <summary>A condition on the effect's own turns.</summary>
public abstract class TurnsLeftTrigger : EffectTrigger
{
    public sealed override bool Check(BattleCharacter? invoker, BattleCharacter? receiver, SkillEffectBase? effect) =>
        effect != null && GetTurns(effect) <= Value;

    protected abstract int GetTurns(SkillEffectBase effect);
}

/// <summary>A condition on the number of statuses that a combatant carries.</summary>
public abstract class StatusNumberTrigger : CombatantTrigger
{
    /// <summary>The status that is counted; 0 counts all of the type.</summary>
    [JsonProperty("statusId")]
    public int StatusId { get; internal set; }

    protected abstract StatusType Type { get; }

    /// <summary>Whether more than the value are wanted, rather than the value at most.</summary>
    protected abstract bool WantsMore { get; }

    protected sealed override bool Holds(BattleCharacter combatant)
    {
        var count = 0;
        foreach (var status in combatant.Data.NowOwnEffectReact.Snapshot)
        {
            if (status.GetStatusType() == Type && (StatusId == 0 || status.StatusId == StatusId))
            {
                count++;
            }
        }

        return WantsMore == count > Value;
    }
}

/// <summary>A condition on a combatant's element as effects leave it.</summary>
public abstract class ElementTrigger : CombatantTrigger
{
    [JsonProperty("element")]
    public Element Element { get; internal set; }

    public sealed override bool AsksEffects => true;

    protected virtual bool WantsOther => false;

    protected sealed override bool Holds(BattleCharacter combatant) => combatant.GetElement() == Element != WantsOther;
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
