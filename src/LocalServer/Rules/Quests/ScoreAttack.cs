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

    public JObject Start(QuestMaster quest) => Describe(quest, [], 0);

    /// <summary>
    /// Counts a battle and announces the next one, or the whole score after the last. A stage that is reported again, because
    /// the answer was lost, gets the same answer and is not counted twice.
    /// </summary>
    public JObject Continue(QuestMaster quest, QuestRun run, int stage, BattleReport report)
    {
        var battle = run.Event!;
        var scores = (JArray)battle["continuousBattleInformation"]!["battleScores"]!.DeepClone();
        var isOver = stage >= LastStage(quest);
        if (stage == scores.Count && stage <= LastStage(quest))
        {
            scores.Add(Judge(quest, report));
            var next = Describe(quest, scores, isOver ? stage : stage + 1);
            if (isOver)
            {
                next["totalScore"] = Finish(quest, scores);
            }

            battle["continuousBattleInformation"] = next;
        }
        else if (stage != scores.Count - 1)
        {
            throw Refusal.BadInput();
        }

        var answer = new JObject
        {
            ["eventType"] = (int)EventType.ContinuousBattle,
            ["continuousBattleInformation"] = battle["continuousBattleInformation"]!.DeepClone(),
        };
        if (!isOver)
        {
            answer["battleEvent"] = battle.DeepClone();
        }

        return answer;
    }

    private List<UserQuestScore> FindScores(int chapterId) =>
        [.. game.Player.QuestScores.All.Where(score => QuestMaster.Find(score.QuestId)?.ChapterId == chapterId)];

    private void ChangeRound(UserQuestScore score, DateOnly from, DateOnly to)
    {
        var earlier = game.Player.EarlierScores.Find(score.QuestId) ?? new();
        var next = earlier.Change(new() { Start = from, Score = score }, round => round.Start == to)?.Score;
        game.Player.EarlierScores.Save(score.QuestId, earlier);
        game.Player.QuestScores.Save(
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

    private static JObject Describe(QuestMaster quest, JArray scores, int stage) => new()
    {
        ["battleScores"] = scores,
        ["nowBattleNo"] = stage,
        ["lastBattleNo"] = LastStage(quest),
    };

    /// <summary>Stages are counted from 0.</summary>
    private static int LastStage(QuestMaster quest) => Math.Max(quest.ScoreAttackBattleCount, 1) - 1;

    private static JObject Judge(QuestMaster quest, BattleReport report)
    {
        var scores = Rules.ToDictionary(rule => rule.Name, rule => rule.Count(report.Statistics) * rule.Points);
        return new JObject
        {
            ["scores"] = JObject.FromObject(scores),
            ["estimation"] = quest.GetScoreAttackEstimationIconAddress(scores.Values.Sum()),
        };
    }

    private JObject Finish(QuestMaster quest, JArray scores)
    {
        var total = scores.Sum(score => score["scores"]!.Children<JProperty>().Sum(item => (int)item.Value));
        var best = game.Player.QuestScores.Find(quest.QuestId);
        var isRecord = best is null || best.IsReset || total > best.MaxScore;
        game.Player.QuestScores.Save(quest.QuestId, new UserQuestScore
        {
            QuestId = quest.QuestId,
            PrevScore = total,
            MaxScore = isRecord ? total : best!.MaxScore,
        });
        return new JObject
        {
            ["score"] = total,
            ["isNewRecord"] = isRecord,
            ["estimation"] = quest.GetScoreAttackEstimationIconAddress(total)
        };
    }
}
