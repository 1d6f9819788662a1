using Quillfen.Game.Battle;

namespace Quillfen.LocalServer.Rules;

/// <summary>Quests that are played for points: a series of battles, won or lost.</summary>
public sealed class ScoreAttack(PlayerGame game)
{
    // What a point of each counter is worth. The names are shown as they are.
    private static readonly (string Name, Func<BattleStatistics, int> Count, int Points)[] Rules =
    [
        ("ダメージ", battle => battle.TotalAttackDamage, 1),
        ("コンボ", battle => battle.MaxComboCount, 500),
        ("VIEW", battle => battle.TotalStoreView, 2),
    ];

    /// <summary>The current round and the next, for each scheduled chapter.</summary>
    public JArray DescribeSchedule() => new(game.Content.News.ScoreAttacks.Select(DescribeRounds));

    /// <summary>Each round has records of its own.</summary>
    public void ChangeDay(DateOnly last, DateOnly today)
    {
        foreach (var scoreAttack in game.Content.News.ScoreAttacks)
        {
            var (from, to) = (scoreAttack.GetStart(last), scoreAttack.GetStart(today));
            if (from != to)
            {
                FindScores(scoreAttack.ChapterId).ForEach(score => ChangeRound(score, from, to));
            }
        }
    }

    /// <summary>Stages are counted from 0.</summary>
    public static ContinuousBattleInformation Start(QuestMaster quest) =>
        new() { BattleScores = [], LastBattleNo = Math.Max(quest.ScoreAttackBattleCount, 1) - 1 };

    /// <summary>
    /// Counts a battle and announces the next one, or the whole score after the last. A stage that is reported again, because
    /// the answer was lost, gets the same answer and is not counted twice.
    /// </summary>
    /// <exception cref="Refusal">It isn't the battle's stage.</exception>
    public ContinuousBattleQuestEvent Continue(QuestMaster quest, BattleQuestEvent battle, int stage, BattleStatistics statistics)
    {
        var series = battle.ContinuousBattleInfo!;
        var (scores, isOver) = (series.BattleScores!, stage >= series.LastBattleNo);
        if (stage == scores.Count && stage <= series.LastBattleNo)
        {
            scores.Add(Judge(quest, statistics));
            series.NowBattleNo = isOver ? stage : stage + 1;
            series.TotalScore = isOver ? Finish(quest, scores.Sum(score => score.SumScore)) : null;
        }
        else if (stage != scores.Count - 1)
        {
            throw Refusal.BadInput();
        }

        return new() { BattleEvent = isOver ? null : battle, ContinuousBattleInfo = series };
    }

    private List<UserQuestScore> FindScores(int chapterId) =>
        [.. game.Player.QuestScores.All.Where(score => QuestMaster.Find(score.QuestId)?.ChapterId == chapterId)];

    private void ChangeRound(UserQuestScore score, DateOnly from, DateOnly to)
    {
        var earlier = game.Player.EarlierScores.Find(score.QuestId) ?? new();
        var next = earlier.Change(new() { Start = from, Score = score }, round => round.Start == to)?.Score;
        game.Player.EarlierScores.Put(score.QuestId, earlier);
        game.Player.QuestScores.Put(
            score.QuestId, next ?? new() { QuestId = score.QuestId, PrevScore = score.PrevScore, IsReset = true });
    }

    private JObject DescribeRounds(ScoreAttackRecipe scoreAttack)
    {
        var start = scoreAttack.GetStart(JapanTime.Day(game.Now));
        return new JObject
        {
            ["scoreAttackGroupId"] = scoreAttack.ScoreAttackGroupId,
            ["now"] = DescribeRound(start),
            ["next"] = DescribeRound(start.AddDays(scoreAttack.Days)),
        };

        JObject DescribeRound(DateOnly first) => new()
        {
            ["chapterId"] = scoreAttack.ChapterId,
            ["bannerResourceName"] = scoreAttack.BannerResourceName,
            ["startAt"] = JapanTime.ToTerm(first),
            ["endAt"] = JapanTime.ToTerm(first.AddDays(scoreAttack.Days)),
        };
    }

    private static BattleScore Judge(QuestMaster quest, BattleStatistics statistics)
    {
        var scores = Rules.ToDictionary(rule => rule.Name, rule => rule.Count(statistics) * rule.Points);
        return new()
        {
            Scores = new(scores, StringComparer.Ordinal),
            Estimation = quest.GetScoreAttackEstimationIconAddress(scores.Values.Sum()) ?? "",
        };
    }

    private TotalScore Finish(QuestMaster quest, int total)
    {
        var best = game.Player.QuestScores.Find(quest.QuestId);
        var isRecord = best is null || best.IsReset || total > best.MaxScore;
        game.Player.QuestScores.Put(quest.QuestId, new UserQuestScore
        {
            QuestId = quest.QuestId,
            PrevScore = total,
            MaxScore = isRecord ? total : best!.MaxScore,
        });
        return new()
        {
            Score = total,
            IsNewRecord = isRecord,
            Estimation = quest.GetScoreAttackEstimationIconAddress(total) ?? "",
        };
    }
}
