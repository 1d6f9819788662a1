using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>True after being false for the given number of actions.</summary>
public sealed class ActionTimeConditionNode(int value, int turn, SkillNode trueNode, SkillNode falseNode)
    : ConditionNode(value, trueNode, falseNode)
{
    /// <summary>The actions since it was last true.</summary>
    [JsonProperty("turn")] public int Turn { get; private set; } = turn;

    [JsonProperty("nextTurn")] public int NextTurn => Turn < Value ? Turn + 1 : 0;

    [JsonProperty] public int RemainingTime => Value - Turn;

    protected override bool CheckCondition(BattleCharacter invoker, ActionMoment moment) =>
        (moment == ActionMoment.NextTurnAfterAction ? NextTurn : Turn) >= Value;

    protected override void MoveOn() => Turn = NextTurn;
}

/// <summary>True while the gauge has enough View.</summary>
public sealed class ViewConditionNode(int value, SkillNode trueNode, SkillNode falseNode)
    : ConditionNode(value, trueNode, falseNode)
{
    protected override bool CheckCondition(BattleCharacter invoker, ActionMoment moment) =>
        BattleDataHolder.Instance.GetNowView() >= Value;
}

/// <summary>True when the turn number modulo the divisor equals the value; with divisor 0, on that turn only.</summary>
public sealed class TurnNode(int value, int turn, SkillNode trueNode, SkillNode falseNode)
    : ConditionNode(value, trueNode, falseNode)
{
    [JsonProperty("turn")] public int Turn { get; } = turn;

    /// <summary>Only written to the suspend file: the order bar counts down by action-time nodes alone.</summary>
    [JsonProperty] public int RemainingTime => Value - Turn;

    protected override bool CheckCondition(BattleCharacter invoker, ActionMoment moment)
    {
        var now = BattleDataHolder.Instance.NowTurn.CurrentValue + (moment == ActionMoment.Now ? 0 : 1);
        return (Turn == 0 ? now : now % Turn) == Value;
    }
}

/// <summary>A coin flip, made one action ahead so that it can be previewed. True the first time.</summary>
public sealed class RandomNode(int value, bool? thisTurn, bool? nextTurn, SkillNode trueNode, SkillNode falseNode)
    : ConditionNode(value, trueNode, falseNode)
{
    [JsonProperty("thisTurnBool")] private bool _thisTurn = thisTurn ?? true;
    [JsonProperty("nextTurnBool")] private bool _nextTurn = nextTurn ?? ThrowCoin();

    protected override bool CheckCondition(BattleCharacter invoker, ActionMoment moment) =>
        moment == ActionMoment.NextTurnAfterAction ? _nextTurn : _thisTurn;

    protected override void MoveOn() => (_thisTurn, _nextTurn) = (_nextTurn, ThrowCoin());

    private static bool ThrowCoin() => BattleChance.Range(0, 2) == 0;
}

/// <summary>True while its triggers hold; they are the same as those of effects.</summary>
public sealed class TriggerNode(int value, string trigger, SkillNode trueNode, SkillNode falseNode)
    : ConditionNode(value, trueNode, falseNode)
{
    private readonly List<EffectTrigger> _triggers =
        trigger.Length == 0 ? [] : EffectTriggerFactory.CreateEffectTriggers(DataJson.Read<JArray>(trigger));

    [JsonProperty("trigger")] public string TriggerString { get; } = trigger;

    protected override bool CheckCondition(BattleCharacter invoker, ActionMoment moment) =>
        _triggers.CheckAll(invoker, null, null);
}
