using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests.Data;

public class QuestEventTests : PlayTest
{
    private readonly List<SceneMessage> _scenes = [];

    public QuestEventTests() => Messenger.Receive<SceneMessage>().Subscribe(_scenes.Add);

    [Theory]
    [InlineData("{eventType: 1}", typeof(TeamEditQuestEvent))]
    [InlineData("{eventType: '2'}", typeof(AdvQuestEvent))]
    [InlineData("{eventType: 3}", typeof(BattleQuestEvent))]
    [InlineData("{eventType: 4}", typeof(GeneralQuestEvent))]
    [InlineData("{eventType: 5}", typeof(ContinuousBattleQuestEvent))]
    [InlineData("{eventType: 0}", null)]
    [InlineData("{eventType: 6}", null)]
    [InlineData("{eventType: 'soon'}", null)]
    [InlineData("{eventId: 3}", null)]
    [InlineData("{}", null)]
    public void The_event_type_names_the_class(string json, Type? type) =>
        Assert.Equal(type, QuestEvent.CreateEvent(DataJson.ReadObject(json))?.GetType());

    [Fact]
    public void A_series_starts_its_next_battle_or_says_that_it_is_over()
    {
        var controller = new QuestSceneController();
        Create("{eventType: 5, battleEvent: {eventId: 9}}").StartEvent(controller);
        Assert.Equal("Main_QuestBattle", _scenes[0].SceneName);
        Assert.Equal(9, Assert.IsType<BattleQuestEvent>(_scenes[0].QuestEvent).EventId);

        Assert.Throws<InvalidOperationException>(() => Create("{eventType: 5}").StartEvent(controller));
    }

    [Fact]
    public void A_general_event_is_the_argument_of_its_scene()
    {
        Create("{eventType: 4, eventId: 2, openPrefab: 'Screen', prefabArgument: {deep: [1]}}").StartEvent(new());

        Assert.Null(_scenes[0].QuestEvent);
        Assert.Equal("""{"eventType":4,"eventId":2,"openPrefab":"Screen","prefabArgument":{"deep":[1]}}""",
            _scenes[0].SceneArgument!.ToString(Formatting.None));
    }

    [Fact]
    public void A_team_that_needs_no_choice_is_reported_at_once()
    {
        UserTeam.GetActiveTeam().SetCard(1, Hero(11), Sidekick(560), null, 7, false);
        QuestSceneEndMessage? end = null;
        Messenger.Receive<QuestSceneEndMessage>().Subscribe(message => end = message);

        Create("""
            {
              eventType: 1, skipUserControl: true,
              constraints: [
                {class: 'NoCardSet'}, {class: 'UserCardLevelFixed', fixedLevel: 60, isFix: true}, {class: 'Unheard'}
              ]
            }
            """).StartEvent(new());

        Assert.Empty(_scenes);
        var result = DataJson.ReadObject(DataJson.Write(end!.EventResult!));
        Assert.Equal((1, 5), ((int)result["teamType"]!, (int)result["supportPosition"]!));
        Assert.Equal("[]", result["boostItems"]!.ToString(Formatting.None));
        var filled = result["positions"]!["2"]!;
        Assert.Equal((11, 7, false, 60),
            ((int)filled["hero"]!["cardId"]!, (int)filled["hero"]!["useFanValue"]!,
                (bool)filled["hero"]!["useSealSkillEffect"]!, (int)filled["hero"]!["fixedLevel"]!));
        Assert.Equal(["3", "560", "0", "-1", "True", "", "0"],
            filled["sidekick"]!.Values().Select(value => value.ToString()));
        Assert.Equal(JTokenType.Null, result["positions"]!["1"]!["hero"]!.Type);
    }

    [Fact]
    public void The_players_own_team_is_reported_by_its_id_with_the_borrowed_hero()
    {
        var team = UserTeam.GetActiveTeam();
        var support = DataJson.Read<SupportHeroCard>("""
            {heroCardId: 40, playerId: 77, supportGroupId: 2, supportPositionId: 3, supportType: 1}
            """);
        team.SetCard(5, support, null, null, -1, true);
        var state = new TeamEditStateModel
        {
            QuestEvent = (TeamEditQuestEvent)Create("{eventType: 1, supportLevelLimit: 50, isFixSupportLevel: true}"),
        };

        var result = DataJson.ReadObject(DataJson.Write(new TeamEditEventResult(team, state)));

        Assert.Equal(JTokenType.Null, result["positions"]!.Type);
        Assert.Equal([77, 2, 3, 1, 40, 50], new[]
        {
            "supportPlayerId", "supportGroupId", "supportPositionId",
            "supportType", "supportCardId", "supportLevelLimit",
        }.Select(key => (int)result[key]!));
    }

    [Fact]
    public void The_first_team_is_the_quests_then_the_one_before_if_wanted_then_the_active_one()
    {
        UserProfile.UseTemporaryBeforeTeam = null;
        var free = (TeamEditQuestEvent)Create("{eventType: 1, constraints: [], temporaryQuestTeam: {teamId: 3}}");
        Assert.Same(UserTeam.GetActiveTeam(), free.GetInitialTeam());

        UserProfile.UseTemporaryBeforeTeam = true;
        Assert.Equal(1000, free.GetInitialTeam().TeamId);

        var ruled = (TeamEditQuestEvent)Create(
            "{eventType: 1, constraints: [{class: 'SupportCardSet'}], temporaryQuestTeam: {teamId: 3}}");
        Assert.IsType<SystemTeam>(ruled.GetInitialTeam());
    }

    [Fact]
    public void A_battle_result_lists_each_combatant_once_by_battle_id()
    {
        var holder = new BattleDataHolder
        {
            BattleQuestEvent = (BattleQuestEvent)Create("{eventType: 3, startAt: 'stamp'}"),
        };
        var second = Combatant(battleId: 2, positionId: 1);
        holder.AddCharacter(second);
        holder.AddCharacter(Combatant(battleId: 1, positionId: 4));
        holder.SubTeamList.Enqueue(second);

        var result = DataJson.ReadObject(DataJson.Write(new BattleEventResult(true, holder)));

        Assert.Equal("""[{"nowHp":10,"maxHp":20,"positionId":4},{"nowHp":10,"maxHp":20,"positionId":1}]""",
            result["teams"]!.ToString(Formatting.None));
        Assert.Equal("stamp", (string?)result["startAt"]);
        Assert.Equal(15, result["statistics"]!.Count());
    }

    [Fact]
    public void The_battle_token_is_that_of_the_server()
    {
        var statistics = DataJson.Read<BattleStatistics>("""
            {
              maxOneCharacterAttackDamage: 1, maxOneCharacterDefencedDamage: 2, maxAttackDamage: 3,
              maxDefencedDamage: 4, totalAttackDamage: 5, totalDefenceDamage: 6, clearTurn: 7, maxGetView: 8,
              maxStoreView: 9, totalStoreView: 10, totalUseView: 11, totalEnemyUseView: 12, maxComboCount: 13
            }
            """);
        Assert.Equal("513334a36626f5f43f4d4270f10fc45d", statistics.HashCode());
    }

    private static IQuestEvent Create(string json) => QuestEvent.CreateEvent(DataJson.ReadObject(json))!;

    private static BattleCharacter Combatant(int battleId, int positionId) => new(
        new UserBattleHero { Parameter = new CardParameter { HP = 20 } }, battleId, 10, positionId, false, false, false, null, false);
}
