/*
 * Runs an enemy's decision tree, which is built recursively from JSON. GetSkill and
 * GetNextSkillIndex only query the tree, while Advance moves the counters and coin flips on the
 * path just taken, so it has to run once after each action and not before the skill is fetched.
 * Write puts the tree with its current state back into JSON that Create can read. Without a tree,
 * queries yield index 0 and Advance does nothing.
 */
namespace Quillfen.Game.Battle;

/// <summary>An enemy's decision tree, as defined by its quest.</summary>
public sealed class SkillNodeRoutine : ISkillRoutine
{
    /// <summary>
    /// The keys must equal the class names, because each node writes its type name as "class" and a
    /// saved tree is read through this table. The turn of an action-time node and both coin flips
    /// are optional: a missing turn starts at 0, and missing flips are chosen by RandomNode.
    /// </summary>
    private static readonly Dictionary<string, Func<JObject, SkillNode>> Nodes = new()
    {
        ["StartNode"] = json => new StartNode(ReadNode(json, "node")),
        ["ActionTimeConditionNode"] = json => new ActionTimeConditionNode(
            Read(json, "value"), (int?)json["turn"] ?? 0, ReadNode(json, "trueNode"), ReadNode(json, "falseNode")),
        ["ViewConditionNode"] = json =>
            new ViewConditionNode(Read(json, "value"), ReadNode(json, "trueNode"), ReadNode(json, "falseNode")),
        ["ActionNode"] = json => new ActionNode(Read(json, "value")),
        ["TurnNode"] = json => new TurnNode(
            Read(json, "value"), Read(json, "turn"), ReadNode(json, "trueNode"), ReadNode(json, "falseNode")),
        ["RandomNode"] = json => new RandomNode(
            Read(json, "value"),
            (bool?)json["thisTurnBool"],
            (bool?)json["nextTurnBool"],
            ReadNode(json, "trueNode"),
            ReadNode(json, "falseNode")),
        ["TriggerNode"] = json => new TriggerNode(
            Read(json, "value"),
            (string?)json["trigger"] ?? "",
            ReadNode(json, "trueNode"),
            ReadNode(json, "falseNode")),
    };

    private readonly StartNode? _start;

    private SkillNodeRoutine(StartNode? start) => _start = start;

    /// <summary>
    /// Searches both branches of every condition, not just the current path: counters with 3 and 1
    /// actions left give 1. The cast to a nullable number makes Min return null, rather than throw,
    /// when there are no such nodes.
    /// </summary>
    public int? RemainTurn => _start?.GetConnectNode().OfType<ActionTimeConditionNode>()
        .Min(node => (int?)node.RemainingTime);

    /// <summary>
    /// If the JSON is missing or unreadable, the enemy always uses its first skill.
    /// </summary>
    public static SkillNodeRoutine Create(JObject? routine)
    {
        if (routine is null)
        {
            return new SkillNodeRoutine(null);
        }

        try
        {
            // A root of another class fails this cast and, like an unknown or incomplete node
            // anywhere below, rejects the whole tree.
            return new SkillNodeRoutine((StartNode)CreateNode(routine));
        }
        catch (Exception failure)
        {
            Log.Error(failure, "An enemy's routine cannot be read: {0}", routine);
            return new SkillNodeRoutine(null);
        }
    }

    public BattleSkill GetSkill(BattleCharacter invoker)
    {
        var skills = invoker.Skill.Skills;
        var index = _start?.GetSkillIndex(invoker, ActionMoment.Now) ?? 0;
        // An index outside the list falls back to the first skill, so the list must not be empty.
        return skills[index >= 0 && index < skills.Count ? index : 0];
    }

    /// <summary>
    /// An enemy that has yet to act this turn will advance the tree first, so the preview must
    /// count that step in; after its action, the nodes already stand as needed.
    /// </summary>
    public int GetNextSkillIndex(BattleCharacter invoker) => _start?.GetSkillIndex(
        invoker, invoker.IsYetToAct ? ActionMoment.NextTurnAfterAction : ActionMoment.NextTurn) ?? 0;

    public void Advance(BattleCharacter invoker) => _start?.Advance(invoker);

    /// <summary>The JSON text for the suspend file, with the counters and coin flips.</summary>
    public string Write()
    {
        // The tree sits under "nodes", the key that BattleCharacterSaveData unwraps before calling
        // Create.
        var saved = new JObject { ["nodes"] = _start is null ? null : DataJson.ToToken(_start) };
        return saved.ToString(Formatting.None);
    }

    private static SkillNode CreateNode(JObject json) =>
        Nodes.TryGetValue((string?)json["class"] ?? "", out var create)
            ? create(json)
            : throw new JsonSerializationException("Unknown node " + json["class"]);

    private static SkillNode ReadNode(JObject json, string key) =>
        json[key] is JObject node ? CreateNode(node) : throw new JsonSerializationException("A node has no " + key);

    private static int Read(JObject json, string key) =>
        (int?)json[key] ?? throw new JsonSerializationException("A node has no " + key);
}
