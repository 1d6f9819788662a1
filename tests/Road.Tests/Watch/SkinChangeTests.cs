/*
 * Tests the skin windows of heroes and sidekicks: which skin a tap shows, what is saved on
 * closing, and how the windows behave when a save is refused, slow or not needed. Taps change only
 * the picture at first; closing the window sends the choice, and only if it differs from the saved
 * one. Most tests open a window, tap through Choose or Tap, leave through the close button, and
 * then compare the user's cards with the requests the server received.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Character.Detail.HeroSkin;
using Xunit;

namespace Quillfen.Tests;

public sealed class SkinChangeTests : PlayerTest
{
    private const string HeroWindow = "HeroSkinChangeWindow", SidekickWindow = "SidekickSkinChangeWindow";
    private const string SaveHero = "/api/card/hero/visual", SaveSidekick = "/api/card/sidekick/visual";
    private const int Honori = 1016, Chuhachi = 2016;

    private ImagePattern Shown => Driver.FindAll<CharacterDicingImage>().Single().GetPattern();

    [Fact]
    public void TapsGoRoundAGroupAndAnotherFigureBeginsInItsDefaultSkin()
    {
        Open(HeroWindow);
        var first = Shown.VisualType;
        // Costume 2 holds the skins 2 and 3, costume 1 holds 0 and 1. A tap on the current costume
        // goes to its next skin and from the last back to the first; a tap on the other begins
        // with its first. Select runs each tap only as the comparison asks for it, so they happen
        // in order.
        Assert.Equal([2, 3, 2, 0, 1, 2], new[] { "衣装2", "衣装2", "衣装2", "衣装1", "衣装1", "衣装2" }.Select(Choose));

        Assert.Equal(0, Choose("VisualButton"));
        Assert.NotEqual(first, Shown.VisualType);
        var figure = Shown.VisualType;
        // The new figure stands in skin 0, so this tap moves it on to skin 1, the one expected on
        // the card.
        Choose("衣装1");
        Close();

        // All the taps together lead to one request, sent on closing.
        Assert.Single(Server.BodiesOf(SaveHero));
        var card = UserHeroCard.Find(Honori)!;
        // The picture gives its figure as a number in text, so the card's value is turned into the
        // same form.
        Assert.Equal((figure, 1), ($"{(int)card.VisualType}", card.SkinId));
    }

    [Fact]
    public void NobodyIsToldOfANewFigureInTheOldSkin()
    {
        Start();
        var hero = UserHeroCard.Find(Honori)!;
        (hero.VisualType, hero.SkinId) = (VisualType.Stand, 2);
        var (model, told) = (new HeroSkinSelectModel(hero), new List<(VisualType, int)>());
        model.Choice.Subscribe(choice => told.Add(choice));
        model.SetNowSelectVisualType(VisualType.Still);
        // The first entry comes from subscribing, which reports the current choice. The change
        // then arrives as one step; an entry (Still, 2) would name a skin chosen for the other
        // figure.
        Assert.Equal([(VisualType.Stand, 2), (VisualType.Still, 0)], told);
    }

    [Fact]
    public void ASidekickIsSavedInTheSkinOfItsButtonAndOpensInItAgain()
    {
        Open(SidekickWindow);
        Assert.Equal(2, Choose("衣装2"));
        Close();
        Assert.Equal(2, UserSidekickCard.Find(Chuhachi)!.SkinId);

        Open(SidekickWindow);
        Assert.Equal(2, Shown.SkinNo);
        var lit = Driver.FindAll<SidekickSkinChangeButton>().Single(button => button.Button.Kind == "primary");
        Assert.Equal("衣装2", lit.ButtonLabel.ShownText);
    }

    [Theory]
    [InlineData(HeroWindow)]
    [InlineData(SidekickWindow, "衣装3", "衣装1")]
    public void WithoutAChangeNothingIsSent(string window, params string[] taps)
    {
        Open(window);
        // Counted after opening, so that requests made by opening the window do not matter.
        var requests = Server.Requests.Count;
        Array.ForEach(taps, Tap);
        Close();
        Assert.Equal(requests, Server.Requests.Count);
        Assert.Empty(Driver.FindAll<SkinButton>());
    }

    [Theory]
    [InlineData(HeroWindow, SaveHero)]
    [InlineData(SidekickWindow, SaveSidekick)]
    public void ASaveThatIsGivenUpClosesTheWindowAndChangesNothing(string window, string path)
    {
        Open(window);
        Choose("衣装2");
        // Must come before the close button, whose tap sends the save.
        Server.RefuseNext(path);
        Tap("CloseButton");
        Tap("CancelButton");
        Driver.Settle();
        Assert.Empty(Driver.FindAll<SkinButton>());
        // Both cards keep skin 0 whichever window was used, and the loading overlay must be down
        // again.
        Assert.Equal((0, 0, false), (UserHeroCard.Find(Honori)!.SkinId, UserSidekickCard.Find(Chuhachi)!.SkinId, LoadingOverlay.IsRaised));
    }

    [Theory]
    [InlineData("CharacterVisualChangeButton", "衣装2", "CloseButton", SaveHero)]
    [InlineData("CustomizeButton", "AllRemoveButton", "SaveButton", "/api/card/custom/battlemodel")]
    public void ASecondTapDuringTheSaveDoesNothing(string command, string change, string save, string path)
    {
        Open(WindowMessage.CreateHeroDetailWindow(Scene, Honori, null));
        Tap(command);
        Tap(change);
        // The hold is set before the first click, and the button is fetched once so that it can be
        // clicked again while the save is under way.
        var (held, button) = (Server.HoldNext(path), Driver.WaitFor(save).Get<Button>()!);
        button.Click();
        WaitFor(held);
        button.Click();
        // The answer has to be let go before Settle, since nothing comes to rest while the request
        // is held.
        held.Release();
        Driver.Settle();
        Assert.Single(Server.BodiesOf(path));
        Assert.True(Driver.Sees(command));
    }

    [Fact]
    public void AMissingFigureLeavesAWindowThatCanBeClosed()
    {
        Start();
        // Skin 9 has no picture, so loading it fails with the error expected at the end; the
        // window must still open far enough to be closed.
        UserSidekickCard.Find(Chuhachi)!.SkinId = 9;
        Run(() => Stage.OpenScene(Scene));
        WindowMessage.CreateSidekickSkinChangeWindow(Scene, Chuhachi).PublishWithOverlay();
        Close();
        Assert.Empty(Driver.FindAll<SidekickSkinChangeWindow>());
        ExpectError("skin9");
    }

    private int Choose(string button)
    {
        // Waits for the new picture before reading it; otherwise the number could still be that of
        // the skin before the tap.
        Tap(button);
        Driver.Settle();
        return Shown.SkinNo;
    }

    private void Close()
    {
        Tap("CloseButton");
        Driver.Settle();
    }
}
