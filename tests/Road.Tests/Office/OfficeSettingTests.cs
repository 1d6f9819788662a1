/*
 * Changes the office's wallpaper, music and staff by taps and checks both the room and the
 * requests sent. A choice is shown in its window first and saved on leaving, so most checks
 * compare the state before and after the closing button. An empty BodiesOf for a save path means
 * that nothing was sent.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Office.CharacterSelect;
using Quillfen.Game.Office.Room;
using Quillfen.Game.Office.Setting;
using Quillfen.Game.Office.Spine;
using Quillfen.Game.Powerup;
using Xunit;

namespace Quillfen.Tests;

public sealed class OfficeSettingTests : OfficeScreenTest
{
    private const string SaveStaff = "/api/office/character/save", SaveMusic = "/api/office/bgm/save",
        SaveWallpaper = "/api/office/bg/save";

    private static string? Music => SoundManager.Instance.NowPlayBGMRequest?.Filename;

    /// <summary>
    /// The places of chosen heroes above the list. Icons that are switched off are left out, so an
    /// empty staff gives an empty list.
    /// </summary>
    private List<HeroIconObject> Places => Shown<OfficeHeroNowSelectingDrawer>().IconObjects.FindAll(icon => icon.IsActive);

    [Fact]
    public void AWallpaperIsSavedOnLeavingAndOnlyWhenItDiffers()
    {
        Enter();
        OpenEntry("BgButton");
        // Chooses another wallpaper and then the present one again, so on leaving nothing differs
        // and no request goes out.
        TapInTurn("喫茶こだま", "いつもの事務所", "BackButton");
        Assert.Empty(Server.BodiesOf(SaveWallpaper));

        TapInTurn("BgButton", "喫茶こだま");
        Assert.Equal("喫茶こだま", Assert.Single(Driver.FindAll<BackGroundPreviewableBanner>(), row => row.ToggleButton.IsOn).Title.Value);
        // The row is already on, but the room keeps its old address until "CloseButton" saves the
        // choice.
        Assert.Equal("bg_office", Room.BackGroundAddress);
        TapAndSettle("CloseButton");
        Assert.Equal(("bg_office_cafe", "喫茶こだま"), (Room.BackGroundAddress, Shown<OfficeEnhancementDrawer>().BgName.Value));
    }

    [Fact]
    public void AHeroWhoIsRankedUpStaysOnTheStaff()
    {
        GoHome("""{ "office": { "staff": [103] } }""");
        // The rank up replaces card 1033 by 1034 before the office is entered, so the staff must
        // be found by hero and not by the old card.
        Run(() => UpgradeAPIConnector.ExecuteRankUp(UserHeroCard.Find(1033)!));
        TapAndSettle("OfficeButton");
        OpenEntry("HeroSelectButton");
        Assert.Equal([1034], Places.Select(icon => icon.CardId).Except([0]));
    }

    [Fact]
    public void MusicIsHeardAtOnceAndTheOldReturnsWhenItsSaveIsGivenUp()
    {
        Enter();
        OpenEntry("BGMButton");
        TapAndSettle("朝の通り");
        Assert.StartsWith("bgm_home_day", Music);
        // The new tune is already playing when its save is refused. Giving up must therefore bring
        // back the old tune as well as close the window.
        Server.RefuseNext(SaveMusic);
        Tap("CloseButton");
        TapAndSettle("CancelButton");
        Assert.StartsWith("bgm_office", Music);
        Assert.True(Driver.Sees("MenuButton"));
    }

    [Fact]
    public void MusicThatThePlayerNoLongerHoldsIsNeitherChosenNorSaved()
    {
        // With none of item 500 held no row may be on, and leaving must not send a choice that the
        // player never made.
        Enter("""{ "items": { "500": 0 } }""");
        OpenEntry("BGMButton");
        Assert.DoesNotContain(Driver.FindAll<BgmPreviewableBanner>(), row => row.ToggleButton.IsOn);
        TapAndSettle("BackButton");
        Assert.Empty(Server.BodiesOf(SaveMusic));
    }

    [Fact]
    public void AFourthHeroJoinsTheStaffAndAFifthDoesNot()
    {
        Enter();
        OpenEntry("HeroSelectButton");
        TapHero(1026);
        TapHero(1033);
        Assert.Equal((true, false), (InList(1026).BlackOut!.IsActive, InList(1033).BlackOut!.IsActive));
        TapAndSettle("OKButton");
        // The request keeps the order of choosing, with 1026 last. The room arranges its figures
        // by place, so the next check sorts them.
        Assert.Equal([1016, 1116, 1215, 1026], Assert.Single(Server.BodiesOf(SaveStaff))["heroCardIds"]!.Values<int>());
        Assert.Equal([1016, 1026, 1116, 1215], Characters.Where(one => !one.IsGuest).Select(one => one.CardId).Order());
    }

    [Fact]
    public void SavedIdsOfNobodyAreDroppedAndAnOldRankIsThePresentCard()
    {
        GoHome();
        // Only one of the four ids yields a figure: 1014, and as the present card 1016.
        Room.RoomCharacterCardIds = [0, 1014, 1046, 999999];
        TapAndSettle("OfficeButton");
        Assert.Equal(1016, Assert.Single(Characters, one => !one.IsGuest).CardId);

        OpenEntry("HeroSelectButton");
        // A tap on a chosen place takes the hero out. An empty staff is sent as [0], not as an
        // empty array, and the room then fills up with four heroes and the guest.
        Driver.Tap(Assert.Single(Places, icon => icon.CardId == 1016).Object);
        Assert.Empty(Places);
        TapAndSettle("OKButton");
        Assert.Equal([0], Assert.Single(Server.BodiesOf(SaveStaff))["heroCardIds"]!.Values<int>());
        Assert.Equal(5, Characters.Count);
    }

    [Fact]
    public void GoingBackKeepsTheGuestSwitchButNotTheChoice()
    {
        Enter();
        OpenEntry("HeroSelectButton");
        TapHero(1026);
        // The switch takes effect without "OKButton": the guest is gone, while 1026 was never
        // saved. The name bar rests at BeforeX because there is no guest to name.
        TapInTurn("GuestToggle", "BackButton");
        Assert.Empty(Server.BodiesOf(SaveStaff));
        Assert.Equal([1016, 1116, 1215], Characters.Select(one => one.CardId).Order());
        Assert.Equal(Shown<OfficeSpineNameBar>().BeforeX, Shown<OfficeSpineNameBar>().Place.Position.X);
    }

    /// <summary>
    /// A chosen hero has an icon both in the list and among the places. Without Except, Single
    /// would find two and throw.
    /// </summary>
    private HeroIconObject InList(int cardId) => Driver.FindAll<HeroIconObject>().Except(Places).Single(icon => icon.CardId == cardId);

    private void TapHero(int cardId) => TapAndSettle(InList(cardId).Object);
}
