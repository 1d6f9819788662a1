/*
 * Checks the paging through the player's teams. TeamIndexerModel lines them up as a ring that
 * begins with the active team or a given one, and PlusIndex and MinusIndex move the current page.
 * The toggle index counts in another order, that of the team ids. CircularList is tested on its
 * own at the end.
 */
using Utility;
using Xunit;

namespace Quillfen.Tests.Data;

public class TeamIndexerModelTests : PlayTest
{
    public TeamIndexerModelTests()
    {
        UserTeam.Load("{1: {teamId: 1}, 2: {teamId: 2}, 3: {teamId: 3}}");
        UserProfile.Instance!.ActiveTeamId = 2;
    }

    [Fact]
    public void PagesGoRoundFromTheActiveTeam()
    {
        var pages = new TeamIndexerModel();
        Assert.Equal("2 3 1", Ids(pages.GetAllTeam()));
        Assert.Equal((1, 2, 3), (pages.GetBeforeTeam().TeamId, pages.GetNowTeam().TeamId, pages.GetAfterTeam().TeamId));

        pages.MinusIndex();
        // Team 1 is last in the ring but has toggle index 0.
        Assert.Equal((1, 0), (pages.GetNowTeam().TeamId, pages.GetToggleIndex()));
        pages.PlusIndex();
        Assert.Equal((2, 1), (pages.GetNowTeam().TeamId, pages.GetToggleIndex()));
    }

    [Fact]
    public void TheInitialTeamComesFirst()
    {
        Assert.Equal("3 1 2", Ids(new TeamIndexerModel(UserTeam.Find(3)).GetAllTeam()));

        var pages = new TeamIndexerModel(new TemporaryQuestTeam());
        // The temporary team, id 1000, opens the ring, while among the toggles it stands just
        // before the active team 2 and so has index 1.
        Assert.Equal("1000 2 3 1", Ids(pages.GetAllTeam()));
        Assert.Equal("1 1000 2 3", Ids(pages.GetAllTeamOrderByToggleIndex()));
        Assert.True(pages.IsNowTeamTemporary());
        Assert.Equal(1, pages.GetTemporaryTeamToggleIndex());
    }

    /// <summary>
    /// The index is taken modulo the length and must not stay negative: -4 % 3 is -1 in C#, which
    /// has to become 2, the place of c.
    /// </summary>
    [Theory]
    [InlineData(-1, "c")]
    [InlineData(3, "a")]
    [InlineData(-3, "a")]
    [InlineData(5, "c")]
    [InlineData(-4, "c")]
    public void ACircularListHasNoEnds(int index, string element)
    {
        var list = new CircularList<string>(["a", "b", "c"]);
        Assert.Equal(element, list[index]);
        list[index] = "new";
        Assert.Single(list, "new");
        // With no elements there is no length to divide by, so the list has to refuse the index
        // before calculating with it.
        Assert.Throws<ArgumentOutOfRangeException>(() => new CircularList<string>([])[index]);
    }

    private static string Ids(IEnumerable<UserTeam> teams) => string.Join(' ', teams.Select(team => team.TeamId));
}
