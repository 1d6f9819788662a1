/*
 * Builds a player by running the server's own rules in a fixed order, each step on what the
 * earlier ones left behind. Make is the way in. Steps that lie in the past run on game.Before,
 * which gives the rules an earlier time. Each and Entry wrap the recipe's sections, so that a
 * refused step is reported with its section and key. Cards come before whatever uses them, and the
 * exact item counts and stamina come at the end.
 */
using Quillfen.Game.Tutorial;

namespace Quillfen.LocalServer.Players;

/// <summary>Grows a new player into a named one. The server's rules do the work, so the records fit together.</summary>
public sealed class PlayerMaker(PlayerGame game, PlayerRecipe recipe)
{
    private PlayerData Player => game.Player;

    /// <exception cref="InvalidDataException">The recipe names something unknown, or breaks a rule of the game.</exception>
    public void Make()
    {
        var cards = new CardMaker(game);
        Begin();
        Entry("story", () => new StoryMaker(game.Before(TimeSpan.FromDays(1))).Play(recipe.Story));
        // Sidekicks come before heroes, because a hero's relations look up owned sidekicks.
        Each("sidekicks", recipe.Sidekicks, cards.AddSidekick);
        Each("heroes", recipe.Heroes, cards.AddHero);
        Each("chapters", recipe.Chapters, ClearQuests);
        Each("heroes", recipe.Heroes, cards.LearnTree);
        // Teams, support, office staff and sales all look up owned cards, so they have to follow
        // both card steps.
        Each("teams", recipe.Teams, cards.FillTeam);
        Each("support", recipe.Support, cards.SetSupport);
        Entry("office", () => GrowOffice(cards));
        Entry("salesSlotsBought", () => recipe.SalesSlotsBought.ForEach(new SalesRules(game).BuySlot));
        Entry("salesCleared", () => recipe.SalesCleared.ForEach(new SalesRules(game.Before(TimeSpan.FromDays(1))).NoteClear));
        Each("sales", recipe.Sales, (slot, sales) => StartSales(slot, sales, cards));
        Each("friends", recipe.Friends, SetFriend);
        Each("draws", recipe.Draws, SetDraws);
        Entry("roguelike", PlayRoguelike);
        Entry("rank", ReachRank);
        Each("missions", recipe.Missions, game.Missions.SetProgress);
        // The list becomes a dictionary so that Each can name the id that failed; an id may
        // therefore stand in it only once. Rewards are taken after the progress is set.
        Each("missionsReceived", recipe.MissionsReceived.ToDictionary(id => id), (id, _) => game.Missions.TakeReward(id));
        FillBox();
        RegisterBirthday();

        // Last, since the steps above pay and earn.
        var items = recipe.Items is { Count: 0 } ? Player.Items.All.ToDictionary(item => item.ItemId, _ => 0) : recipe.Items;
        // A null recipe loops over nothing and keeps what is held. An empty one has become a zero
        // for each held item, in a copy that stays stable while SetItem changes the inventory.
        Each("items", items ?? [], SetItem);
        // Adds the difference, which may be negative: going from 80 to 50 adds -30.
        Entry("stamina", () => game.Stamina.Add((recipe.Stamina ?? game.Stamina.Max) - game.Stamina.Now));
    }

    private void Begin()
    {
        var profile = Player.Profile.Value;
        (profile.PlayerId, profile.PlayerName) = (Player.Id, recipe.Name);
        (profile.BodyTypeId, profile.VoiceTypeId, profile.GenderId) = ((int)recipe.Body, (int)recipe.Voice, (int)recipe.Gender);
        // The first day counts as played, so 1 day starts the player now and 10 days start it 9
        // days ago.
        NewPlayerSetup.Grant(game.Before(TimeSpan.FromDays(recipe.DaysPlayed - 1)));
        profile.TotalLoginDays = recipe.DaysPlayed - 1;
        var lastLogin = game.Before(TimeSpan.FromDays(recipe.LastLoginDaysAgo));
        // The daily reset and its news use the time of the last login, so the next real login is
        // judged against that day.
        DailyReset.Begin(lastLogin);
        DailyReset.TakeNews(lastLogin, RequestIds.None);

        // Tutorials that are not listed as left are marked as shown. An empty list thus marks all
        // of them, while null goes by the story.
        var tutorials = recipe.TutorialsLeft is { } left ? Enum.GetValues<TutorialType>().Except(left) : StoryMaker.ShownBy(recipe.Story);
        foreach (var tutorial in tutorials)
        {
            profile.TutorialFlags.SetFlags(tutorial, true);
        }

        if (recipe.LastLoginDaysAgo == 0)
        {
            // A player who was away finds new words.
            NewsPage.Take(lastLogin, RequestIds.None);
        }
    }

    private void ClearQuests(int chapterId, int count)
    {
        // Ordered by quest id, so that a count picks the chapter's first quests.
        var quests = QuestMaster.GetAllValues().Where(quest => quest.ChapterId == chapterId).OrderBy(quest => quest.QuestId).ToList();
        if (quests.Count == 0)
        {
            throw new InvalidDataException("the chapter has no quests");
        }

        // The count is capped, since GetRange throws beyond the end: 99 in a chapter of 12 quests
        // clears 12.
        quests.GetRange(0, Math.Min(count, quests.Count)).ForEach(game.Before(TimeSpan.FromDays(1)).Quests.NoteEarlierClear);
    }

    private void GrowOffice(CardMaker cards)
    {
        var (office, hours) = (recipe.Office, game.Content.Office.Hours);
        // Opens the office early enough for each reward to have its full period. With HoursAgo 2,
        // 3 rewards and periods of 8 hours it opens 26 hours ago, and the rewards are taken 18, 10
        // and 2 hours ago.
        new OfficeRules(game.Before(TimeSpan.FromHours(office.HoursAgo + (office.RewardsTaken * hours)))).Open();
        // Counts down so that the oldest reward is taken first and the last one falls on HoursAgo.
        for (var left = office.RewardsTaken - 1; left >= 0; left--)
        {
            new OfficeRules(game.Before(TimeSpan.FromHours(office.HoursAgo + (left * hours)))).TakeTimeReward();
        }

        office.Bought.ForEach(id => new OfficeRules(game).NoteExchange(OfficeProductMaster.Find(id)!, 1));
        // The staff goes to the first room. A hero that the player doesn't own makes the entry
        // fail.
        new OfficeRules(game).ChooseStaff(Player.OfficeRooms.All.First(), office.Staff.ConvertAll(id => cards.Hero(id).CardId));
    }

    private void StartSales(int slot, SalesRecipe sales, CardMaker cards)
    {
        // The job starts in the past but is received on the present clock, so HoursAgo decides how
        // long it has been running.
        new SalesRules(game.Before(TimeSpan.FromHours(sales.HoursAgo))).Start(slot, sales.Id,
        [
            .. sales.Heroes.Select(id => SalesMember.CreateHeroMember(cards.Hero(id).CardId)),
            .. sales.Sidekicks.Select(id => SalesMember.CreateSidekickMember(cards.Sidekick(id).CardId)),
        ]);
        if (sales.IsReceived)
        {
            new SalesRules(game).Receive(slot);
        }
    }

    private void SetFriend(int playerId, FriendState state) => new FriendRules(game).SetState(
        game.Content.Friends.ContainsKey(playerId) ? playerId : throw new InvalidDataException("there is no such player"), state);

    private void SetDraws(int gachaId, int count)
    {
        // Sets the number instead of adding to it. For an unknown gacha the throw comes before
        // anything is stored.
        Player.Draws.Value[gachaId] = game.Content.Gachas.ContainsKey(gachaId)
            ? count : throw new InvalidDataException("there is no such gacha");
    }

    private void PlayRoguelike()
    {
        if (recipe.Roguelike is not { } played)
        {
            return;
        }

        // The run is fetched before Enter and read after it, so Enter has to fill this same object
        // and not put another in its place.
        var (rules, run) = (new RoguelikeRules(game), Player.Roguelike.Value);
        rules.Enter();
        // An open battle is one more round that is fought but not won: 2 wins and InBattle make 3
        // fights and 2 calls of Win.
        for (var battle = 0; battle < played.Wins + (played.InBattle ? 1 : 0); battle++)
        {
            // Takes the first node on the map that follows the current one. If none does, the
            // number of battles so far is the most that this way offers.
            var node = run.Map.Find(node => node.BeforeNodeIds().Contains(run.SaveData.NowNodeId))
                ?? throw new InvalidDataException($"a run has {battle} battles");
            var rewards = rules.Fight(node.NodeId, node.EventId).Rewards!;
            if (battle < played.Wins)
            {
                // Passes 0 when the rewards hold no skill.
                rules.Win(node.NodeId, rewards.Find(reward => reward.Type == ResourceObjectType.RoguelikeSkill)?.ObjectId ?? 0);
            }
        }
    }

    private void ReachRank()
    {
        var rank = UserRankMaster.Find(recipe.Rank) ?? throw new InvalidDataException("there is no such rank");
        // Above rank 1 a third of the next step is added: a TotalExp of 600 and a NextExp of 90
        // give 630.
        game.Growth.AddPlayerExp(rank.TotalExp + (recipe.Rank == 1 ? 0 : rank.NextExp / 3));
    }

    private void RegisterBirthday()
    {
        // Counts back from today's date in Japan, so the player reaches this age today. From 29
        // February AddYears goes to the 28th when the target year has no leap day.
        Player.Account.Value.Birthday = recipe.Age is { } age ? JapanTime.Day(game.Now).AddYears(-age) : null;
    }

    private void FillBox()
    {
        if (recipe.Presents is null)
        {
            return;
        }

        // The keys are copied first, since removing messages changes the collection being walked.
        // An empty recipe therefore leaves an empty box, while null keeps the present one.
        Player.Messages.Keys.ToList().ForEach(Player.Messages.Remove);
        Each("presents", recipe.Presents, (_, present) => AddPresent(present));
    }

    private void AddPresent(PresentRecipe present)
    {
        // The reward is checked before the message is added, so an unknown object leaves no
        // message behind.
        var reward = present.Type.HasObject(present.Id) ? new Reward(present.Type, present.Id, present.Value)
            : throw new InvalidDataException("there is no such reward");
        var id = game.MessageBox.Add(present.Subject, present.Body, reward, present.DaysLeft);
        if (present.ReceivedHoursAgo is { } hours)
        {
            game.Before(TimeSpan.FromHours(hours)).MessageBox.Take(id);
        }
    }

    private void SetItem(int itemId, int count)
    {
        // Spends all that is held and then adds the wanted count, so the result doesn't depend on
        // earlier steps: with 7 held and 20 wanted, 7 go and 20 come.
        game.Inventory.Spend(itemId, game.Inventory.Count(itemId));
        game.Inventory.AddItem(itemId, count);
        // Reading the count back catches an item that wasn't added in full.
        if (game.Inventory.Count(itemId) != count)
        {
            throw new InvalidDataException("there is no such item, or nobody can hold so many");
        }
    }

    /// <summary>
    /// Runs the entries one by one under paths such as "heroes.12"; the first failure ends the
    /// loop.
    /// </summary>
    private static void Each<TKey, T>(string section, Dictionary<TKey, T> entries, Action<TKey, T> make) where TKey : notnull
    {
        foreach (var (key, entry) in entries)
        {
            Entry($"{section}.{key}", () => make(key, entry));
        }
    }

    /// <summary>Names the entry of the file that a rule has refused.</summary>
    private static void Entry(string path, Action make)
    {
        try
        {
            make();
        }
        catch (Exception failure) when (failure is Refusal or InvalidDataException)
        {
            // Only refusals and data errors get the path; any other exception passes through
            // unchanged. The cause is kept as the inner exception.
            throw new InvalidDataException($"The player's \"{path}\" can't be made: {failure.Message}", failure);
        }
    }
}
