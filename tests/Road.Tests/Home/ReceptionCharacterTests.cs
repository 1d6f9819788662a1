/*
 * Checks who receives the player at home after a choice in the character window. Each test opens
 * that window from the home screen, picks or clears a character, leaves by the back button and
 * reads the speaker on the home screen. Picking changes only the window; the choice goes to the
 * server on leaving, so Speaker is worth reading only after Leave.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Home;
using Xunit;

namespace Quillfen.Tests;

public sealed class ReceptionCharacterTests : PlayerTest
{
    private const string Register = "/api/user/home/character";

    private HomeCharacterChangePresenter Window => Driver.FindAll<HomeCharacterChangePresenter>().Single();

    private HomeCharacterPresenter Home => Driver.FindAll<HomeCharacterPresenter>().Single();

    private string Speaker => Home.Speaker.Value;

    [Fact]
    public void AChosenSidekickStandsFirstAndAfterClearingTheTeamsFirstHeroDoes()
    {
        // Gives the team a known hero, stock 111, who must step in once the sidekick is cleared.
        Start(changes: """{ "teams": { "1": [{ "hero": 111 }] } }""");
        OpenFromHome();
        var name = ChooseSidekick();
        Assert.Equal(UserSidekickCard.GetAllDatas().Count - 1, Window.SidekickCardSelector.Controller.ShownCount);
        Tap("ChangeButton");
        // The sidekick is already chosen here, yet nothing has been sent.
        Assert.Empty(Server.BodiesOf(Register));
        Leave();
        Assert.Equal((name, true), (Speaker, Driver.Sees("ChangeButtonEnable")));

        Tap("ReceptionButton");
        Tap("RemoveButton");
        Assert.Equal((true, false, false), (Driver.Sees("EmptyPlaceholder"), Driver.Sees("Plate"), Window.SkinChangeButton.Interactable));
        Leave();
        Assert.Equal((UserHeroCard.FindByStock(111)!.Name, false), (Speaker, Driver.Sees("ChangeButtonEnable")));
    }

    [Fact]
    public void AfterAnEmptyStageTheFirstToStandThereSaysAnotherLineWhenAsked()
    {
        Start(changes: """{ "teams": { "1": [] } }""");
        OpenFromHome();
        var name = ChooseSidekick();
        Leave();
        var said = Home.SerifText.TextKey;
        Tap("SerifChangeButton");
        Assert.Equal(name, Speaker);
        Assert.NotEqual(said, Home.SerifText.TextKey);
    }

    [Fact]
    public void ARefusedChoiceClosesTheWindowAndChangesNothing()
    {
        OpenFromHome();
        var before = Window.NameBarController.NameText.Value;
        ChooseSidekick();
        // Set up just before the back button, whose tap sends the choice.
        Server.RefuseNext(Register);
        Driver.Tap(Window.BackButton.Object);
        Driver.WaitFor("ErrorWindow");
        Driver.Tap(Host.Scenes.FindFirst<WebErrorWindowPresenter>()!.CancelButton.Object);
        Driver.Settle();
        Assert.Equal(before, Speaker);
    }

    [Fact]
    public void TheSkinButtonOpensTheChosenHerosSkinsAndTheChoiceOutlastsThem()
    {
        OpenFromHome();
        var icon = Driver.FindAll<HeroIconObject>().ElementAt(1);
        Driver.Tap(icon.Object);
        Driver.Settle();
        var (name, opened) = (Window.NameBarController.NameText.Value, new List<WindowMessage>());
        // Subscribed only after the hero is chosen, so the list holds nothing but the window that
        // the skin button opens.
        using var watch = Messenger.Receive<WindowMessage>().Subscribe(opened.Add);

        Tap("SkinChangeButton");
        var message = Assert.Single(opened);
        Assert.Equal(("HeroSkinChangeWindow", name), (message.Address, UserHeroCard.Find(message.Read<int>("heroId"))!.Name));

        Driver.Settle();
        // Closes the skin window in front, so that Leave finds the character window beneath it.
        WindowMessage.CreateDestroyWindowMessage(HomeScene).Publish();
        Driver.Settle();
        Leave();
        Assert.Equal(name, Speaker);
    }

    private void OpenFromHome()
    {
        StartHome();
        Tap("ReceptionButton");
        Driver.Settle();
    }

    /// <summary>
    /// Picks the first sidekick in the list and returns the name that the window then shows. The
    /// choice is not registered until Leave.
    /// </summary>
    private string ChooseSidekick()
    {
        Tap("ChangeButton");
        Driver.Settle();
        Driver.Tap(Driver.FindAll<SidekickIconObject>().First().Object);
        Driver.Settle();
        return Window.NameBarController.NameText.Value;
    }

    private void Leave()
    {
        Driver.Tap(Window.BackButton.Object);
        Driver.Settle();
    }
}
