/*
 * Turns one step of a quest's content into the event that the client receives. Create picks the
 * step by the run's position and branches on its type: a team selection goes through TeamStep, a
 * battle is built here, and other steps are converted as they are written. A battle is filled in a
 * fixed order: the fighters, the quest's settings, the battle's own data, then the effects and
 * rewards that are added on top. The run is shared state: building a battle reads its chosen
 * effects and boost items and replaces its team.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.LocalServer.Rules;

/// <summary>Builds a quest's steps for the client: the content's data plus the player-specific parts.</summary>
public sealed class QuestSteps(PlayerGame game)
{
    public IQuestEvent? Create(QuestMaster quest, QuestRun run)
    {
        // The clone keeps the content intact for later runs, since TeamStep replaces tokens inside
        // the object it is given.
        var written = (JObject)game.Content.Quests[quest.QuestId].Events[run.Step].DeepClone();
        switch (QuestCourse.TypeOf(written))
        {
            case EventType.TeamEdit:
                var choice = new TeamStep(game).Create(written, quest);
                choice.QuestBonusBases = FindBonuses(quest);
                return choice;
            case EventType.Battle:
                return CreateBattle(written, quest, run);
            default:
                return QuestEvent.CreateEvent(written);
        }
    }

    private BattleQuestEvent CreateBattle(JObject written, QuestMaster quest, QuestRun run)
    {
        // The result is stored in the run before anything reads it, so the battle's members and
        // the bonuses on its drops come from the same heroes, even when a saved team had to step
        // in.
        run.Team = new TeamValidator(game).FindFighters(run.Team);
        var battle = new BattleQuestEvent
        {
            CanNotRetire = quest.CanNotRetire,
            CanNotContinue = quest.CanNotContinue,
            CanNotAuto = quest.CanNotAuto,
            CanRestart = quest.CanRestart,
            Team = new()
            {
                Member = new BattleHeroes(game).Create(run.Team, run.BoostItems, quest.ScoreAttackBonuses),
                SupportPosition = run.SupportPosition,
            },
            StartAtStr = JapanTime.ToText(game.Now),
            QuestStartAtStr = JapanTime.ToText(run.Begin ?? game.Now),
            IsCleared = game.Quests.HasCleared(quest.QuestId),
            QuestBonusBases = FindBonuses(quest),
            ContinuousBattleInfo = quest.HasScoreAttackBattle ? ScoreAttack.Start(quest) : null,
        };
        // What a battle itself forbids or allows counts before the quest's word.
        DataJson.Fill(battle, written);
        // Effects and rewards must follow the fill, because they append to lists that the battle's
        // own data can supply.
        if (quest.QuestEffects.Count > 0)
        {
            AddEffects(battle, quest, run);
        }

        // A quest that pays once and is already cleared loses even the rewards written in the
        // battle itself. Otherwise those stay, and the last battle adds the quest's own.
        if (!game.Quests.IsPaid(quest))
        {
            (battle.Rewards, battle.Drops) = ([], []);
        }
        else if (IsLastBattle(quest, run.Step))
        {
            AddRewards(battle, quest, run.Team);
        }

        return battle;
    }

    /// <summary>
    /// Lists the quest's effects. The stage itself sends the chosen ones, so that they outlast every hero and reach those who enter later.
    /// </summary>
    private static void AddEffects(BattleQuestEvent battle, QuestMaster quest, QuestRun run)
    {
        battle.QuestEffects = quest.QuestEffects.ConvertAll(effect => new QuestEffectStatus
        {
            SkillId = effect.SkillId,
            IsBuff = effect.IsBuff,
            IsSelected = run.Effects.Contains(effect.SkillId),
        });
        // Only chosen effects become stage skills, while the list above holds the others too,
        // unselected. A timing without a matching stage moment throws.
        foreach (var effect in quest.QuestEffects.Where(effect => run.Effects.Contains(effect.SkillId)))
        {
            battle.EventCondition!.Add(new JObject
            {
                ["skillId"] = effect.SkillId,
                ["conditions"] = new JArray(StageSkill.FindMoment(effect.Skill!.Timing)
                    ?? throw new InvalidOperationException($"A stage sends no skill \"on\" {effect.Skill.Timing}")),
                ["target"] = new JArray(new JObject { ["class"] = nameof(TargetTeamCondition), ["range"] = (int)TargetRange.Team }),
            });
        }
    }

    /// <summary>What the quest itself gives is shown with its last battle.</summary>
    private void AddRewards(BattleQuestEvent battle, QuestMaster quest, List<ChosenHero> team)
    {
        var exp = game.Content.Quests[quest.QuestId].Earnings.PlayerExp;
        if (exp > 0)
        {
            battle.Rewards!.Add(new Reward(ResourceObjectType.PlayerExp, 0, exp));
        }

        // Bonuses are gathered member by member, so one that two members match is in the list
        // twice.
        var bonuses = team.SelectMany(member => FindEarnedBonuses(quest, member)).ToList();
        foreach (var drop in quest.Drops.Where(drop => Luck.Strikes(drop.Prob)))
        {
            var more = bonuses.Where(bonus => bonus.Raises(drop)).Sum(bonus => bonus.Bonus);
            // The campaign factor multiplies the amount only, and bonuses are summed apart. With a
            // value of 3, a factor of 2, an own bonus of 1 and two matches of 2 each, the drop has
            // 6 and a bonus of 5.
            battle.Drops!.Add(new(drop.Type, drop.ObjectId, drop.Value * game.Quests.GetDropFactor(quest), drop.Bonus + more));
        }
    }

    /// <summary>Heroes and sidekicks earn their bonuses whether they are the player's own or borrowed.</summary>
    private IEnumerable<QuestBonusRewardBase> FindEarnedBonuses(QuestMaster quest, ChosenHero member)
    {
        var hero = member.SupportCard?.CardId ?? member.HeroCardId;
        var sidekick = member.SupportCard?.SideKick?.CardId ?? member.SidekickCardId;
        // A sidekick id of 0 means none and is never compared with a bonus's targets.
        return FindBonuses(quest).OfType<QuestBonusRewardBase>()
            .Where(bonus => bonus.IsTarget(CardType.Hero, hero) || (sidekick != 0 && bonus.IsTarget(CardType.Sidekick, sidekick)));
    }

    /// <summary>
    /// Steps of other types may still follow the last battle. With team, battle, story, battle,
    /// story, step 1 gives false and step 3 true.
    /// </summary>
    private bool IsLastBattle(QuestMaster quest, int step) => !game.Content.Quests[quest.QuestId].Events.Skip(step + 1)
        .Any(other => QuestCourse.TypeOf(other) == EventType.Battle);

    /// <summary>
    /// The bonuses of the event to which the quest belongs, while it runs. A quest promises more only of what it drops.
    /// </summary>
    private List<QuestBonusBase?> FindBonuses(QuestMaster quest) =>
        EventMaster.FindByChapter(quest.ChapterId, game.Now) is { } festival && Term.IsOpen(game.Now, festival.StartAt, festival.EndAt)
            ? festival.QuestBonusBases.FindAll(bonus => bonus is not QuestBonusRewardBase more || quest.Drops.Exists(more.Raises))
            : [];
}
