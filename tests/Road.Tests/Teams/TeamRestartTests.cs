/*
 * Checks from the title screen that a team changed by fast drags survives a return to the title
 * and a new login. The test plays through to the team board, swaps banners, compares the order at
 * once, then goes back, empties the local team data and logs in again. The board found after that
 * must show the same heroes.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The team screen from the title, with a server in a process of its own.</summary>
public sealed class TeamRestartTests : TitleTest
{
    private TeamEditPresenter Board => Driver.FindAll<TeamEditPresenter>().Single(board => board.NowSelect);

    private int[] ShownHeroes => [.. Board.BannerArray.Select(banner => banner.HeroButton.IsActive ? banner.HeroButton.CardId : 0)];

    [Fact]
    public void AfterQuickChangesTheNextLoginShowsTheSameTeam()
    {
        Run(EarlierStart.Play);
        Run(GameStart.Open);
        Tap("TapArea");
        EndHomeTutorial();
        OpenTeams();
        var before = ShownHeroes;
        foreach (var (from, to) in new[] { (0, 1), (4, 0), (2, 3) })
        {
            Driver.DragOnto(Board.BannerArray[from].Object, Board.BannerArray[to].Object, seconds: 0.1);
            Driver.Seconds(0.2);
        }

        // Each drag swaps two banners. From a b c d e, the drag 0 to 1 gives b a c d e, 4 to 0
        // gives e a c d b, and 2 to 3 gives e a d c b.
        int[] shown = [before[4], before[0], before[3], before[2], before[1]];
        Assert.Equal(shown, ShownHeroes);
        Driver.Settle();

        NetworkCanceledException.GoTitle();
        Driver.WaitFor("TapArea");
        // Without this the second board could show the team still held in memory, and the login
        // would prove nothing.
        UserTeam.Load("{}");
        Tap("TapArea");
        CloseLoginBoardAndNews();
        OpenTeams();
        Assert.Equal(shown, ShownHeroes);
        Assert.Equal(1, Board.NowDrawTeam.SupportPosition);
    }

    private void OpenTeams()
    {
        Tap("Team");
        Driver.WaitFor("BreakupButton");
        Driver.Settle();
    }
}
