using Quillfen.Game.Data.Playable.Condition;

namespace Quillfen.LocalServer.Rules;

/// <summary>Which quests the player has played, and which are open.</summary>
public sealed class QuestRules(PlayerGame game)
{
    private PlayerData Player => game.Player;

    /// <summary>Whether the quest or one that counts as the same was cleared.</summary>
    public bool HasCleared(int questId) =>
        QuestIdentificationMaster.Find(questId).Append(questId).Any(id => Player.QuestLogs.Find(id) is { IsCleared: true });

    /// <exception cref="Refusal">The player can't play the quest now.</exception>
    public void RequirePlayable(QuestMaster quest)
    {
        var isOpen = IsInTerm(quest) && IsBelowLimits(quest) && quest.Conditions.Conditions.TrueForAll(IsMet);
        if (!isOpen)
        {
            throw Refusal.NotNow();
        }

        if (game.Stamina.Now < quest.GetNeedStamina(game.Now))
        {
            throw Refusal.NotEnough();
        }
    }

    /// <summary>
    /// Charges the cost of a run. This happens at the quest's end, as the client expects, so retiring is free.
    /// </summary>
    public void Pay(QuestMaster quest, int stamina)
    {
        game.Stamina.Spend(Math.Min(stamina, game.Stamina.Now));
        foreach (var need in quest.Conditions.Conditions.OfType<ItemConsume>())
        {
            game.Inventory.Spend(need.ItemId, Math.Min(need.Value, game.Inventory.Count(need.ItemId)));
        }
    }

    public bool IsPaid(QuestMaster quest) => !quest.PaysOnce || !HasCleared(quest.QuestId);

    /// <summary>Whether who borrows a hero for the quest earns friend points.</summary>
    public bool PaysFriendPoints(QuestMaster quest) => !quest.CanNotGetFriendPoint && IsPaid(quest);

    /// <summary>Records an attempt.</summary>
    public void NoteStart(int questId)
    {
        if (Player.QuestLogs.Find(questId) is null)
        {
            Player.QuestLogs.Put(questId, new UserQuestLog { QuestId = questId, FirstClearAt = "" });
        }
    }

    /// <summary>Records a clear and counts the run. One that began before midnight uses up none of today's.</summary>
    public void NoteClear(QuestMaster quest, DateOnly begun)
    {
        if (begun >= JapanTime.Day(game.Now))
        {
            CountRun(quest);
        }

        NoteEarlierClear(quest);
    }

    /// <summary>Records a clear that uses up none of today's runs.</summary>
    public void NoteEarlierClear(QuestMaster quest)
    {
        var log = Player.QuestLogs.Find(quest.QuestId) ?? new UserQuestLog { QuestId = quest.QuestId };
        if (!log.IsCleared)
        {
            log.FirstClearAt = JapanTime.ToText(game.Now);
        }

        Player.QuestLogs.Put(quest.QuestId, log);
        game.Growth.OpenSkillTree(quest.QuestId);
        game.Growth.ReleaseWeapons(quest.ChapterId);
        game.Missions.Count("quest", new
        {
            quest = quest.QuestId,
            chapter = quest.ChapterId,
            group = (int?)quest.Chapter?.GroupType,
            @event = EventMaster.FindByChapter(quest.ChapterId, game.Now)?.EventId,
        });
    }

    /// <summary>Resets the daily run counts.</summary>
    public void StartDay()
    {
        foreach (var quest in Player.QuestRuns.All.Where(run => run.ExecuteCount > 0).ToList())
        {
            Player.QuestRuns.Put(quest.QuestId, new() { QuestId = quest.QuestId });
        }

        foreach (var chapter in Player.ChapterRuns.All.Where(run => run.ExecuteCount > 0).ToList())
        {
            Player.ChapterRuns.Put(chapter.ChapterId, new() { ChapterId = chapter.ChapterId });
        }
    }

    /// <summary>A reward campaign carries no rate of its own: while it runs, every drop is doubled.</summary>
    public int GetDropFactor(QuestMaster quest) =>
        quest.RewardUpRate is { } campaign && Term.IsOpen(game.Now, campaign.StartAt, campaign.EndAt) ? 2 : 1;

    private bool IsInTerm(QuestMaster quest) => quest.IsInPlayableTerm(game.Now) && quest.Chapter?.IsInTerm(game.Now) != false;

    private bool IsBelowLimits(QuestMaster quest) =>
        ExecuteLimitInformation.GetRest(quest.ExecuteLimit, CountRuns(quest)) != 0
        && (quest.Chapter is not { } chapter || ExecuteLimitInformation.GetRest(chapter.ExecuteLimit, CountRuns(chapter)) != 0);

    private void CountRun(QuestMaster quest)
    {
        if (quest.ExecuteLimit is not null)
        {
            Player.QuestRuns.Put(quest.QuestId, new() { QuestId = quest.QuestId, ExecuteCount = CountRuns(quest) + 1 });
        }

        if (quest.Chapter is { ExecuteLimit: not null } chapter)
        {
            Player.ChapterRuns.Put(chapter.ChapterId, new() { ChapterId = chapter.ChapterId, ExecuteCount = CountRuns(chapter) + 1 });
        }
    }

    private int CountRuns(QuestMaster quest) => Player.QuestRuns.Find(quest.QuestId)?.ExecuteCount ?? 0;

    private int CountRuns(ChapterMaster chapter) => Player.ChapterRuns.Find(chapter.ChapterId)?.ExecuteCount ?? 0;

    private bool IsMet(ExecuteConditionBase condition) => condition switch
    {
        QuestClear quest => HasCleared(quest.QuestId),
        SalesClear sales => Player.SalesLogs.Find(sales.SalesId) is { IsCleared: true },
        ItemConsume item => game.Inventory.Count(item.ItemId) >= item.Value,
        HavingStockCard card =>
            card.StockIds.Exists(id => game.Inventory.FindHero(id) is not null || game.Inventory.FindSidekick(id) is not null),
        HavingHeroCard card => CardMaster.Find(card.HeroCardId) is { } row && game.Inventory.FindHero(row.StockId) is not null,
        IsLimitBreakCard card => Player.Heroes.Find(card.HeroCardId) is { IsActive: true, LimitBreakCount: > 0 },
        TutorialClear tutorial => Player.Profile.Value.TutorialFlags.HasFlag(tutorial.TargetTutorial),
        // Stamina is judged by what the quest costs today.
        _ => true,
    };
}
