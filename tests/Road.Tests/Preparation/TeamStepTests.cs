/*
 * Plays the step between choosing a quest and its battle: borrowing a hero, arranging the team and
 * pressing the battle button. Most checks compare three views of one team, namely the heroes on
 * screen, the team in the progress request and the members that the battle holds afterwards.
 * StartBattle returns once the battle scene has replaced the team scene, so a test that ends with
 * it still checks that the team was accepted. The battle's own data comes later, which is why
 * tests wait for IsPrepared before they read it. Refused or dropped answers are queued on the
 * server before the tap that causes the request.
 */
using Quillfen.Desktop;
using Quillfen.Game.Battle;
using Quillfen.Game.Powerup;
using Quillfen.Game.Quest;
using Quillfen.Game.Questselect;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests;

public sealed class TeamStepTests : PreparationTest
{
    private const string SavedBattle = "datas/battleSaveData", Retire = "/api/quest/retire";

    [Theory]
    [InlineData(Friend, 900001, 102)]
    [InlineData(Npc, 0, 116)]
    public void TheBorrowedHeroFightsAndStaysInNoTeam(string lender, int playerId, int stock)
    {
        Prepare(WithNpcs);
        Borrow(lender);
        // Two steps forward lead to team 3, the number expected in the report below.
        Press("NextButton");
        Press("NextButton");
        var team = StartBattle();
        Assert.Equal((3, playerId, stock), ((int)team["teamId"]!, (int)team["supportPlayerId"]!, StockOf((int)team["supportCardId"]!)));
        // The borrowed card may exist in the report and in the battle, but in none of the player's
        // own teams.
        Assert.DoesNotContain(UserTeam.GetAllValues().SelectMany(own => own.GetTeamHero()), hero => hero is SupportHeroCard);
        Assert.All(UserTeam.GetAllValues(), own => Assert.Empty(own.FindPosition(own.SupportPosition)!.EquipSkillIds));

        Driver.WaitUntil(() => BattleDataHolder.Instance.IsPrepared, "the battle's start");
        // Member counts from 0, so index 4 is the fifth place, where the support stands.
        Assert.Equal(stock, StockOf(BattleDataHolder.Instance.BattleQuestEvent!.Team!.Member[4].CardId));
    }

    [Fact]
    public void NothingThatABorrowedHeroCarriesStaysInTheTeams()
    {
        Prepare(WithNpcs);
        Borrow(Friend);
        var team = Window.TeamIndexerModel.GetNowTeam();
        // Shows that the borrowed hero does bring skills; without this the last check could pass
        // for a hero that has none.
        Assert.NotEmpty(team.FindPosition(team.SupportPosition)!.EquipSkillIds);
        // Saves while the support still stands in the team, the moment when its skills could slip
        // into the record.
        Run(() => team.Save(TeamEditSaveTiming.TeamEdit));
        StartBattle();
        // Kept as tokens before the login, so that the teams held after it can be compared by
        // content and not by reference.
        var teams = UserTeam.GetAllValues().ConvertAll(DataJson.ToToken);
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        Assert.Equal(UserTeam.GetAllValues().ConvertAll(DataJson.ToToken), teams, JToken.DeepEquals);
        Assert.All(UserTeam.GetAllValues(), own => Assert.Empty(own.FindPosition(own.SupportPosition)!.EquipSkillIds));
    }

    /// <summary>While no answer arrives at all, the screen keeps the player's changes for the next try.</summary>
    [Theory]
    [InlineData(false, 101, 111)]
    [InlineData(true, 111, 101)]
    public void ATeamThatTheServerKeepsRefusingHoldsUpNoQuest(bool isAnswerLost, int first, int second)
    {
        // Drag swaps the first two heroes, 101 and 111, and its save is refused. The battle button
        // tries again and is refused again. If the answers to the sync arrive, the screen returns
        // to 101, 111; if they are lost, it keeps 111, 101.
        Prepare(WithNpcs);
        Borrow(Friend);
        Server.RefuseNext(SaveTeam);
        Drag(1, 2);
        GiveUpRequest();
        Server.RefuseNext(SaveTeam);
        if (isAnswerLost)
        {
            // Must be queued before the tap on the battle button, because the sync follows from
            // the refusal of that save.
            Server.DropNext("/api/status/sync", times: 11);
        }

        Tap("BattleButton");
        GiveUpRequest();
        if (isAnswerLost)
        {
            // The lost sync raises a second error window, which has to be answered too, and leaves
            // an error that the test must declare as expected.
            GiveUpRequest();
            ExpectError("WebRequest Error");
        }

        Assert.Equal([first, second], ShownHeroes.Take(2));

        // Nothing is refused any more, so this try must reach the battle with the order that was
        // on screen.
        StartBattle();
        Driver.WaitUntil(() => BattleDataHolder.Instance.IsPrepared, "the battle's start");
        Assert.Equal([first, second], BattleDataHolder.Instance.BattleQuestEvent!.Team!.Member.Take(2).Select(hero => hero.StockId));
    }

    /// <summary>A lost answer brings all records anew, and the quest sends the change before its battle.</summary>
    [Fact]
    public void AChangeThatWasGivenUpIsShownInTheQuestWhereItFights()
    {
        const int Quest = 104003;
        StartHome();
        Press("Team");
        FindWindow();
        Server.RefuseNext(SaveTeam);
        Drag(1, 2);
        GiveUpRequest();

        TapInTurn("Home", "クエスト", "MainQuestButton");
        // Loses the answer to the start request, while the swapped order is still unsaved.
        Server.DropNext("/api/quest/start");
        Driver.Tap("Button", Driver.FindAll<QuestBannerButton>().Single(row => row.QuestId == Quest).Object);
        SkipStory();
        Driver.WaitFor("AscendButton");
        Driver.Settle();
        Borrow(Friend);
        // Window was last set in the team menu, so it is looked up again for the quest's team
        // step.
        FindWindow();
        Assert.Equal([111, 101], ShownHeroes.Take(2));
        StartBattle();
        Driver.WaitUntil(() => BattleDataHolder.Instance.IsPrepared, "the battle's start");
        Assert.Equal([111, 101], BattleDataHolder.Instance.BattleQuestEvent!.Team!.Member.Take(2).Select(hero => hero.StockId));
    }

    /// <summary>The server takes only skills of the grade that a hero has now.</summary>
    [Fact]
    public void AChangeThatWasGivenUpKeepsUpWithWhatItsHeroesLearn()
    {
        const int Solo = 801101, RelationExp = 30;
        // Hero 101 begins with 55 points of relation to sidekick 201, and the 2000 pieces of item
        // 30 used below raise it while the refused change is still waiting.
        Start(changes: """{ "heroes": { "101": { "relations": { "201": 55 } } } }""");
        StartHome();
        Press("Team");
        FindWindow();
        Server.RefuseNext(SaveTeam);
        Drag(1, 2);
        GiveUpRequest();

        var exp = new Dictionary<UserItem, int> { [UserItem.Find(RelationExp)] = 2000 };
        Run(() => UpgradeAPIConnector.ExecuteCooperation(UserHeroCard.FindByStock(101)!, UserSidekickCard.FindByStock(201)!, exp));
        Prepare(Solo);
        // The check lies in StartBattle: it would time out if the waiting change were sent with
        // outdated skills and refused.
        StartBattle();
    }

    [Fact]
    public void TheSupportAloneCannotStart()
    {
        Prepare(WithNpcs);
        Borrow(Friend);
        // The same button is read before and after the team is broken up, so the change must reach
        // the one already on screen.
        var start = Driver.WaitFor("BattleButton").Get<Button>()!;
        Assert.True(start.Interactable);
        Assert.False(Driver.Sees("BoostItemButton") || Driver.Sees("QuestEffectButton"));
        Press("BreakupButton");
        Press("OKButton");
        // Breaking up removes the player's own heroes and leaves the borrowed one, which is not
        // enough to start.
        Assert.False(start.Interactable);
    }

    [Fact]
    public void ThePreviousTeamIsOfferedOnce()
    {
        Start();
        // Stores team 3 as the one last used for this quest, so that the team step has something
        // to offer.
        Run(() => UserTeam.Find(3)!.Save(TeamEditSaveTiming.StartQuest, WithNpcs));
        Prepare(WithNpcs);
        Borrow(Friend);
        Press("OKButton");
        // Hero 102 appears twice: the player's own in front and the borrowed one in the fifth
        // place.
        Assert.Equal([102, 101, 117, 113, 102], ShownHeroes);
        Press("BackButton");
        Borrow(Npc);
        // After going back and borrowing from someone else the offer must not return, though the
        // accepted team stays and only its support changes.
        Assert.False(Driver.Sees("IsSkipSetting"));
        Assert.Equal(116, ShownHeroes[4]);
        Assert.Equal((int)TeamType.TemporaryQuestTeam, (int)StartBattle()["teamType"]!);
    }

    /// <summary>
    /// An openPosition of 0 means that there is no place to fill, and a 0 in the cast is a place
    /// without a hero. In the second row the tester puts 105 into the empty second place, which
    /// gives 101, 105, 110.
    /// </summary>
    [Theory]
    [InlineData(801101, 0, 0, new[] { 101, 0, 0, 0, 0 })]
    [InlineData(220003, 2, 105, new[] { 101, 105, 110, 0, 0 })]
    [InlineData(220004, 0, 0, new[] { 119, 124, 0, 0, 0 })]
    public void AnImposedCastIsAcceptedByTheServer(int questId, int openPosition, int stock, int[] cast)
    {
        Prepare(questId);
        if (openPosition > 0)
        {
            TapOn(openPosition, "EmptyHeroButton");
            Press(OfferedHeroes()[stock].Object);
        }

        Assert.Equal(cast, ShownHeroes);
        StartBattle();
    }

    /// <summary>The quest's rules are for the first places, and the support keeps the last one.</summary>
    [Theory]
    [InlineData(220002, 2)]
    [InlineData(220007, 1)]
    public void ASupportJoinsAQuestWithRulesWhereverItStandsInTheActiveTeam(int questId, int supportPosition)
    {
        Start();
        // Moves the support from the fifth place to the second or first before the quest reads the
        // active team.
        UserTeam.GetActiveTeam().SwapPosition(5, supportPosition);
        Prepare(questId);
        Borrow(Friend);
        // The borrowed hero is back in the fifth place, and the report must give that place as
        // well.
        Assert.Equal(102, ShownHeroes[4]);
        Assert.Equal((5, 900001),
            ((int)StartBattle()["supportPosition"]!, (int)Server.BodiesOf(Progress).Last()["team"]!["supportPlayerId"]!));
    }

    /// <summary>The first quest asks for one of two heroes in front, the second sets everybody's level to 20.</summary>
    [Theory]
    [InlineData(220007, 1, 3, new[] { 105, 111, 101, 115, 102 }, 60)]
    [InlineData(220002, 5, 2, new[] { 101, 102, 105, 115, 111 }, 20)]
    public void ADraggedPositionTakesItsRuleAlong(int questId, int from, int to, int[] heroes, int lastLevel)
    {
        // Dragging swaps two places: from 101, 111, 105, 115, 102 the move from 1 to 3 gives 105,
        // 111, 101, 115, 102, and the move from 5 to 2 brings the borrowed 102 to the second
        // place.
        Prepare(questId);
        Borrow(Friend);
        Drag(from, to);
        Assert.Equal(heroes, ShownHeroes);
        StartBattle();
        Driver.WaitUntil(() => BattleDataHolder.Instance.IsPrepared, "the battle's start");
        var team = BattleDataHolder.Instance.BattleQuestEvent!.Team!.Member;
        Assert.Equal(heroes, team.Select(hero => hero.StockId));
        // The last place holds the borrowed hero at level 60 in the first case and the player's
        // own 111, lowered to 20, in the second.
        Assert.Equal(lastLevel, team[^1].Level);
    }

    /// <summary>The tower's floors have no banner that could say it. A contest's missions go on rewarding it, so its words are others.</summary>
    [Theory]
    [InlineData(501001, "ごほうびは初回だけ")]
    [InlineData(501020, "")]
    [InlineData(601001, "経験値は初回だけ")]
    public void AQuestThatPaysNoMoreSaysSoBeforeTheBattle(int questId, string told)
    {
        // Chapter 601 is given one clear, so that its first quest has already paid its first
        // reward.
        Open(TeamScene, new JObject { ["questId"] = questId, [CaseKeys.Changes] = JObject.Parse("""{ "chapters": { "601": 1 } }""") });
        var notice = Host.Scenes.FindFirst<BattleTeamSceneStarter>()!.PaidOut;
        // A hidden notice counts as empty text, so a stale text on an inactive object does not
        // matter.
        Assert.Equal(told, notice.IsActive ? notice.ShownText : "");
    }

    /// <summary>By the quest's rules, or because nobody was lent with the hero.</summary>
    [Theory]
    [InlineData(220007, Friend, 1)]
    [InlineData(220003, null, 2)]
    [InlineData(WithNpcs, Npc, 5)]
    public void WhereNoSidekickCanBeChosenTheBannerSaysSo(int questId, string? lender, int position)
    {
        // A null lender leaves the support unchosen, as the case looks at a place of the player's
        // own.
        Prepare(questId);
        if (lender is not null)
        {
            Borrow(lender);
        }

        var banner = Banner(position).Object;
        // Both are checked, since a banner that showed the sign and still offered the button would
        // contradict itself.
        Assert.Equal((true, false), (Driver.Sees("NoSidekick", banner), Driver.Sees("EmptySidekickButton", banner)));
    }

    [Fact]
    public void ABorrowedHeroCanStandInFront()
    {
        Prepare(220008);
        Borrow(Friend);
        // This quest gives the support the first place and leaves the fifth empty.
        Assert.Equal((102, 0), (ShownHeroes[0], ShownHeroes[4]));
        Assert.Equal((1, 900001),
            ((int)StartBattle()["supportPosition"]!, (int)Server.BodiesOf(Progress).Last()["team"]!["supportPlayerId"]!));
        Driver.WaitUntil(() => BattleDataHolder.Instance.IsPrepared, "the battle's start");
        // The report counts places from 1 and Member from 0, so position 1 is index 0.
        Assert.Equal(102, StockOf(BattleDataHolder.Instance.BattleQuestEvent!.Team!.Member[0].CardId));
    }

    [Fact]
    public void AScoreAttackTellsThePickersWhoGetsItsBonus()
    {
        const int Contest = 601001, Favoured = 114;
        Prepare(Contest);
        // One group that counts hero 114 is enough; the bonus is read from the window's state, not
        // from the screen.
        Assert.Contains(Window.StateModel.QuestEvent!.BattleConditionSkillBonus!, group => group.IsBonusTarget(Favoured, CardType.Hero));
    }

    [Fact]
    public void GoingBackRetiresAndLeavesTheSavedBattleAlone()
    {
        Prepare(220004);
        // Written after Prepare, so that only the way back could remove it. Its content does not
        // matter, just that it survives.
        FileOperator.Save(SavedBattle, "{}");
        Tap("BackButton");
        Driver.WaitUntil(() => IsHome, "the menu");
        Assert.Single(Server.BodiesOf(Retire));
        Assert.True(FileOperator.Exists(SavedBattle));
    }

    [Fact]
    public void ARetirementThatWasGivenUpKeepsTheBattleAndLeadsToTheTitle()
    {
        Prepare(220004);
        FileOperator.Save(SavedBattle, "{}");
        Server.RefuseNext(Retire);
        // Left running on purpose of the order: the refusal raises an error window, and the test
        // has to go on to answer it.
        QuestManager.Instance.CallEndQuest(gameOver: true).Forget();
        GiveUp();
        Driver.WaitUntil(() => Host.Scenes.Find("Main_Title") is not null, "the title");
        Assert.True(FileOperator.Exists(SavedBattle));
        Assert.False(IsHome);
    }

    [Fact]
    public void TheBattleStartsEvenIfTheTeamCouldNotBeRemembered()
    {
        Prepare(WithNpcs);
        Borrow(Friend);
        // StartBattle cannot be used here, because the error window must be answered between the
        // tap and the wait for the battle.
        Server.RefuseNext("/api/quest/prevteam/save");
        Tap("BattleButton");
        GiveUp();
        Driver.WaitUntil(() => Host.Scenes.Find("Main_QuestBattle") is not null, "the battle");
    }

    /// <summary>
    /// Waits for the window first, since the presenter can be found only once the error is shown.
    /// </summary>
    private void GiveUp()
    {
        Driver.WaitFor("ErrorWindow");
        Driver.Tap(Host.Scenes.FindFirst<WebErrorWindowPresenter>()!.CancelButton.Object);
    }
}
