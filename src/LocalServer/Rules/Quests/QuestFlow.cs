namespace Quillfen.LocalServer.Rules;

/// <summary>Drives the running quest: start, steps and end.</summary>
public sealed class QuestFlow(PlayerGame game)
{
    private const int PriceOfContinue = 50;

    private QuestRun Run
    {
        get => game.Player.Quest.Value;
        set => game.Player.Quest.Value = value;
    }

    /// <summary>The unfinished quest, if any.</summary>
    public int? OpenQuest => Run.QuestId == 0 ? null : Run.QuestId;

    /// <summary>The current step; null after the last.</summary>
    public JToken? Step => Run.Event is { } step ? DataJson.ToToken(step) : null;

    /// <summary>Closes an abandoned quest first, with its rewards if it was played to the end.</summary>
    public void Start(int questId)
    {
        var quest = FindQuest(questId);
        CloseFinished();
        game.Quests.RequirePlayable(quest);
        Begin(questId);
    }

    /// <summary>Makes a quest the running one without asking whether it is open.</summary>
    public void Begin(int questId)
    {
        game.Quests.NoteStart(questId);
        Run = new QuestRun { QuestId = questId, Begin = game.Now };
        Announce();
    }

    /// <summary>Plays a quest from its first step to its end, with the active team and every battle won.</summary>
    public void Win(int questId)
    {
        for (Begin(questId); Run.Event is not null; Run.Step++, Announce())
        {
            if (Run.Event is BattleQuestEvent battle)
            {
                Earn(battle);
            }
        }

        Finish();
    }

    /// <summary>Advances past a step. The client reports the chosen team or the battle result.</summary>
    public void Progress(int questId, Request request)
    {
        Require(questId);
        switch (Run.Event)
        {
            case null:
                throw Refusal.NotNow();
            case TeamEditQuestEvent question:
                TakeTeam(question, request.Read<TeamChoice>("team"));
                break;
            case BattleQuestEvent battle:
                TakeBattle(battle, request.Read<BattleReport>("battleResult"));
                break;
        }

        Run.Step++;
        Announce();
    }

    /// <returns>What the first clear has brought; nothing when the quest had been cleared before.</returns>
    public List<Reward> End(int questId)
    {
        Require(questId);
        return Run.Event is null ? Finish() : throw Refusal.NotNow();
    }

    /// <inheritdoc cref="End"/>
    public List<Reward> Retire(int questId)
    {
        Require(questId);
        var firstRewards = Run.FirstRewards;
        Run = new QuestRun();
        return firstRewards;
    }

    /// <summary>
    /// Ends a won battle's quest and fights the same battle once more, without the boost items that the first run used up.
    /// </summary>
    public JToken? Restart(int questId, BattleReport report)
    {
        Require(questId);
        var quest = FindQuest(questId);
        if (Run.Event is not BattleQuestEvent { CanRestart: true } battle || !report.IsWin)
        {
            throw Refusal.NotNow();
        }

        TakeBattle(battle, report);
        var (step, team, support, effects) = (Run.Step, Run.Team, Run.SupportPosition, Run.Effects);
        var firstRewards = Finish();
        game.Quests.RequirePlayable(quest);
        Run = new QuestRun
        {
            QuestId = questId,
            Begin = game.Now,
            Step = step,
            Team = team,
            SupportPosition = support,
            Effects = effects,
            FirstRewards = firstRewards,
        };
        Announce();
        return Step;
    }

    /// <summary>Continues a lost battle.</summary>
    public void Continue()
    {
        if (Run.Event is not BattleQuestEvent { CanNotContinue: false })
        {
            throw Refusal.NotNow();
        }

        game.Inventory.SpendSparks(PriceOfContinue);
    }

    /// <summary>Counts a battle of a series. The next one is part of the same step.</summary>
    public JObject ContinueSeries(int questId, int stage, BattleReport report)
    {
        Require(questId);
        if (Run.Event is not BattleQuestEvent { IsContinuousBattle: true } battle)
        {
            throw Refusal.NotNow();
        }

        report.Check(game.Player.Id, battle);
        var next = (JObject)DataJson.ToToken(new ScoreAttack(game).Continue(FindQuest(questId), battle, stage, report.Statistics));
        next["eventType"] = (int)EventType.ContinuousBattle;
        return next;
    }

    /// <summary>Ends a quest whose last step is done, and one that an update of the game has taken away.</summary>
    public void CloseFinished()
    {
        if (Run.QuestId != 0 && !game.Content.Quests.ContainsKey(Run.QuestId))
        {
            Run = new QuestRun();
            game.MessageBox.TellOfEnd("公演");
        }

        if (Run.QuestId != 0 && Run.Event is null)
        {
            Finish();
        }
    }

    private void Require(int questId)
    {
        if (Run.QuestId == 0 || Run.QuestId != questId)
        {
            throw Refusal.NotNow();
        }
    }

    private QuestMaster FindQuest(int questId) =>
        game.Content.Quests.ContainsKey(questId) && QuestMaster.Find(questId) is { } quest ? quest : throw Refusal.BadInput();

    private void Announce()
    {
        var steps = game.Content.Quests[Run.QuestId].Events;
        Run.Event = Run.Step < steps.Count ? new QuestSteps(game).Create(FindQuest(Run.QuestId), Run) : null;
    }

    private void TakeTeam(TeamEditQuestEvent question, TeamChoice choice)
    {
        var quest = FindQuest(Run.QuestId);
        if (choice.BoostItems.DistinctBy(boost => boost.ItemId).Count() < choice.BoostItems.Count)
        {
            throw Refusal.BadInput();
        }

        foreach (var boost in choice.BoostItems.FindAll(boost => boost.UseValue != 0))
        {
            var limit = quest.BoostItems.Find(item => item.ItemId == boost.ItemId)?.LimitValue ?? 0;
            if (boost.UseValue < 0 || boost.UseValue > limit)
            {
                throw Refusal.BadInput();
            }

            if (boost.UseValue > game.Inventory.Count(boost.ItemId))
            {
                throw Refusal.NotEnough();
            }
        }

        Run.Team = new TeamValidator(game).Choose(choice, question);
        Run.SupportPosition = choice.SupportPosition;
        Run.BoostItems = choice.BoostItems.FindAll(boost => boost.UseValue > 0);
        Run.Effects = [.. choice.QuestEffects.Intersect(quest.QuestEffects.Select(effect => effect.SkillId))];
    }

    private void TakeBattle(BattleQuestEvent battle, BattleReport report)
    {
        report.Check(game.Player.Id, battle);
        Run.IsLost = !report.IsWin;
        if (!Run.IsLost)
        {
            Earn(battle);
        }
    }

    private void Earn(BattleQuestEvent battle) => Run.Earned.AddRange([.. battle.Rewards!, .. battle.Drops!]);

    /// <summary>A quest whose last battle was lost brings nothing and costs nothing.</summary>
    /// <inheritdoc cref="End"/>
    private List<Reward> Finish()
    {
        var (run, quest) = (Run, FindQuest(Run.QuestId));
        Run = new QuestRun();
        if (run.IsLost)
        {
            return run.FirstRewards;
        }

        var begin = run.Begin ?? game.Now;
        game.Quests.Pay(quest, quest.GetNeedStamina(begin));
        foreach (var boost in run.BoostItems)
        {
            game.Inventory.Spend(boost.ItemId, Math.Min(boost.UseValue, game.Inventory.Count(boost.ItemId)));
        }

        if (game.Quests.IsPaid(quest))
        {
            Reward(quest, run);
        }

        game.Quests.NoteClear(quest, JapanTime.Day(begin));
        return run.FirstRewards;
    }

    private void Reward(QuestMaster quest, QuestRun run)
    {
        if (!quest.HasBattle)
        {
            game.Growth.AddPlayerExp(game.Content.Quests[quest.QuestId].Earnings.PlayerExp);
        }

        BattleRewards.Share(game, run.Earned, run.Team ?? []);
        if (!game.Quests.HasCleared(quest.QuestId))
        {
            run.FirstRewards = BattleRewards.Share(game, FindFirstRewards(quest), run.Team ?? []);
        }

        if (game.Quests.PaysFriendPoints(quest) && run.Team?.Find(hero => hero.SupportCard is not null) is { SupportCard: { } support })
        {
            ThankFor(support.PlayerId);
        }
    }

    private List<Reward> FindFirstRewards(QuestMaster quest) =>
        RewardOverwrites.Apply(
            quest.OriginalRewards,
            quest.OverwriteRewards,
            overwrite => overwrite.Conditions.OfType<Quillfen.Game.Data.Quest.Reward.QuestClear>()
                .All(condition => game.Player.QuestLogs.Find(condition.QuestId) is { IsCleared: true }));

    /// <summary>Using a support hero earns friend points.</summary>
    private void ThankFor(int supporter)
    {
        if (game.Content.Friends.ContainsKey(supporter))
        {
            game.Inventory.AddItem(ItemIds.FriendPoint, new FriendRules(game).GetFriendPoints(supporter));
        }
    }
}
