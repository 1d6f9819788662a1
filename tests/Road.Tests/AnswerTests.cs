/*
 * Sends the game's own requests through its API connectors and checks what they return together
 * with the player data that the game keeps, such as UserProfile.Instance or UserTeam. Each test
 * begins as a new player, since xUnit runs the constructor anew for each. Within a test the steps
 * build on each other, because a request changes the account that the following ones meet. Run
 * carries out one request and hands back its result, and Finish makes the report with which a
 * quest step is closed.
 */
using Xunit;

namespace Quillfen.Tests;

/// <summary>Whatever the game asks, the server answers in the form that the game reads.</summary>
public sealed class AnswerTests : RoadTest
{
    public AnswerTests() => BeginAsNewPlayer();

    [Fact]
    public void TheAccount()
    {
        Run(() => UserAPIConnector.EditUser(new UserProfile("みなと", BodyType.BeastMale, VoiceType.E, Gender.Other)));
        // The edit returns nothing that is looked at here; the check is that the game's own copy
        // of the profile has followed it.
        Assert.Equal(("みなと", BodyType.BeastMale), (UserProfile.Instance!.UserName, UserProfile.Instance.BodyType));

        Run(UserAPIConnector.GetPurchaseStatus);
        Assert.False(UserPurchaseStatus.Instance.IsSetBirthday);
        // The status fetched before must still lack a birthday. With one in 1990 the player is an
        // adult, and a price of 9800 is allowed.
        Run(() => UserAPIConnector.SetBirthday(new DateTime(1990, 3, 5)));
        Assert.True(UserPurchaseStatus.Instance.CheckExecutablePrice(9800));

        var sidekick = UserSidekickCard.GetAllValues()[0];
        Run(() => UserAPIConnector.SetHomeCharacter((int)CardType.Sidekick, sidekick.StockId));
        // The home character is chosen by stock id and must resolve to the very card object that
        // the player's list holds, not to an equal one.
        Assert.Same(sidekick, UserHomeCharacter.Instance.GetDisplayInfo()!.Card);

        var meal = UserItem.GetAllValues().First(item => item.Type.HasFlag(ItemType.StaminaRepair));
        Run(() => UserAPIConnector.RepairStamina(new Dictionary<UserItem, int> { [meal] = 1 }));
        // The item is used on top of the stamina already there, and the result may exceed the
        // maximum instead of being capped.
        Assert.True(UserStamina.Instance!.NowStamina > UserStamina.Instance.MaxStamina);

        Run(UserAPIConnector.SyncItems);
        Run(UserAPIConnector.CheckPopupInformation);
        Run(UserAPIConnector.ReloginUser);
        // The code is kept because it is needed again with the password after the account has been
        // deleted and restored.
        var code = Run(() => UserAPIConnector.RegistPassword("ひみつ"));
        Run(UserAPIConnector.DeleteAccount);
        // Deletion is not final: the login reports PreDeleted until RestoreAccount is called, and
        // afterwards the changed name is still there.
        Assert.Equal(LoginResultStatus.PreDeleted, Run(() => UserAPIConnector.LoginUser(checkNewData: true)));
        Run(UserAPIConnector.RestoreAccount);
        Run(() => UserAPIConnector.ConfirmPassword(code, "ひみつ"));
        Assert.Equal(LoginResultStatus.Correct, Run(() => UserAPIConnector.LoginUser(checkNewData: true)));
        Assert.Equal("みなと", UserProfile.Instance!.UserName);
    }

    [Fact]
    public void TheLists()
    {
        Assert.NotEmpty(Run(SystemAPIConnector.GetInformationBanner)!);
        Assert.NotEqual("", Run(SystemAPIConnector.GetQuestNotice)!.NoticeTextKey);
        Assert.NotEmpty(Run(() => ServerDataCacher.GetGachaList(reload: true)));
        Run(QuestAPIConnector.GetRegularScoreAttackInformation);
        Assert.True(RegularScoreAttackMaster.IsOpenRegularScoreAttack());
    }

    [Fact]
    public void Friends()
    {
        var list = Run(FriendAPIConnector.GetFriendList);
        // Both ids are taken before the list changes: one from a request received, one from a
        // present friend.
        var (asks, friend) = (list.Received[0].PlayerId, list.Friends[0].PlayerId);
        Assert.Equal(ListFullStatus.NotFull, Run(() => FriendAPIConnector.AcceptFriendRequest(asks)));
        list = Run(() => FriendAPIConnector.CancelFriendRequest(friend));
        // One returned list must show both changes, the accepted player added and the cancelled
        // friend gone.
        Assert.Contains(list.Friends, player => player.PlayerId == asks);
        Assert.DoesNotContain(list.Friends, player => player.PlayerId == friend);

        // This player has just been removed as a friend, so the search must also find those who
        // are not on the list.
        var found = Run(() => FriendAPIConnector.SearchUser(friend))!;
        Assert.Equal(CardOwnerType.Support, found.Owner);
        Assert.All(found.HeroCards!.Values, hero => Assert.True(hero!.Level > 1 && hero.SideKick is not null));
        var lent = found.HeroCards[1]!;
        Assert.Equal((34, 420, 5), (lent.ParallelWeapon.Level, lent.Fan, lent.SealLevel));
        // The first equipment skill comes from the lent sidekick's master data, at index 3 of its
        // list, and the second is a fixed id. Their order matters.
        Assert.Equal([lent.SideKick!.Master!.EquipmentSkillIds![3], 4003002], lent.EquipmentSkills.Select(skill => skill!.SkillId));
        // An id that belongs to nobody gives null, not an error.
        Assert.Null(Run(() => FriendAPIConnector.SearchUser(5)));
        Assert.Equal(ListFullStatus.NotFull, Run(() => FriendAPIConnector.SendFriendRequest(friend)));

        var hero = UserHeroCard.GetAllValues()[1];
        Run(() => FriendAPIConnector.SaveSupport(1, 1, hero.CardId, 0, null, -1, true));
        // The saved support is looked up in the game's own data, under the same two numbers with
        // which it was saved.
        Assert.Equal(hero.CardId, UserSupport.Find(1)!.SupportCards[1].HeroCardId);
    }

    [Fact]
    public void PresentsMissionsAndTheShop()
    {
        var letters = UserMessage.GetNotReceivedMessages();
        Assert.Single(Run(() => MessageAPIConnector.GetMessageReward(letters[0].MessageId))!);
        // One letter was received singly just before, so the rest must be one fewer: of five
        // letters, four would be left.
        Assert.Equal(letters.Count - 1, Run(MessageAPIConnector.GetAllMessageRewards)!.Count);
        Assert.Empty(UserMessage.GetNotReceivedMessages());

        // Only a mission that is achieved but not yet rewarded will do, since taking the reward is
        // what moves it to Completed.
        var mission = UserMission.GetAllActiveMissions().First(mission => mission.GetMissionStatus() == UserMission.MissionStatus.Achieve);
        Assert.NotEmpty(Run(() => MissionAPIConnector.GetMissionReward(mission.MissionId))!);
        Assert.Equal(UserMission.MissionStatus.Completed, UserMission.Find(mission.MissionId)!.GetMissionStatus());
        // For these two requests only the presence of an answer is checked, not which rewards it
        // holds.
        Assert.NotNull(Run(() => MissionAPIConnector.GetMissionGroupRewards([1, 2])));
        Assert.NotNull(Run(MissionAPIConnector.GetAllMissionReward));

        // The product must be both visible and affordable or otherwise exchangeable now, or the
        // purchase below could not succeed.
        var product = ShopMaster.GetStores()[0].Products.Find(product => product.IsShowProduct() && product.CanExchange())!;
        var result = Run(() => ShopAPIConnector.BuyProduct(product.ProductId, 1))!;
        Assert.Equal(product.Product.ObjectId, result.ProductInfo!.Product!.ObjectId);
        // The amount is checked twice: against the player's own item after the purchase, and
        // against the amount before less the price of one piece.
        Assert.Equal(UserItem.Find(product.Currency.ObjectId).Value, result.CurrencyInfo!.AfterHasValue);
        Assert.Equal(result.CurrencyInfo.BeforeHasValue - product.Currency.Value, result.CurrencyInfo.AfterHasValue);
        Assert.Equal(1, UserShopProduct.GetExchangedCount(product.ProductId));
    }

    [Fact]
    public void CardsAndTeams()
    {
        var (hero, sidekick) = (UserHeroCard.GetAllValues()[0].CardId, UserSidekickCard.GetAllValues()[0].CardId);
        Run(() => CardAPIConnector.ChangeHeroVisualType(hero, VisualType.Stand, 0));
        Run(() => CardAPIConnector.ChangeSidekickVisualType(sidekick, VisualType.Still, 0));
        Run(() => CardAPIConnector.SaveSpineCustom(hero, []));
        Assert.Equal(VisualType.Still, UserSidekickCard.Find(sidekick)!.VisualType);

        var pages = new TeamIndexerModel();
        pages.PlusIndex();
        // PlusIndex hands back nothing to wait for, so the test runs on until the profile names
        // team 2 as the active one.
        RunUntil(() => UserProfile.Instance!.ActiveTeamId == 2);
        pages.GetNowTeam().SetCard(3, UserHeroCard.Find(hero), UserSidekickCard.Find(sidekick), null, -1, true);
        Run(() => pages.GetNowTeam().SetTeamName("あたらしい組"));
        // An ideographic space and a zero-width space look like no name at all. The check below
        // expects the earlier name to remain.
        Run(() => pages.GetNowTeam().SetTeamName("\u3000\u200B"));
        Assert.Equal((3, "あたらしい組"), (UserTeam.Find(2)!.GetPosition(UserHeroCard.Find(hero)!), UserTeam.Find(2)!.Name));

        Run(() => Play(FirstQuest));
        // Team 2 is saved for the start of this quest, so its hero at position 3 must turn up in
        // the temporary team that the quest offers later.
        Run(() => UserTeam.Find(2)!.Save(TeamEditSaveTiming.StartQuest, SecondQuest));
        Run(() => QuestAPIConnector.StartQuest(SecondQuest));
        IQuestEvent? step;
        // ProgressEvent puts the following step into NextEvent, so it is read again on each round
        // until the team choice comes up.
        while ((step = QuestAPIConnector.NextEvent) is not TeamEditQuestEvent)
        {
            Run(() => QuestAPIConnector.ProgressEvent(SecondQuest, Finish(step!), forceLoad: false));
        }

        var choice = (TeamEditQuestEvent)step;
        Assert.Equal(hero, choice.TemporaryQuestTeam!.FindPosition(3)!.HeroCardId);
        Assert.NotEmpty(choice.Supports);
        Run(() => QuestAPIConnector.RetireQuest(SecondQuest));
    }

    [Fact]
    public void BattlesThatGoOnBeginAnewOrCountForAScore()
    {
        const int practice = 201001, contest = 601001;
        Run(() => Play(FirstQuest));
        Run(() => QuestAPIConnector.ReplayQuest(FirstQuest));
        // A replayed quest starts over from its story step although it has already been played.
        Assert.IsType<AdvQuestEvent>(QuestAPIConnector.NextEvent);

        var battle = FindBattle(practice);
        Assert.True(battle.CanRestart);
        Run(QuestAPIConnector.BattleContinue);
        // Restarting hands in the result of the first fight and gives back the same event, to be
        // fought again.
        var again = (BattleQuestEvent)Run(() => QuestAPIConnector.RestartBattleEvent(practice, (BattleEventResult)Finish(battle)!))!;
        Assert.Equal(battle.EventId, again.EventId);
        // The quest already counts as cleared here, before the restarted battle is reported and
        // the quest ended.
        Assert.Equal(UserQuestLog.ClearStatus.Cleared, UserQuestLog.GetClearStatus(practice));
        Assert.Equal(QuestProgress.Finished, Run(() => QuestAPIConnector.ProgressEvent(practice, Finish(again), forceLoad: false)));
        Run(() => QuestAPIConnector.EndQuest(practice));

        battle = FindBattle(contest);
        // No further battle is left, so the answer carries only the score: BattleEvent is null and
        // the fight is marked as the last. The battle is then reported through ProgressEvent to
        // finish the quest.
        var score = (ContinuousBattleQuestEvent)Run(
            () => QuestAPIConnector.RequestNextBattleEvent(contest, battle, (BattleEventResult)Finish(battle)!))!;
        Assert.Null(score.BattleEvent);
        Assert.True(score.ContinuousBattleInfo!.IsLastBattle && score.ContinuousBattleInfo.TotalScore!.IsNewRecord);
        Assert.Equal(QuestProgress.Finished, Run(() => QuestAPIConnector.ProgressEvent(contest, Finish(battle), forceLoad: false)));
        Assert.False(UserQuestLog.Find(contest)!.IsScoreReset);
    }

    [Fact]
    public void ARoguelikeRun()
    {
        var run = Run(() => RoguelikeAPIConnector.StartRogue(1))!;
        Assert.NotEqual("", run.BackGroundAddress);
        // The run as the server has stored it must stand on the same node as the run that the
        // start returned.
        Assert.Equal(run.SaveData!.NowNodeId, Run(() => RoguelikeAPIConnector.GetSaveData(1))!.NowNodeId);
        Assert.True(Run(() => RoguelikeAPIConnector.GetPlayHistory(1))!.MaxScore > 0);
        // The run is given up first and closed second.
        Run(() => RoguelikeAPIConnector.RetireRogue(1));
        Run(() => RoguelikeAPIConnector.EndRogue(1));
    }

    /// <summary>Starts a quest and goes on to its first battle.</summary>
    private BattleQuestEvent FindBattle(int questId)
    {
        Run(() => QuestAPIConnector.StartQuest(questId));
        var step = QuestAPIConnector.NextEvent!;
        while (step is not BattleQuestEvent)
        {
            var report = Finish(step);
            // Each step before the battle must lead to another one. A quest without a battle would
            // fail here when it finishes instead of looping on. The battle itself is left open for
            // the caller.
            Assert.Equal(QuestProgress.NextEvent, Run(() => QuestAPIConnector.ProgressEvent(questId, report, forceLoad: false)));
            step = QuestAPIConnector.NextEvent!;
        }

        return (BattleQuestEvent)step;
    }
}
