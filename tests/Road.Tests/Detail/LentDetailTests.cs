/*
 * Long-presses an icon in a quest's list of supports and checks what the detail window tells of
 * another player's hero or sidekick. Hold prepares the quest, brings the lender's row into view
 * and opens the window, so a test can read the values as soon as it returns.
 */
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Support;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The details of the cards that the server's players lend, opened from a quest's list of supports.</summary>
public sealed class LentDetailTests : PreparationTest
{
    [Theory]
    [InlineData("二階の窓", true, 4)]
    [InlineData("ほら吹き蝶", false, 2)]
    public void ALentHeroShowsWhatItsOwnerAllows(string lender, bool showsValues, int skills)
    {
        Hold("HeroIcon", lender);
        Assert.Equal((showsValues, showsValues), (Driver.Sees("ValuesTab"), Driver.Sees("HPButton")));
        Press("DetailToggle");
        // Slots that are locked or empty have no active block, so only the filled ones are
        // counted.
        Assert.Equal(skills, Driver.FindAll<DetailEquipSlot>().Count(slot => slot.Block.IsActive));

        Press("BackButton");
        // Going back must lead to the list of supports again and not out of the preparation.
        Assert.NotEmpty(Driver.FindAll<BattleSupportBanner>());
    }

    [Fact]
    public void ALentSidekickHasTheRankOfItsRelationAndAProfile()
    {
        Hold("SidekickIcon", "二階の窓");
        var values = Driver.FindAll<SidekickDetailParameterView>().Single();
        Assert.Equal(("100", "6"), (values.Relation.ShownText, values.Rank.ShownText));
        Press("ProfileTab");
        var profile = Driver.FindAll<DetailCharacterView>().Single();
        Assert.All([profile.JobName, profile.IllustratorName, profile.DetailStoryView.Story], text => Assert.NotEmpty(text.ShownText));
    }

    private void Hold(string icon, string lender)
    {
        Prepare(WithNpcs);
        // The list reuses its rows, so a lender further down has no banner until the list is
        // scrolled there. That is why the index comes from the data and not from the screen.
        Driver.FindAll<RecyclingList>().Single().ScrollTo(Lenders.FindIndex(row => row.PlayerName == lender));
        Driver.LongPress(icon, Driver.RowOf<BattleSupportBanner>(lender));
        Driver.Settle();
    }
}
