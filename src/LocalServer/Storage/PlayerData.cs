namespace Quillfen.LocalServer.Storage;

/// <summary>All stored records of one player, loaded for one request.</summary>
public sealed class PlayerData
{
    private readonly List<IRecords> _shared = [];
    private readonly List<IRecords> _hidden = [];

    public PlayerData(PlayerStore store, int id)
    {
        Id = id;

        // Records sent to the client, under the client's keys.
        Profile = Share(new Single<Profile>(store, id, "profile"));
        Stamina = Share(new Single<StaminaRecord>(store, id, "stamina"));
        Heroes = Share(new Table<UserHeroCard>(store, id, "cards"));
        Sidekicks = Share(new Table<UserSidekickCard>(store, id, "sidekicks"));
        Items = Share(new Table<HeldItem>(store, id, "items"));
        Teams = Share(new Table<Team>(store, id, "teams"));
        SalesSlots = Share(new Table<UserSales>(store, id, "salesSlots"));
        Messages = Share(new MessageTable(store, id));
        Relations = Share(new Table<UserFavorability>(store, id, "favorabilities"));
        Missions = Share(new Table<UserMission>(store, id, "missions"));
        QuestLogs = Share(new Table<UserQuestLog>(store, id, "questLogs"));
        SalesLogs = Share(new Table<UserSalesLog>(store, id, "salesLogs"));
        Exchanges = Share(new Table<UserShopProduct>(store, id, "shopProducts"));
        Support = Share(new WholeTable<UserSupport>(store, id, "support"));
        EquipableSkills = Share(new Table<List<int>>(store, id, "equipableSkills"));
        SkillRoutes = Share(new Table<List<EquipableSkillRoutesInformation>>(store, id, "equipableSkillRoutes"));
        SalesSlotsBought = Share(new Single<List<int>>(store, id, "salesSlotConditions"));
        ChapterRuns = Share(new Table<UserChapterExecuteLimit>(store, id, "chapterExecuteLimit"));
        QuestRuns = Share(new Table<UserQuestExecuteLimit>(store, id, "questExecuteLimit"));
        QuestScores = Share(new Table<UserQuestScore>(store, id, "questScore"));
        HomeCharacter = Share(new Single<UserHomeCharacter>(store, id, "homeCharacter"));
        Office = Share(new Single<UserOffice>(store, id, "userOffice"));
        OfficeRooms = Share(new Table<UserOfficeRoom>(store, id, "userOfficeRoom"));
        OfficeTimeReward = Share(new Single<UserOfficeTimeReward>(store, id, "userOfficeTimeReward"));
        OfficeExchanges = Share(new Table<UserOfficeProduct>(store, id, "userOfficeProduct"));

        // Server-only records. Their kinds are keys in existing save files.
        Account = Hide(new Single<Account>(store, id, "account"));
        MessagesAside = Hide(new Table<UserMessage>(store, id, "lateMessages"));
        EarlierMissions = Hide(new Table<EarlierRounds<UserMission>>(store, id, "missionsOfLastRound"));
        EarlierScores = Hide(new Table<EarlierRounds<RoundScore>>(store, id, "scoresOfLastRound"));
        Transfers = Hide(new Table<Transfer>(store, id, Transfer.Kind));
        Quest = Hide(new Single<QuestRun>(store, id, "quest"));
        QuestTeams = Hide(new Table<Team>(store, id, "questTeams"));
        Friends = Hide(new Table<Friendship>(store, id, "friends"));
        Roguelike = Hide(new Single<RoguelikeRun>(store, id, "roguelike"));
        Orders = Hide(new Table<Order>(store, id, Order.Kind));
        Draws = Hide(new Single<Dictionary<int, int>>(store, id, "draws"));
    }

    public int Id { get; }

    public Single<Profile> Profile { get; }
    public Single<StaminaRecord> Stamina { get; }

    /// <summary>By card.</summary>
    public Table<UserHeroCard> Heroes { get; }
    public Table<UserSidekickCard> Sidekicks { get; }
    public Table<HeldItem> Items { get; }
    public Table<Team> Teams { get; }

    /// <summary>By slot.</summary>
    public Table<UserSales> SalesSlots { get; }
    public MessageTable Messages { get; }

    /// <summary>By the pair's key of <see cref="UserFavorability"/>.</summary>
    public Table<UserFavorability> Relations { get; }
    public Table<UserMission> Missions { get; }
    public Table<UserQuestLog> QuestLogs { get; }
    public Table<UserSalesLog> SalesLogs { get; }

    /// <summary>By product.</summary>
    public Table<UserShopProduct> Exchanges { get; }

    /// <summary>By group, of which everybody has one.</summary>
    public WholeTable<UserSupport> Support { get; }

    /// <summary>By character.</summary>
    public Table<List<int>> EquipableSkills { get; }
    public Table<List<EquipableSkillRoutesInformation>> SkillRoutes { get; }
    public Single<List<int>> SalesSlotsBought { get; }
    public Table<UserChapterExecuteLimit> ChapterRuns { get; }
    public Table<UserQuestExecuteLimit> QuestRuns { get; }
    public Table<UserQuestScore> QuestScores { get; }
    public Single<UserHomeCharacter> HomeCharacter { get; }
    public Single<UserOffice> Office { get; }
    public Table<UserOfficeRoom> OfficeRooms { get; }
    public Single<UserOfficeTimeReward> OfficeTimeReward { get; }
    public Table<UserOfficeProduct> OfficeExchanges { get; }

    public Single<Account> Account { get; }

    /// <summary>Those that can't be received: too late, or while the game doesn't have what they bring.</summary>
    public Table<UserMessage> MessagesAside { get; }

    /// <summary>The daily and weekly ones as they were when their round ended.</summary>
    public Table<EarlierRounds<UserMission>> EarlierMissions { get; }

    /// <summary>The contests' records as they were when their round ended, by quest.</summary>
    public Table<EarlierRounds<RoundScore>> EarlierScores { get; }

    /// <summary>By code; a player has one at most.</summary>
    public Table<Transfer> Transfers { get; }

    /// <summary>The quest that is being played.</summary>
    public Single<QuestRun> Quest { get; }

    /// <summary>The team last used in each quest.</summary>
    public Table<Team> QuestTeams { get; }

    /// <summary>By the other player.</summary>
    public Table<Friendship> Friends { get; }

    public Single<RoguelikeRun> Roguelike { get; }

    /// <summary>By the store's transaction id.</summary>
    public Table<Order> Orders { get; }

    /// <summary>How often the player has drawn, by gacha, less what was exchanged.</summary>
    public Single<Dictionary<int, int>> Draws { get; }

    /// <summary>All client-visible records, as sent at login.</summary>
    public JObject Whole => new(_shared.Select(records => new JProperty(records.Name, records.Whole)));

    /// <summary>What every response tells: the records that the request has changed.</summary>
    public JObject News => new(
        from records in _shared
        let news = records.News
        where news is not null
        select new JProperty(records.Name, news));

    /// <inheritdoc cref="IRecords.Write"/>
    public bool Write()
    {
        var isChanged = false;
        foreach (var records in _shared.Concat(_hidden))
        {
            isChanged |= records.Write();
        }

        return isChanged;
    }

    /// <exception cref="DamagedRecordException">A record can't be read.</exception>
    public void ReadAll()
    {
        foreach (var records in _shared.Concat(_hidden))
        {
            records.ReadAll();
        }
    }

    private T Share<T>(T records) where T : IRecords
    {
        _shared.Add(records);
        return records;
    }

    private T Hide<T>(T records) where T : IRecords
    {
        _hidden.Add(records);
        return records;
    }
}
