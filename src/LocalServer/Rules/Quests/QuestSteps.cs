using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.LocalServer.Rules;

/// <summary>Builds a quest's steps for the client: the content's data plus the player-specific parts.</summary>
public sealed class QuestSteps(PlayerGame game)
{
    public JObject Create(QuestMaster quest, QuestRun run)
    {
        var step = (JObject)game.Content.Quests[quest.QuestId].Events[run.Step].DeepClone();
        switch ((EventType)(int)step["eventType"]!)
        {
            case EventType.TeamEdit:
                step["questBonus"] = DataJson.ToToken(FindBonuses(quest));
                new TeamStep(game).Complete(step, quest);
                break;
            case EventType.Battle:
                AddBattle(step, quest, run);
                break;
        }

        return step;
    }

    private void AddBattle(JObject step, QuestMaster quest, QuestRun run)
    {
        run.Team ??= new TeamValidator(game).ChooseActive();
        step["team"] = new JObject
        {
            ["member"] = new BattleHeroes(game).Create(run.Team, run.BoostItems, quest.ScoreAttackBonuses),
            ["supportPosition"] = run.SupportPosition,
        };
        step["startAt"] = JapanTime.ToText(game.Now);
        step["questStartAt"] = JapanTime.ToText(run.Begin ?? game.Now);
        step["isCleared"] = game.Quests.HasCleared(quest.QuestId);
        step["canNotRetire"] ??= quest.CanNotRetire;
        step["canNotContinue"] ??= quest.CanNotContinue;
        step["canNotAuto"] ??= quest.CanNotAuto;
        step["canRestart"] ??= quest.CanRestart;
        step["questBonus"] = DataJson.ToToken(FindBonuses(quest));
        if (quest.QuestEffects.Count > 0)
        {
            AddEffects(step, quest, run);
        }

        if (quest.HasScoreAttackBattle)
        {
            step["continuousBattleInformation"] = new ScoreAttack(game).Start(quest);
        }

        if (!game.Quests.IsPaid(quest))
        {
            (step["rewards"], step["drops"]) = (new JArray(), new JArray());
        }
        else if (IsLastBattle(quest, run.Step))
        {
            AddRewards(step, quest, run.Team);
        }
    }

    /// <summary>
    /// Lists the quest's effects. The stage itself sends the chosen ones, so that they outlast every hero and reach those who enter later.
    /// </summary>
    private static void AddEffects(JObject step, QuestMaster quest, QuestRun run)
    {
        step["questEffects"] = new JArray(quest.QuestEffects.Select(effect => new JObject
        {
            ["skillId"] = effect.SkillId,
            ["isBuff"] = effect.IsBuff,
            ["isSelected"] = run.Effects.Contains(effect.SkillId),
        }));
        foreach (var effect in quest.QuestEffects.Where(effect => run.Effects.Contains(effect.SkillId)))
        {
            ((JArray)step["eventCondition"]!).Add(new JObject
            {
                ["skillId"] = effect.SkillId,
                ["conditions"] = new JArray(StageSkill.FindMoment(effect.Skill!.Timing)
                    ?? throw new InvalidOperationException($"A stage sends no skill \"on\" {effect.Skill.Timing}")),
                ["target"] = new JArray(new JObject { ["class"] = nameof(TargetTeamCondition), ["range"] = (int)TargetRange.Team }),
            });
        }
    }

    /// <summary>What the quest itself gives is shown with its last battle.</summary>
    private void AddRewards(JObject step, QuestMaster quest, List<ChosenHero> team)
    {
        var exp = game.Content.Quests[quest.QuestId].Earnings.PlayerExp;
        if (exp > 0)
        {
            ((JArray)step["rewards"]!).Add(DataJson.ToToken(new Reward(ResourceObjectType.PlayerExp, 0, exp)));
        }

        var bonuses = team.SelectMany(member => FindEarnedBonuses(quest, member)).ToList();
        foreach (var drop in quest.Drops.Where(drop => Luck.Strikes(drop.Prob)))
        {
            var more = bonuses.Where(bonus => bonus.Raises(drop)).Sum(bonus => bonus.Bonus);
            var reward = new Reward(drop.Type, drop.ObjectId, drop.Value * game.Quests.GetDropFactor(quest), drop.Bonus + more);
            ((JArray)step["drops"]!).Add(DataJson.ToToken(reward));
        }
    }

    /// <summary>Heroes and sidekicks earn their bonuses whether they are the player's own or borrowed.</summary>
    private IEnumerable<QuestBonusRewardBase> FindEarnedBonuses(QuestMaster quest, ChosenHero member)
    {
        var hero = (int?)member.SupportCard?["heroCardId"] ?? member.HeroCardId;
        var sidekick = (int?)(member.SupportCard?["sidekick"] as JObject)?["sidekickCardId"] ?? member.SidekickCardId;
        return FindBonuses(quest).OfType<QuestBonusRewardBase>()
            .Where(bonus => bonus.IsTarget(CardType.Hero, hero) || (sidekick != 0 && bonus.IsTarget(CardType.Sidekick, sidekick)));
    }

    private bool IsLastBattle(QuestMaster quest, int step) => !game.Content.Quests[quest.QuestId].Events.Skip(step + 1)
        .Any(other => (int)other["eventType"]! == (int)EventType.Battle);

    /// <summary>
    /// The bonuses of the event to which the quest belongs, while it runs. A quest promises more only of what it drops.
    /// </summary>
    private List<QuestBonusBase?> FindBonuses(QuestMaster quest) =>
        EventMaster.FindByChapter(quest.ChapterId, game.Now) is { } festival && Term.IsOpen(game.Now, festival.StartAt, festival.EndAt)
            ? festival.QuestBonusBases.FindAll(bonus => bonus is not QuestBonusRewardBase more || quest.Drops.Exists(more.Raises))
            : [];
}
