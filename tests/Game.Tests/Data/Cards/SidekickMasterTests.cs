/*
 * Checks both ways in which SetCard merges one sidekick row into another: overriding takes the
 * other's values, otherwise only gaps such as the resource name and HP are filled.
 */
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class SidekickMasterTests : GameTest
{
    [Theory]
    [InlineData(true, "other", 4, 2)]
    [InlineData(false, "own", 1, 1)]
    public void ARowTakesOverAllOfAnotherOrWhatItLacks(bool isOverride, string name, int rarity, int skillId)
    {
        SkillMaster.Load("{1: {skillId: 1}, 2: {skillId: 2}}");
        var row = new SidekickMaster { Name = "own", Rarity = 1, SkillIds = [1] };
        var other = new SidekickMaster { Name = "other", Rarity = 4, SkillIds = [2], ResourceName = "cat" };
        other.Parameter = new CardParameter { HP = 70 };
        // Reading Skills before the merge makes sure that a list resolved earlier does not survive
        // SetCard.
        Assert.Single(row.Skills);

        row.SetCard(other, isOverride);

        Assert.Equal(
            (name, rarity, skillId, "cat", 70), (row.Name, row.Rarity, row.Skills[0]!.SkillId, row.ResourceName, row.GetHp()));
    }
}
