/*
 * Buys a tune and picks a wallpaper in one launch, then checks in a second launch, with the same
 * data folder, that both are still in use. EndKeepingData must come last in the first launch,
 * because it stops the server and moves the data away.
 */
using Quillfen.Game.Office.Room;
using Xunit;

namespace Quillfen.Tests;

public sealed class OfficeRestartTests
{
    [Fact]
    public void ABoughtTuneAndTheChosenWallpaperAreStillThereAtTheNextLaunch()
    {
        string kept;
        // Ends the first launch completely before the second one is created.
        using (var first = new OfficeLaunch())
        {
            first.BeginAsGrownPlayer();
            first.EnterOffice();
            first.BuyAndChoose();
            kept = first.EndKeepingData();
        }

        using var second = new OfficeLaunch();
        second.BeginWithDataOf(kept);
        second.EnterOffice();
        Assert.Equal("喫茶こだま", second.Wallpaper);
        Assert.StartsWith("bgm_story_merry", SoundManager.Instance.NowPlayBGMRequest?.Filename);
    }

    private sealed class OfficeLaunch : Launch
    {
        public string Wallpaper => Shown<OfficeEnhancementDrawer>().BgName.Value;

        public void EnterOffice()
        {
            GoHomeFromTitle();
            TapAndSettle("OfficeButton");
        }

        public void BuyAndChoose()
        {
            TapInTurn("MenuButton", "OfficeProductStoreButton", "RewardButton", "レコード「ちんどん行進」", "PlusButton", "OKButton", "DoneButton");
            // The tune can be picked here only because the steps above bought its record.
            TapInTurn("backbutton", "BGMButton", "ちんどん行進", "CloseButton", "BgButton", "喫茶こだま", "CloseButton");
        }
    }
}
