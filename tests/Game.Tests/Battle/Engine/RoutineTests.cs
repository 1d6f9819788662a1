/*
 * Checks the node trees by which enemies choose their skills, both alone and within whole battles.
 * GetSkill() tells the skill for the present action, GetNextSkillIndex() the one for the next, and
 * only Advance() moves the routine on. Asking must therefore change nothing, not even which random
 * coin comes next. The trees are written as short templates whose capital words are replaced by
 * nodes before parsing.
 */
using System.Text.RegularExpressions;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

public class RoutineTests : BattleTest
{
    /// <summary>
    /// Each digit is a skill index, one per turn; the second string is what is announced for the
    /// turn after. With ActionTimeConditionNode and value 2 the YES branch comes at every third
    /// action, so 001001 is announced as 010010, one place earlier. In the TurnTrigger row both
    /// strings change at turn 4, because the trigger is asked about the present turn even when the
    /// next skill is wanted.
    /// </summary>
    [Theory]
    [InlineData("{class: 'ActionTimeConditionNode', value: 2, YES, NO}", "001001", "010010")]
    [InlineData("{class: 'ActionTimeConditionNode', value: 0, YES, NO}", "111111", "111111")]
    [InlineData("{class: 'TurnNode', value: 1, turn: 2, YES, NO}", "101010", "010101")]
    [InlineData("{class: 'TurnNode', value: 5, turn: 0, YES, NO}", "000010", "000100")]
    [InlineData("{class: 'ViewConditionNode', value: 2, YES, NO}", "000000", "000000")]
    [InlineData("{class: 'RandomNode', value: 0, YES, NO}", "101100", "011001")]
    [InlineData("{class: 'TriggerNode', value: 0, trigger: '[]', YES, NO}", "111111", "111111")]
    [InlineData("{class: 'TriggerNode', value: 0, trigger: '[{class: \"TurnTrigger\", value: 4}]', YES, NO}", "000111", "000111")]
    public void ARoutineDoesWhatItAnnouncesHoweverOftenItIsAsked(string node, string now, string next)
    {
        // The coins of the actions from the second on.
        BattleChance.Source = new Rolls(1, 0, 0, 1, 1, 0, 0);
        // In the RandomNode row a coin of 0 leads to YES and 1 to NO, so the coins 1, 0, 0, 1, 1,
        // 0 give 0, 1, 1, 0, 0, 1 for the second to the seventh action.
        var json = node.Replace("YES", "trueNode: {class: 'ActionNode', value: 1}")
            .Replace("NO", "falseNode: {class: 'ActionNode', value: 0}");
        var routine = SkillNodeRoutine.Create(DataJson.ReadObject($"{{class: 'StartNode', node: {json}}}"));
        var enemy = Enemy(skills: [Skill(Target.Enemy), Skill(Target.Enemy)]);
        var (done, announced) = ("", "");
        Battle.BattleOrderModel.DecideOrder();

        for (var turn = 1; turn <= 6; turn++)
        {
            Battle.NowTurn.Value = turn;
            // Repeated questions would shift the later digits if asking used up a coin or counted
            // as an action.
            for (var question = 0; question < 3; question++)
            {
                routine.GetNextSkillIndex(enemy);
            }

            announced += routine.GetNextSkillIndex(enemy);
            done += enemy.Skill.Skills.IndexOf(routine.GetSkill(enemy));
            // Has to come after both questions, since it makes the announced action the present
            // one.
            routine.Advance(enemy);
        }

        Assert.Equal((now, next), (done, announced));
    }

    [Theory]
    [InlineData("{class: 'ActionTimeConditionNode', value: 2, trueNode: B, falseNode: A}")]
    [InlineData("{class: 'RandomNode', value: 0, trueNode: B, falseNode: A}")]
    [InlineData("{class: 'TurnNode', value: 1, turn: 3, trueNode: B, falseNode: A}")]
    [InlineData("{class: 'TurnNode', value: 1, turn: 3, trueNode: C, falseNode: EVERY2}")]
    [InlineData("{class: 'ActionTimeConditionNode', value: 2, trueNode: C, falseNode: EVERY2}")]
    public void TheNextTurnsSkillIsAnnouncedBeforeAndAfterTheAction(string node)
    {
        // EVERY2 goes first because its replacement contains A and B, which the next step turns
        // into nodes. The word boundaries keep that step away from letters inside class names. C
        // becomes value 2, from 'C' - 'A'.
        var json = node.Replace("EVERY2", "{class: 'ActionTimeConditionNode', value: 1, trueNode: B, falseNode: A}");
        json = Regex.Replace(json, @"\b[ABC]\b", leaf => $"{{class: 'ActionNode', value: {leaf.Value[0] - 'A'}}}");
        // The enemy has 12 HP and loses 1 each turn to the hero with speed 200, who acts before
        // him. He falls in turn 12 before his action, which leaves 11 skills used. The hero with
        // speed 50 acts after him, so announcements are also seen after his action.
        var record = Record(12, 0, 100, 0, Element.None, [Skill(Target.Enemy), Skill(Target.Enemy), Skill(Target.Enemy)]);
        record.Routine = DataJson.ReadObject($"{{class: 'StartNode', node: {json}}}");
        var heroes = new[] { Record(1, 1, 200, 0, Element.None, []), Record(1, 0, 50, 0, Element.None, []) };
        // Sets, because the same announcement arrives several times a turn. Equal ones merge,
        // while a contradicting one stays as an extra entry and fails the comparison.
        var (announced, used) = (new HashSet<(int Turn, int Skill)>(), new HashSet<(int Turn, int Skill)>());
        var shownMeanwhile = new HashSet<(int Turn, int Skill)>();
        using var strips = Messenger.Subscribe<TargetMessage>(_ => announced.Add(
            (Battle.NowTurn.Value + 1, Battle.EnemyList[0].Skill.GetRoutineNextTurnSkillIndex(Battle.EnemyList[0]))));
        using var uses = Messenger.Subscribe<ActiveSkillExecMessage>(message =>
        {
            if (message.Invoker.IsEnemy)
            {
                used.Add((Battle.NowTurn.Value, Battle.NowExecutingActiveSkill!.SkillIndex));
                shownMeanwhile.Add((Battle.NowTurn.Value, message.Invoker.Skill.GetThisTurnSkillIndex(message.Invoker)));
            }
        });

        new BattleDriver(new() { Team = new() { Member = [.. heroes] }, Enemies = [record] }, 1).Run();

        Assert.Equal(11, used.Count);
        Assert.Equal(used, shownMeanwhile);
        // Turn 1 has no turn before it to announce it, and the skill announced for turn 12 is
        // never used, so both ends are cut off.
        Assert.Equal(used.Where(use => use.Turn > 1), announced.Where(one => one.Turn <= 11));
    }

    /// <summary>
    /// The rows are a root that is no StartNode, an unknown class, a value that is no number, and a
    /// condition without branches. Each gives the first skill and a logged error instead of an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("{class: 'ActionNode', value: 1}")]
    [InlineData("{class: 'StartNode', node: {class: 'Unknown'}}")]
    [InlineData("{class: 'StartNode', node: {class: 'ActionNode', value: 'first'}}")]
    [InlineData("{class: 'StartNode', node: {class: 'ViewConditionNode', value: 1}}")]
    public void AnUnreadableRoutineUsesTheFirstSkill(string json)
    {
        var enemy = Enemy();
        var routine = SkillNodeRoutine.Create(DataJson.ReadObject(json));

        Assert.Same(enemy.Skill.Skills[0], routine.GetSkill(enemy));
        ExpectError("An enemy's routine cannot be read");
    }

    [Fact]
    public void ASavedRoutineIsTheSameOne()
    {
        const string Root = """{"class":"StartNode","node":{"class":"ActionNode","value":2}}""";

        // Write() puts the node tree under "nodes". It is compared as JSON, so spacing does not
        // matter.
        var saved = DataJson.ReadObject(SkillNodeRoutine.Create(DataJson.ReadObject(Root)).Write());

        Assert.True(JToken.DeepEquals(DataJson.ReadObject(Root), saved["nodes"]), saved.ToString());
    }
}
