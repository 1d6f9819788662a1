using Xunit;

namespace Quillfen.Tests;

/// <summary>
/// Candy by the day, from the tables, once the heroes stand at their caps: then experience comes back as candy, and jobs bring it while
/// nobody plays.
/// </summary>
public class JobBalanceTests : GameTest
{
    private const int Practice = 201, Team = 5, Month = 30;

    /// <summary>The slots that the first two acts open. Each takes the best job anew as soon as it ends.</summary>
    private const int Slots = 4;

    /// <summary>Some jobs pay half as much again, and a few the double.</summary>
    private const double Luck = 1.17;

    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    public JobBalanceTests()
    {
        foreach (var (name, table) in SampleGame.Data.Tables)
        {
            MasterDataLoader.DeployMasterData(name, table.ToString());
        }
    }

    [Fact]
    public void InTheFirstMonthPracticeBringsMoreThanJobsAndThereIsUseForBoth()
    {
        var practice = QuestMaster.GetAllValues().Where(quest => quest.ChapterId == Practice).Max(PracticeByDay);
        var jobs = Slots * SalesMaster.GetAllDatas().Values.Max(JobByDay);
        Assert.InRange(jobs, practice / 5, practice / 2);

        var heroes = CardMaster.GetAllValues().DistinctBy(card => card.StockId).Count();
        var need = heroes * HeroCardExpMaster.Find(HeroCardExpMaster.Rank6MaxLv)!.TotalExp;
        Assert.True(Month * jobs < need / 2.0, $"A month of jobs brings {Month * jobs:N0} of the {need:N0} that all heroes need");
    }

    private static double PracticeByDay(QuestMaster quest)
    {
        var rewards = SampleGame.Data.Server["quests"][$"{quest.QuestId}"]!["events"]!
            .SelectMany(step => step["rewards"]?.ToObject<List<Reward>>() ?? []).ToList();
        return Day.TotalSeconds / UserStamina.REPAIR_RATE / quest.OriginalNeedStamina * CandyOf(rewards, Team);
    }

    private static double JobByDay(SalesMaster job)
    {
        var bonus = job.Bonuses!.Sum(one => one!.Values.Max(value => value.UpwardRate));
        return Day.TotalSeconds / job.RequiredTime * CandyOf(job.Rewards, job.CharacterLimitNumber) * Luck * (100 + bonus) / 100;
    }

    private static int CandyOf(IEnumerable<Reward> rewards, int heroes) => rewards.Sum(reward =>
        reward.Type == ResourceObjectType.CardExp ? reward.Value * heroes : reward.ObjectId == ItemIds.CardExp ? reward.Value : 0);
}
