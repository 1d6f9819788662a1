using Quillfen.Engine.Workshop;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Tests;

/// <summary>The team screen, used by taps. The grown player's first team holds the heroes 101, 111, 105 and 115.</summary>
public abstract class TeamScreenTest : PlayerTest
{
    protected const string SaveTeam = "/api/team/save";

    private protected TeamScreenTest()
    {
    }

    protected TeamEditWindow Window { get; set; } = null!;

    protected TeamEditPresenter Board => Window.SystemTeamEditPresenter ?? Window.InfiniteScrollPresenter.GetNowOpenTeamEditPresenter();

    /// <summary>The stocks of the heroes that the banners show, from top to bottom; 0 where there is none.</summary>
    protected int[] ShownHeroes => [.. Board.BannerArray.OrderByDescending(banner => banner.Place.Position.Y)
        .Select(banner => banner.HeroButton.IsActive ? StockOf(banner.HeroButton.CardId) : 0)];

    protected static int StockOf(int cardId) => cardId / 10;

    /// <summary>Waits for the team screen to which a tap has led.</summary>
    protected void FindWindow()
    {
        Window = Driver.WaitFor("BreakupButton").FindAbove<TeamEditWindow>()!;
        Driver.Settle();
    }

    protected TeamCharacterBanner Banner(int position) => Board.BannerArray[position - 1];

    protected void TapOn(int position, string nameOrText) => Press(Driver.WaitFor(nameOrText, Banner(position).Object));

    protected void Press(string nameOrText)
    {
        Tap(nameOrText);
        Rest();
    }

    protected void Press(SceneObject wanted)
    {
        Driver.Tap(wanted);
        Rest();
    }

    protected void Drag(int from, int to)
    {
        Driver.DragOnto(Banner(from).Object, Banner(to).Object);
        Rest();
    }

    /// <summary>The hero icons of the open picker, by stock.</summary>
    protected Dictionary<int, HeroIconObject> OfferedHeroes() => Offered<HeroIconObject>().ToDictionary(icon => StockOf(icon.CardId));

    protected Dictionary<int, SidekickIconObject> OfferedSidekicks() =>
        Offered<SidekickIconObject>().ToDictionary(icon => StockOf(icon.SidekickId));

    // Nothing settles while the server holds a request.
    private void Rest()
    {
        Driver.Seconds(0.5);
        if (!Server.IsHolding)
        {
            Driver.Settle();
        }
    }

    private List<T> Offered<T>()
        where T : Component => Stage.WindowsOf(Window.SceneName).Top!.FindAll<T>();
}
