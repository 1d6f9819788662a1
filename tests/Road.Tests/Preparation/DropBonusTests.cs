/*
 * Starts a battle in three chapters of one event and checks that the medal bonus adds up the shown
 * heroes, the sidekick and the borrowed hero.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The harbour event gives 30 % more medals for the heroes 105 and 108, 50 % for 107, and 20 % for the sidekick 205.</summary>
public sealed class DropBonusTests : PreparationTest
{
    private const int HarbourQuest = 301002, HarbourEve = 305001, HarbourEncore = 306001, Medal = 401;

    [Theory]
    [InlineData(HarbourQuest)]
    [InlineData(HarbourEve)]
    [InlineData(HarbourEncore)]
    public void SidekicksAndTheBorrowedHeroEarnTheirBonusesInEveryChapterOfTheEvent(int questId)
    {
        Prepare(questId);
        Borrow("雨男こと晴太");
        Press("NextButton");
        Assert.Equal([105, 108, 106, 107, 105], ShownHeroes);
        StartBattle();
        Driver.WaitUntil(() => BattleDataHolder.Instance.IsPrepared, "the battle's start");

        // The base of 100 plus 105, 108, the sidekick, 107 and the second 105 makes 260. Hero 106
        // adds nothing, and a hero who appears twice counts twice.
        Assert.Equal(100 + 30 + 30 + 20 + 50 + 30,
            BattleDataHolder.Instance.BattleQuestEvent!.Drops!.First(drop => drop.ObjectId == Medal).Bonus);
    }
}
