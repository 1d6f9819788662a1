/*
 * Checks how skill entries are followed along their condition and next links, and how removing an
 * achieved entry takes its successors with it. The table holds a chain 5, 7, 10 and a ring of 1
 * and 2 with a way out to 3.
 */
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class SkillTreeTests
{
    public SkillTreeTests() => SkillUpgradeMaster.Load("""
        {"10": {"skillEntryId": 10, "conditionIds": [7, 99]},
         "7": {"skillEntryId": 7, "conditionIds": [5], "nextEntryIds": [10]},
         "5": {"skillEntryId": 5, "nextEntryIds": [7]},
         "1": {"skillEntryId": 1, "nextEntryIds": [2]},
         "2": {"skillEntryId": 2, "nextEntryIds": [1, 3]}}
        """);

    [Fact]
    public void LinksAreFollowedToTheirEnds()
    {
        // Entry 99 has no row but is still listed as a condition. An entry without conditions
        // gives null, not an empty list.
        Assert.Equal([5, 7, 99], SkillUpgradeMaster.Find(10)!.GetAllConditionEntryIds()!);
        Assert.Null(SkillUpgradeMaster.Find(5)!.GetAllConditionEntryIds());
    }

    /// <summary>
    /// Entry 1 is in its own result because 2 leads back to it; the walk must stop there or it
    /// would never end.
    /// </summary>
    [Fact]
    public void LinksInARingAreFollowedOnce() =>
        Assert.Equal([1, 2, 3], SkillUpgradeMaster.Find(1)!.GetAllNextEntryIds()!);

    [Theory]
    [InlineData(5, new[] { 5, 7, 10 }, new[] { 4 })]
    [InlineData(10, new[] { 10 }, new[] { 5, 4, 7 })]
    public void RemovingAnEntryTakesAllThatFollowIt(int entryId, int[] removed, int[] rest)
    {
        var card = new UserHeroCard { SkillUpgradeStatus = new() { AchievedSkillEntryIds = [5, 4, 10, 7] } };

        Assert.Equal(removed, card.RemoveStatusSkillUpgradeIds(entryId));
        Assert.Equal(rest, card.AfterRemoveStatusSkillUpgradeIds(entryId));
    }
}
