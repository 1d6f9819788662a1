/*
 * Loads the sample game's tables into the master classes and checks that these can read and use
 * all of it. The tests cross-check the tables with the server's quest data: each quest must turn
 * into events, pay no more than its result shows, and hold effects that the battle code knows. The
 * constructor runs before each test, so each one starts from freshly deployed tables, but
 * SampleGame.Data behind them is shared and must not be changed.
 */
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Event.Roguelike;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The sample game's data as the game's own classes read it.</summary>
public class SampleTablesTests : GameTest
{
    public SampleTablesTests()
    {
        foreach (var (name, table) in SampleGame.Data.Tables)
        {
            MasterDataLoader.DeployMasterData(name, table.ToString());
        }
    }

    [Fact]
    public void EverySidekickTeachesADifferentSkillAtEachRelationCap() => Assert.All(SidekickMaster.GetAllValues(), sidekick =>
    {
        // A cap without a skill gives null, which is caught first. The first cap is skipped, as
        // nothing is asked of it.
        var taught = SidekickCardExpMaster.RankMaxLevels.Skip(1).Select(cap => sidekick.GetTaughtSkill(cap)?.Description).ToList();
        Assert.DoesNotContain(null, taught);
        Assert.Distinct(taught);
    });

    [Fact]
    public void EveryQuestCanBePlayed()
    {
        var quests = (JObject)SampleGame.Data.Server["quests"];
        // Compares the order as well as the ids.
        Assert.Equal(QuestMaster.GetAllValues().Select(quest => quest.QuestId), quests.Properties()
            .Select(quest => int.Parse(quest.Name)));
        // The clone matters: the guests are removed below, and without it they would vanish from
        // the data that the other tests share.
        foreach (var json in quests.Properties().SelectMany(quest => quest.Value["events"]!.DeepClone()).Cast<JObject>())
        {
            // Guests are written as recipes, from which the server makes the records.
            json.SelectTokens("$..['systemHeroCard','npcs']").ToList().ForEach(guest => guest.Parent!.Remove());
            var step = QuestEvent.CreateEvent(json);
            Assert.NotNull(step);
            if (step is BattleQuestEvent battle)
            {
                Assert.All(battle.Enemies!, enemy => Assert.True(enemy is { NowHp: > 0, SkillIds.Count: > 0 }));
            }
        }

        Assert.All(QuestMaster.GetAllValues(), quest =>
            Assert.True(quest.Chapter is not null && quest.Conditions is not null));
        // Has to come last, since it looks through what the steps above have logged.
        Assert.DoesNotContain(Logged, line => line.Contains("Unknown"));
    }

    /// <summary>
    /// A score attack and a quest with effects end on the heroes' experience alone; a solo and a floor of the tower on none.
    /// </summary>
    [Fact]
    public void NoQuestPaysWhatItsResultDoesNotTell()
    {
        const int TowerChapter = 501, Solo = 11, Tower = 16, CardExp = 6, RelationExp = 7;
        foreach (var quest in QuestMaster.GetAllValues())
        {
            var data = SampleGame.Data.Server["quests"][quest.QuestId.ToString()]!;
            // One such condition anywhere in the quest's data is enough.
            var tellsNothing = quest.ChapterId == TowerChapter
                || data.SelectTokens("$..conditionType").Any(type => (int)type is Solo or Tower);
            if (tellsNothing || quest.HasScoreAttackBattle || quest.QuestEffects.Count > 0)
            {
                // An empty list forbids rewards of every type, because All then fails on the first
                // one paid.
                int[] told = tellsNothing ? [] : [CardExp, RelationExp];
                var paid = data.SelectTokens("$..rewards[*].rewardType").Select(type => (int)type);
                Assert.True(paid.All(told.Contains) && quest.Drops.Count == 0 && (int)data["earnings"]!["playerExp"]! == 0, quest.Name);
                // Applies just to quests that tell nothing; a score attack may cost stamina, as it
                // still pays experience.
                Assert.True(!tellsNothing || quest.NeedStamina == 0, $"A second play of {quest.Name} costs stamina and brings nothing");
            }
        }
    }

    [Fact]
    public void EveryEffectAndConditionOfEverySkillIsUnderstood()
    {
        foreach (var skill in SkillMaster.GetAllValues())
        {
            // Passes in the entry ids that the effects ask for, so that conditional effects are
            // created too. An effect that the factory left out would make the count fall short.
            var entries = skill.Effects.Select(effect => effect.ConditionEntryId).ToList();
            Assert.Equal(skill.Effects.Count, SkillEffectBaseFactory.CreateSkillEffects(skill, null, entries).Count());
            Assert.All(skill.Effects, effect =>
                Assert.Equal(effect.TriggerJson?.Count() ?? 0, effect.Trigger?.Count ?? 0));
        }
    }

    [Fact]
    public void EverybodyGrowsFromTheFirstLevelToTheLast()
    {
        foreach (var card in CardMaster.GetAllValues())
        {
            // The last level follows from the rarity: a card of rarity 3 is checked from 1 to 30.
            // A missing level gives null, which fails the pattern just as a zero does.
            for (var level = 1; level <= card.Rarity * 10; level++)
            {
                Assert.True(card.GetParameterByLevel(level) is { HP: > 0, Attack: > 0 },
                    $"{card.Name} {card.Rarity}, level {level}");
            }
        }

        foreach (var card in SidekickMaster.GetAllValues())
        {
            // Sidekicks go to 100 whatever their rarity, and need HP but not attack.
            for (var level = 1; level <= 100; level++)
            {
                Assert.True(card.GetParameterByLevel(level) is { HP: > 0 }, $"{card.Name}, relation {level}");
            }
        }
    }

    [Fact]
    public void WhatCostsMoneyIsKnownToTheStore() =>
        Assert.All(PurchaseMaster.GetAllValues(), pack => Assert.Equal(pack.ProductId, (int)pack.GetProductEnum()));
}
