/*
 * Decides whether a battle's scripted events are due. Each condition is read from JSON as the
 * class that its entry names, then asked about one state or moment; directions and event skills
 * hold lists of them, in which all known conditions must agree. TimeCondition also reads the
 * shared StateCallTime counters.
 */
namespace Quillfen.Game.Battle;

/// <summary>A moment of the battle at which something scripted happens.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(ConditionBaseConverter))]
public abstract class ConditionBase
{
    public abstract bool CanActivate(IBattleState state);

    /// <summary>
    /// Must give the same name as BattleDataHolder.StateCall, whose counters TimeCondition looks up
    /// by it. Renaming a state class breaks the data that names it.
    /// </summary>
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

    public static IEnumerable<string> Names => Classes.Keys;
}

/// <summary>Matches every start of a state, named by its class.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class StateStartCondition : ConditionBase
{
    [JsonProperty("state")] public string StateName { get; set; } = "";

    public override bool CanActivate(IBattleState state) => GetName(state) == StateName;
}

/// <summary>Matches one particular start of a state in the battle.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TimeCondition : ConditionBase
{
    [JsonProperty("times")] public int ConditionTime { get; set; }
    [JsonProperty("state")] public string StateName { get; set; } = "";

    /// <summary>
    /// StateCall adds one per call, so times = 2 matches while the counter stands at 2 and no
    /// longer once it reaches 3. A state without a counter gives false, even for times = 0.
    /// </summary>
    public override bool CanActivate(IBattleState state) =>
        GetName(state) == StateName
        && BattleDataHolder.Instance.StateCallTime.TryGetValue(StateName, out var times) && times == ConditionTime;
}

/// <summary>Matches an event that is not a battle state.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class MomentCondition<T> : ConditionBase
    where T : MomentState
{
    public override bool CanActivate(IBattleState state) => state is T;
}

/// <summary>Always true; the cards that it lists are ignored.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class NowActionCardCondition : ConditionBase
{
    [JsonProperty("nowActionCardIds")] public List<int> ConditionCardIds { get; set; } = [];

    public override bool CanActivate(IBattleState state) => true;
}

// Conditions of unknown classes are null and are ignored.
public static class ConditionExtension
{
    /// <summary>
    /// Needed beside CanActivate, which is true for a list without known conditions; callers that
    /// must then do nothing check this too.
    /// </summary>
    public static bool HasAny(this IReadOnlyList<ConditionBase?> conditions) =>
        conditions.Any(condition => condition != null);

    public static bool CanActivate(this IReadOnlyList<ConditionBase?> conditions, IBattleState state)
    {
        foreach (var condition in conditions)
        {
            // A null entry yields null, which is not equal to false, so it is skipped: a null
            // beside a failing condition gives false, a lone null gives true.
            if (condition?.CanActivate(state) == false)
            {
                return false;
            }
        }

        return true;
    }
}
