/*
 * Plays quests with rules of their own: chosen effects, guests with a bonus skill, several stages
 * in a row and doubled drops. Reach takes a new quest as far as its battle, by starting it,
 * choosing a team and reporting that step. Some tests read the battle as JSON, while others turn
 * it into a BattleQuestEvent and let BattleDriver fight it, to see what the skills do to the
 * heroes.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Data;

namespace Quillfen.Tests;

public class SpecialBattleTests : ServerTest
{
    private const int Practice = 201001, WithEffects = 204004, ThreeStages = 604001;
    private const int Rain = 21;
    private const string Next = "/api/quest/battle/next";

    [Fact]
    public async Task OnlyAQuestWithEffectsListsThem()
    {
        var player = await CreatePlayer();
        Assert.Empty((await Reach(player, Practice))["questEffects"]!);

        // Rain is passed on as the chosen effect. All six effects of the quest are listed, and the
        // one that was chosen is marked.
        var battle = await Reach(player, WithEffects, Rain);
        Assert.Equal(6, battle["questEffects"]!.Count());
        Assert.Equal([Rain], battle["questEffects"]!.Where(effect => (bool)effect["isSelected"]!).Select(effect => (int)effect["skillId"]!));
    }

    /// <summary>Beginners lose against this quest, so that everybody has been on the field.</summary>
    [Fact]
    public async Task AnEffectReachesTheWholeTeamAlsoWhoEntersLater()
    {
        // Reach isn't used here, because the team also needs a friend before it is reported.
        var player = await CreatePlayer();
        var step = (JObject)(await player.Post("/api/quest/start", new { questId = WithEffects }))["event"]!;
        var team = player.ChooseTeam(step);
        // The friend and the card come from the server's own offer for this quest, so the test
        // doesn't depend on certain players.
        var friend = step["supportPlayers"]!.First();
        (team["supportPlayerId"], team["supportPositionId"], team["supportCardId"]) = (friend["playerId"], 1,
            friend["supportHeroCards"]!["1"]!["heroCardId"]);
        team["questEffects"] = new JArray(Rain);
        var answer = await player.Post("/api/quest/event/progress", new { questId = WithEffects, team });

        // The fixed seed lets the battle run the same way each time.
        var end = new BattleDriver((BattleQuestEvent)QuestEvent.CreateEvent((JObject)answer["event"]!)!, seed: 1).Run();

        // A check of all heroes would also pass for an empty or shorter list, so the number comes
        // first.
        Assert.Equal(5, end.TeamList.Length);
        Assert.All(end.TeamList, hero => Assert.True(hero.Data.NowOwnEffectReact.Has<ChangeBaseView>(), hero.Data.Name));
    }

    [Fact]
    public async Task TheGuestOfAScoreAttackGetsItsSkill()
    {
        const int FavoursTheFirstHero = 601001, GuestStar = 25;
        Assert.Contains(GuestStar, await FindSkills(FavoursTheFirstHero));
        // The other quest is the counterpart: it shows that the skill comes from the quest and
        // isn't one the hero has anyway.
        Assert.DoesNotContain(GuestStar, await FindSkills(603001));

        // Each call makes a player of its own, so neither quest sees what the other left behind.
        // The first member of the team is the one looked at.
        async Task<IEnumerable<int>> FindSkills(int questId) =>
            (await Reach(await CreatePlayer(), questId))["team"]!["member"]![0]!["passiveSkillIds"]!.Values<int>();
    }

    /// <summary>The harbour's contest favours both Toto and Minagi.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2051, 2)]
    public async Task EachGuestOfAPairBringsTheSkill(int sidekick, int times)
    {
        const int harbourContest = 304001, toto = 1074;
        var player = await CreatePlayer();
        // The hero and the sidekick are given to the player in both cases, and only the place in
        // the team differs. With the sidekick 0 the hero stands alone and brings the skill once,
        // with 2051 it comes twice.
        await Prepare(player, data =>
        {
            data.Heroes.Put(toto, new UserHeroCard { CardId = toto, Level = 1, VisualType = VisualType.Stand });
            data.Sidekicks.Put(2051, new UserSidekickCard { CardId = 2051 });
            var team = data.Teams.Find(1)!;
            (team.Positions[0].HeroCardId, team.Positions[0].SidekickCardId) = (toto, sidekick);
        });

        var battle = (BattleQuestEvent)QuestEvent.CreateEvent(await Reach(player, harbourContest))!;
        var hero = new BattleDriver(battle, seed: 1) { LastTurn = 1 }.Run().TeamList[0];

        Assert.Equal(times, hero.Data.NowOwnEffectReact.Snapshot.Count(effect => effect.HasClass<MultipleAttack>()));
    }

    [Fact]
    public async Task AStageThatIsReportedTwiceCountsOnce()
    {
        var player = await CreatePlayer();
        var battle = await Reach(player, ThreeStages);
        // Builds the body anew for each call, always from the battle of the first stage, whichever
        // stage is reported.
        object Report(int stage) => new { questId = ThreeStages, nowBattleNo = stage, battleResult = player.ReportBattle(battle) };

        // Stage 0 is still to be fought, so a report of stage 1 is out of turn.
        await player.Refused(Next, Report(1));
        for (var stage = 0; stage < 3; stage++)
        {
            // Every accepted stage adds one score, so stage 0 gives 1 and stage 2 gives 3. A next
            // battle comes with the first two stages and is missing after the third.
            var answer = (await player.Post(Next, Report(stage)))["event"]!;
            Assert.Equal(stage + 1, answer["continuousBattleInformation"]!["battleScores"]!.Count());
            Assert.Equal(stage < 2, answer["battleEvent"] is JObject);
            // The same report again must get the same answer, letter for letter. A stage counted
            // twice would show as one more score.
            Assert.Equal(answer.ToString(), (await player.Post(Next, Report(stage)))["event"]!.ToString());
        }

        await player.Refused(Next, Report(3));
    }

    [Fact]
    public async Task ARewardCampaignDoublesTheDropsOfItsQuestAlone()
    {
        const int Tea = 30, Ticket = 38, Premiere = 101006;
        var player = await CreatePlayer();
        // The quest Premiere is written as cleared long ago instead of being played.
        await Prepare(player, records => records.QuestLogs.Put(
            Premiere, new UserQuestLog { QuestId = Premiere, FirstClearAt = "2024-01-01T12:00:00+09:00" }));
        await player.Play(206001);

        Assert.Equal(1, await CountDropped(206002, Ticket));
        Assert.Equal(40, await CountDropped(206003, Tea));

        // The drops are read from the last step of the quest. Single fails if the item is missing
        // or listed twice, so a doubled drop has to be one entry with a higher value.
        async Task<int> CountDropped(int questId, int itemId) =>
            (int)(await player.Play(questId))[^1]["drops"]!.Single(drop => (int)drop["objectId"]! == itemId)["objectValue"]!;
    }

    /// <summary>
    /// Goes through two requests: the start gives the step in which a team is chosen, and reporting
    /// that step with the team gives the battle. Without effects an empty list is sent.
    /// </summary>
    private static async Task<JObject> Reach(Caller player, int questId, params int[] effects)
    {
        var team = player.ChooseTeam((JObject)(await player.Post("/api/quest/start", new { questId }))["event"]!);
        team["questEffects"] = new JArray(effects);
        return (JObject)(await player.Post("/api/quest/event/progress", new { questId, team }))["event"]!;
    }
}
