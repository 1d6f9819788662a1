/*
 * Fights a won battle again through the restart request and checks what the next run takes over
 * from the last. FightAgain reports the battle it is given as won and returns the battle of the
 * new run, which is what the next call must be given. The tests follow boost items, hero levels
 * and first-clear rewards through this chain.
 */
using Quillfen.Game.Data;

namespace Quillfen.Tests;

/// <summary>A won battle that is fought once more, as another run of its quest.</summary>
public class NextRunTests : ServerTest
{
    private const int Practice = 201003;

    [Fact]
    public async Task TheNextRunBeginsWithoutTheBoostItemsOfTheLast()
    {
        const int Boost = 300;
        var player = await CreatePlayer();
        await Prepare(player, records => records.Items.Put(Boost, new HeldItem { ItemId = Boost, Value = 8 }));
        var step = (JObject)(await player.Post("/api/quest/start", new { questId = Practice }))["event"]!;
        var team = player.ChooseTeam(step);
        // Two of the eight items are used for the first run only. Two more runs follow, so 6 must
        // be left; paying for each run would leave 2.
        team["boostItems"] = new JArray(new JObject { ["itemId"] = Boost, ["useValue"] = 2 });
        var battle = (JObject)(await player.Post("/api/quest/event/progress", new { questId = Practice, team }))["event"]!;
        for (var run = 0; run < 2; run++)
        {
            battle = await FightAgain(player, Practice, battle);
        }

        Assert.Equal(6, player.CountItem(Boost));
        Json.Same(0, battle["team"]!["member"]![0]!["boostItemEffect"]!["attackUp"]);
    }

    [Fact]
    public async Task TheNextRunIsFoughtAtTheLevelReachedMeanwhileAsFarAsTheQuestsLimitAllows()
    {
        const int UpToLevel20 = 220002;
        var player = await CreatePlayer();
        var step = (JObject)(await player.Post("/api/quest/start", new { questId = UpToLevel20 }))["event"]!;
        var battle = (JObject)(await player.Report(UpToLevel20, step))["event"]!;
        // Level 12 lies below the quest's limit and is fought as it is, while 30 is cut to 20.
        foreach (var (reached, fought) in new[] { (12, 12), (30, 20) })
        {
            // Changes the stored records between two runs: the running battle is marked as one
            // that may be restarted, and all heroes get the level reached meanwhile.
            await Prepare(player, records =>
            {
                ((BattleQuestEvent)records.Quest.Value.Event!).CanRestart = true;
                foreach (var hero in records.Heroes.All)
                {
                    hero.Level = reached;
                }
            });
            battle = await FightAgain(player, UpToLevel20, battle);
            Assert.All(battle["team"]!["member"]!, hero => Json.Same(fought, hero["level"]));
        }
    }

    /// <summary>Also to whoever has won, fights the battle once more and gives that up.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhatTheFirstClearBroughtIsToldWhenThePlayerLeaves(bool givesUpTheNextRun)
    {
        var player = await CreatePlayer();
        Assert.NotEmpty(await PlayAndLeave());
        // The second round clears a quest that is already cleared, so no first rewards may be told
        // again.
        Assert.Empty(await PlayAndLeave());

        async Task<JToken> PlayAndLeave()
        {
            var step = (JObject)(await player.Post("/api/quest/start", new { questId = Practice }))["event"]!;
            var battle = (JObject)(await player.Report(Practice, step))["event"]!;
            // One way out reports the win and ends the quest. The other reports the win by
            // restarting and then retires from the new run, so the first rewards must outlast the
            // restart.
            if (!givesUpTheNextRun)
            {
                await player.Report(Practice, battle);
                return (await player.Post("/api/quest/end", new { questId = Practice }))["firstRewards"]!;
            }

            await FightAgain(player, Practice, battle);
            return (await player.Post("/api/quest/retire", new { questId = Practice }))["firstRewards"]!;
        }
    }

    /// <summary>
    /// The request carries the result of the old battle and answers with the new one; ReportBattle
    /// copies startAt from the battle given, so an outdated one would report the wrong start.
    /// </summary>
    private static async Task<JObject> FightAgain(Caller player, int questId, JObject battle) =>
        (JObject)(await player.Post("/api/quest/battle/restart", new { questId, battleResult = player.ReportBattle(battle) }))["event"]!;
}
