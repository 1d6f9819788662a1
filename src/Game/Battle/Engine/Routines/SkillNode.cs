namespace Quillfen.Game.Battle;

/// <summary>Which action a query is about.</summary>
public enum ActionMoment
{
    Now,

    /// <summary>That of the next turn, when an action of this turn will pass the node first.</summary>
    NextTurnAfterAction,

    /// <summary>That of the next turn, with the node as it stands.</summary>
    NextTurn,
}

/// <summary>
/// A node of an enemy's decision tree. Queries have no side effects; the visited nodes advance only after the
/// enemy has acted.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class SkillNode
{
    [JsonProperty("class")] public string ClassName => GetType().Name;

    /// <summary>The index of the skill in the enemy's list.</summary>
    public abstract int GetSkillIndex(BattleCharacter invoker, ActionMoment moment);

    public abstract void Advance(BattleCharacter invoker);

    /// <summary>This node and those below it.</summary>
    public abstract IEnumerable<SkillNode> GetConnectNode();
}

/// <summary>A leaf: the skill to use.</summary>
public sealed class ActionNode(int value) : SkillNode
{
    [JsonProperty("value")] public int Value { get; } = value;

    public override int GetSkillIndex(BattleCharacter invoker, ActionMoment moment) => Value;

    public override void Advance(BattleCharacter invoker)
    {
    }

    public override IEnumerable<SkillNode> GetConnectNode() => [this];
}

/// <summary>The root.</summary>
public sealed class StartNode(SkillNode outputNode) : SkillNode
{
    [JsonProperty("node")] public SkillNode OutputNode { get; } = outputNode;

    public override int GetSkillIndex(BattleCharacter invoker, ActionMoment moment) =>
        OutputNode.GetSkillIndex(invoker, moment);

    public override void Advance(BattleCharacter invoker) => OutputNode.Advance(invoker);

    public override IEnumerable<SkillNode> GetConnectNode() => OutputNode.GetConnectNode();
}

/// <summary>A branch.</summary>
public abstract class ConditionNode(int value, SkillNode trueNode, SkillNode falseNode) : SkillNode
{
    [JsonProperty("value")] public int Value { get; } = value;
    [JsonProperty("trueNode")] public SkillNode TrueNode { get; } = trueNode;
    [JsonProperty("falseNode")] public SkillNode FalseNode { get; } = falseNode;

    public sealed override int GetSkillIndex(BattleCharacter invoker, ActionMoment moment)
    {
        // This turn's action moves only the nodes on its own path.
        var branch = GetBranch(invoker, moment);
        var isLeftAlone = moment == ActionMoment.NextTurnAfterAction && branch != GetBranch(invoker, ActionMoment.Now);
        return branch.GetSkillIndex(invoker, isLeftAlone ? ActionMoment.NextTurn : moment);
    }

    public sealed override void Advance(BattleCharacter invoker)
    {
        GetBranch(invoker, ActionMoment.Now).Advance(invoker);
        MoveOn();
    }

    public sealed override IEnumerable<SkillNode> GetConnectNode() =>
        [this, .. TrueNode.GetConnectNode(), .. FalseNode.GetConnectNode()];

    protected abstract bool CheckCondition(BattleCharacter invoker, ActionMoment moment);

    protected virtual void MoveOn()
    {
    }

    private SkillNode GetBranch(BattleCharacter invoker, ActionMoment moment) =>
        CheckCondition(invoker, moment) ? TrueNode : FalseNode;
}
