namespace Quillfen.Game.Battle;

/// <summary>A moment of the battle at which something scripted happens.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(ConditionBaseConverter))]
public abstract class ConditionBase
{
    public abstract bool CanActivate(IBattleState state);

    protected static string GetName(IBattleState state) => state.GetType().Name;
}

public sealed class ConditionBaseConverter() : FamilyConverter<ConditionBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["StateStartCondition"] = typeof(StateStartCondition),
        ["TimeCondition"] = typeof(TimeCondition),
        ["BattleInitCondition"] = typeof(MomentCondition<BattleInitState>),
        ["BattleStartVoicePlayCondition"] = typeof(MomentCondition<BattleStartVoicePlayState>),
        ["CharacterAppearanceCondition"] = typeof(MomentCondition<CharacterAppearanceState>),
        ["BattleWinCondition"] = typeof(MomentCondition<BattleWinState>),
        ["BattleLoseCondition"] = typeof(MomentCondition<BattleLoseState>),
        ["NowActionCardCondition"] = typeof(NowActionCardCondition),
    };
}

/// <summary>Every start of a state, by its class.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class StateStartCondition : ConditionBase
{
    [JsonProperty("state")] public string StateName { get; set; } = "";

    public override bool CanActivate(IBattleState state) => GetName(state) == StateName;
}

/// <summary>One certain start of a state in the battle.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TimeCondition : ConditionBase
{
    [JsonProperty("times")] public int ConditionTime { get; set; }
    [JsonProperty("state")] public string StateName { get; set; } = "";

    public override bool CanActivate(IBattleState state) =>
        GetName(state) == StateName
        && BattleDataHolder.Instance.StateCallTime.TryGetValue(StateName, out var times) && times == ConditionTime;
}

/// <summary>A moment that is no state of its own.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class MomentCondition<T> : ConditionBase
    where T : MomentState
{
    public override bool CanActivate(IBattleState state) => state is T;
}

/// <summary>Holds always; the cards that it names are not looked at.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class NowActionCardCondition : ConditionBase
{
    [JsonProperty("nowActionCardIds")] public List<int> ConditionCardIds { get; set; } = [];

    public override bool CanActivate(IBattleState state) => true;
}

// Conditions of unknown classes are null and count for nothing.
public static class ConditionExtension
{
    public static bool HasAny(this IReadOnlyList<ConditionBase?> conditions) =>
        conditions.Any(condition => condition != null);

    public static bool CanActivate(this IReadOnlyList<ConditionBase?> conditions, IBattleState state)
    {
        foreach (var condition in conditions)
        {
            if (condition?.CanActivate(state) == false)
            {
                return false;
            }
        }

        return true;
    }
}
