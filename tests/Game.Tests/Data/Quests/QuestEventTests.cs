/*
 * Follows a quest event from its JSON to the scene it opens and to the result it reports.
 * QuestEvent.CreateEvent picks the class from eventType, and StartEvent then sends a SceneMessage,
 * or a QuestSceneEndMessage when the player has nothing to do. Results are written to JSON and
 * read back, so the tests see the names and values that are really sent. The last tests build
 * battle data directly and check the result and the token made from it.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests.Data;

public class QuestEventTests : PlayTest
{
    private readonly List<SceneMessage> _scenes = [];

    /// <summary>
    /// The subscription has to exist before an event starts, because the messages are sent during
    /// StartEvent.
    /// </summary>
    public QuestEventTests() => Messenger.Receive<SceneMessage>().Subscribe(_scenes.Add);

    /// <summary>
    /// A number written as text is accepted. An unknown, unreadable or missing type gives null
    /// instead of an exception.
    /// </summary>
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
    public void TheEventTypeNamesTheClass(string json, Type? type) =>
        Assert.Equal(type, QuestEvent.CreateEvent(DataJson.ReadObject(json))?.GetType());

    [Fact]
    public void ASeriesStartsItsNextBattleOrSaysThatItIsOver()
    {
        var controller = new QuestSceneController();
        // The inner battleEvent names no eventType; it is read as a BattleQuestEvent because of
        // its place.
        Create("{eventType: 5, battleEvent: {eventId: 9}}").StartEvent(controller);
        Assert.Equal("Main_QuestBattle", _scenes[0].SceneName);
        Assert.Equal(9, Assert.IsType<BattleQuestEvent>(_scenes[0].QuestEvent).EventId);

        // Without a next battle the series has nothing to start and says so with an exception.
        Assert.Throws<InvalidOperationException>(() => Create("{eventType: 5}").StartEvent(controller));
    }

    [Fact]
    public void AGeneralEventIsTheArgumentOfItsScene()
    {
        Create("{eventType: 4, eventId: 2, openPrefab: 'Screen', prefabArgument: {deep: [1]}}").StartEvent(new());

        Assert.Null(_scenes[0].QuestEvent);
        // The event goes along whole, with its nested argument unchanged and its keys in their
        // order.
        Assert.Equal("""{"eventType":4,"eventId":2,"openPrefab":"Screen","prefabArgument":{"deep":[1]}}""",
            _scenes[0].SceneArgument!.ToString(Formatting.None));
    }

    [Fact]
    public void ATeamThatNeedsNoChoiceIsReportedAtOnce()
    {
        // The 7 is the fan value to use, against the 400 the player has, and false turns the seal
        // skill off. Both must show up in the result below.
        UserTeam.GetActiveTeam().SetCard(1, Hero(11), Sidekick(560), null, 7, false);
        QuestSceneEndMessage? end = null;
        Messenger.Receive<QuestSceneEndMessage>().Subscribe(message => end = message);

        // skipUserControl sends the result without opening the team scene. The unknown constraint
        // class must not stop the others from being applied.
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
        // The cards set at position 1 appear under key "2", and key "1" is empty. The constraint
        // puts fixedLevel at 60 though the hero is at level 40.
        var filled = result["positions"]!["2"]!;
        Assert.Equal((11, 7, false, 60),
            ((int)filled["hero"]!["cardId"]!, (int)filled["hero"]!["useFanValue"]!,
                (bool)filled["hero"]!["useSealSkillEffect"]!, (int)filled["hero"]!["fixedLevel"]!));
        // These are the sidekick's values in the order they are written, so reordering its
        // properties fails here.
        Assert.Equal(["3", "560", "0", "-1", "True", "", "0"],
            filled["sidekick"]!.Values().Select(value => value.ToString()));
        Assert.Equal(JTokenType.Null, result["positions"]!["1"]!["hero"]!.Type);
    }

    [Fact]
    public void ThePlayersOwnTeamIsReportedByItsIdWithTheBorrowedHero()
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

        // Without constraints the positions are null. The support fields come from the borrowed
        // card, except the limit of 50, which the event sets.
        Assert.Equal(JTokenType.Null, result["positions"]!.Type);
        Assert.Equal([77, 2, 3, 1, 40, 50], new[]
        {
            "supportPlayerId", "supportGroupId", "supportPositionId",
            "supportType", "supportCardId", "supportLevelLimit",
        }.Select(key => (int)result[key]!));
    }

    [Fact]
    public void TheFirstTeamIsTheQuestsThenTheOneBeforeIfWantedThenTheActiveOne()
    {
        // This setting is static and may hold a value from another test, so it is set before the
        // first question.
        UserProfile.UseTemporaryBeforeTeam = null;
        var free = (TeamEditQuestEvent)Create("{eventType: 1, constraints: [], temporaryQuestTeam: {teamId: 3}}");
        // With an empty constraint list the quest's own temporary team is ignored.
        Assert.Same(UserTeam.GetActiveTeam(), free.GetInitialTeam());

        UserProfile.UseTemporaryBeforeTeam = true;
        Assert.Equal(1000, free.GetInitialTeam().TeamId);

        var ruled = (TeamEditQuestEvent)Create(
            "{eventType: 1, constraints: [{class: 'SupportCardSet'}], temporaryQuestTeam: {teamId: 3}}");
        // A constraint brings in the quest's team, and it wins even though the setting is still
        // true.
        Assert.IsType<SystemTeam>(ruled.GetInitialTeam());
    }

    [Fact]
    public void ABattleResultListsEachCombatantOnceByBattleId()
    {
        var holder = new BattleDataHolder
        {
            BattleQuestEvent = (BattleQuestEvent)Create("{eventType: 3, startAt: 'stamp'}"),
        };
        // The same object goes into the character list and the sub team queue, so a result that
        // joins the two would name it twice.
        var second = Combatant(battleId: 2, positionId: 1);
        holder.AddCharacter(second);
        holder.AddCharacter(Combatant(battleId: 1, positionId: 4));
        holder.SubTeamList.Enqueue(second);

        var result = DataJson.ReadObject(DataJson.Write(new BattleEventResult(true, holder)));

        // The combatant with battleId 1 comes first although it was added second. The positionId
        // has no say in the order.
        Assert.Equal("""[{"nowHp":10,"maxHp":20,"positionId":4},{"nowHp":10,"maxHp":20,"positionId":1}]""",
            result["teams"]!.ToString(Formatting.None));
        // The start time is handed back as the text that came in, without being parsed.
        Assert.Equal("stamp", (string?)result["startAt"]);
        Assert.Equal(15, result["statistics"]!.Count());
    }

    [Fact]
    public void TheBattleTokenIsThatOfTheServer()
    {
        // Each field has a different number, so mixing up two that enter the token would change
        // it.
        var statistics = DataJson.Read<BattleStatistics>("""
            {
              maxOneCharacterAttackDamage: 1, maxOneCharacterDefencedDamage: 2, maxAttackDamage: 3,
              maxDefencedDamage: 4, totalAttackDamage: 5, totalDefenceDamage: 6, clearTurn: 7, maxGetView: 8,
              maxStoreView: 9, totalStoreView: 10, totalUseView: 11, totalEnemyUseView: 12, maxComboCount: 13
            }
            """);
        Assert.Equal("513334a36626f5f43f4d4270f10fc45d", statistics.HashCode());
    }

    /// <summary>
    /// The result is not checked for null, so pass an eventType from 1 to 5.
    /// </summary>
    private static IQuestEvent Create(string json) => QuestEvent.CreateEvent(DataJson.ReadObject(json))!;

    /// <summary>
    /// The third argument is the present HP, 10, while the maximum of 20 comes from the card
    /// parameter.
    /// </summary>
    private static BattleCharacter Combatant(int battleId, int positionId) => new(
        new UserBattleHero { Parameter = new CardParameter { HP = 20 } }, battleId, 10, positionId, false, false, false, null, false);
}
