/*
 * Walks through the values of EndConditionType and checks that BattleRules.Describe leaves the
 * text empty exactly for those that IsUsual accepts.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

public class BattleRulesTests : BattleTest
{
    [Fact]
    public void EveryUnusualEndIsToldInWords()
    {
        Mount((TextBundle.JAPANESE, DataJson.Write(SampleGame.Data.Texts)));
        Run(() => TextBundle.Initialize(loadFromBuildIn: true));
        var (hero, boss) = (Hero(), Enemy(isBoss: true));
        foreach (var type in Enum.GetValues<EndConditionType>())
        {
            var position = type == EndConditionType.TeamCharacterKnockOutBattleJudge ? hero.PositionId : boss.PositionId;
            var end = new JObject { ["conditionType"] = (int)type, ["stockId"] = hero.StockId, ["position"] = position, ["turn"] = 3 };
            Battle.BattleQuestEvent = new BattleQuestEvent { EndCondition = [end] };

            // The type stands on both sides only so that a failed comparison names it; the flags
            // alone would read just true against false.
            Assert.Equal((type, type.IsUsual()), (type, BattleRules.Describe(Battle) == ""));
        }
    }
}
