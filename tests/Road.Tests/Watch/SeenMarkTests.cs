/*
 * Tests the marks on skins the player has not yet touched, from the single skin button up to the
 * notices on the buttons that lead there. Touched groups are kept in the preferences as a list of
 * numbers, with one key for each figure of a character. The tests tap skins or write such a list
 * themselves, then look at which marks remain.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail.HeroSkin;
using Xunit;

namespace Quillfen.Tests;

public sealed class SeenMarkTests : PlayerTest
{
    [Fact]
    public void AHeroIsNewUntilTheGroupsOfBothFiguresAreTouchedAlsoAfterARestart()
    {
        Open(WindowMessage.CreateHeroDetailWindow(Scene, 1016, null));
        Assert.True(HasMark("SkinChecker"));
        Tap("CharacterVisualChangeButton");
        Tap("衣装2");
        var toggle = Driver.FindAll<VisualToggleButton>().Single();
        // The notice on the figure button tells that the other figure still has an untouched
        // group; it goes out once that figure is shown.
        Assert.True(toggle.Notice.IsActive);

        Tap("VisualButton");
        Assert.False(toggle.Notice.IsActive);
        Assert.Single(Driver.FindAll<HeroSkinSelectButton>(), button => button.Notice.IsActive);
        Tap("衣装2");
        // Reads the preferences anew, as a restart would, so the marks below rest on what was
        // stored.
        Preferences.Reload();
        Tap("CloseButton");
        Driver.Settle();

        Assert.Equal((false, true), (HasMark("SkinChecker"), HasMark("PartsChecker")));
        Assert.Equal(("[1]", "[1]"), (Preferences.GetString("Skin_101HeroStand"), Preferences.GetString("Skin_101HeroStill")));
    }

    [Fact]
    public void TheListButtonAndTheIconLoseTheirMarksWithTheLastSkin()
    {
        Open("Add_Teamedit");
        Assert.True(Driver.Sees("SidekickNotice"));
        // Marks group 1 as touched beforehand, which leaves the third costume as the last new one.
        // Tapping the first costume therefore keeps the mark, and tapping the third removes it.
        Preferences.Set("Skin_201SidekickStand", "[1]");
        Tap("SidekickListButton");
        Driver.Settle();
        Open(WindowMessage.CreateSidekickSkinChangeWindow("Add_Teamedit", 2016));
        Tap("衣装1");
        Tap("CloseButton");
        Driver.Settle();
        Assert.Single(Driver.FindAll("Checker"));

        Open(WindowMessage.CreateSidekickSkinChangeWindow("Add_Teamedit", 2016));
        Tap("衣装3");
        Tap("CloseButton");
        Driver.Settle();
        Assert.False(Driver.Sees("Checker"));

        Driver.Tap(Driver.FindAll<WindowDestroyButton>().Single().Object);
        Driver.Settle();
        Assert.Equal((true, false), (Driver.Sees("HeroNotice"), Driver.Sees("SidekickNotice")));
    }

    [Fact]
    public void ASkinOfTheDefaultGroupIsNeverNew()
    {
        Start();
        var checker = SkinTouchedCharacterChecker.OfSidekick(201);
        // Moves the first skin into group 0, the default group. With group 2 touched, nothing new
        // is left although group 0 was never added.
        CardSkinMaster.Find(201)[0].GroupId = 0;
        checker.Add(2);
        Assert.False(checker.ExistNotTouchedSkinGroup());
    }

    [Fact]
    public void AnUnreadableListCountsAsEmpty()
    {
        Start();
        // The text breaks off and is no valid list, so even the 1 that can be read in it does not
        // count as touched.
        Preferences.Set("Skin_201SidekickStand", "[1, two");
        Assert.True(SkinTouchedCharacterChecker.OfSidekick(201).IsNotTouched(1));
        ExpectError("seen marks");
    }

    private bool HasMark(string checker) => Driver.Sees("Checker", within: Driver.WaitFor(checker));
}
