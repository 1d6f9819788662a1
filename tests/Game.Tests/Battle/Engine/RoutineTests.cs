using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

public class RoutineTests : BattleTest
{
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
        var json = node.Replace("YES", "trueNode: {class: 'ActionNode', value: 1}")
            .Replace("NO", "falseNode: {class: 'ActionNode', value: 0}");
        var routine = SkillNodeRoutine.Create(DataJson.ReadObject($"{{class: 'StartNode', node: {json}}}"));
        var enemy = Enemy(skills: [Skill(Target.Enemy), Skill(Target.Enemy)]);
        var (done, announced) = ("", "");

        for (var turn = 1; turn <= 6; turn++)
        {
            Battle.NowTurn.Value = turn;
            for (var question = 0; question < 3; question++)
            {
                routine.GetNextSkillIndex(enemy);
            }

            announced += routine.GetNextSkillIndex(enemy);
            done += enemy.Skill.Skills.IndexOf(routine.GetSkill(enemy));
            routine.Advance(enemy);
        }

        Assert.Equal((now, next), (done, announced));
    }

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

        var saved = DataJson.ReadObject(SkillNodeRoutine.Create(DataJson.ReadObject(Root)).Write());

        Assert.True(JToken.DeepEquals(DataJson.ReadObject(Root), saved["nodes"]), saved.ToString());
    }
}
