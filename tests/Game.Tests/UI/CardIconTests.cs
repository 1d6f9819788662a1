using Quillfen.Game.Character;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class CardIconTests : WidgetTest
{
    readonly HeroIconObject icon;

    public CardIconTests()
    {
        LoadHeroes([1, 2, 3, 4, 5, 6, 7]);
        icon = Make<HeroIconObject>("""<herocard at="24 100"/>""");
    }

    [Fact]
    public void ATapTellsTheCardAndALongPressOpensItWithoutATap()
    {
        icon.CreateIcon(2);
        Press(icon.Object, 0.2);
        Press(icon.Object, 1.2);
        icon.CreateIcon(0);
        Press(icon.Object, 0.2);
        Press(icon.Object, 1.2);
        icon.IsSupport = true;
        Press(icon.Object, 0.2);
        Assert.Equal(
            [(2, false), (2, true), (0, false)], Messages.Select(message => (message.Id, message.LongTap)));
        Assert.All(Messages, message => Assert.Equal(IconType.Hero, message.Type));
    }

    [Fact]
    public void ALateAnswerNeverReplacesANewerCardsPicture()
    {
        using var late = new LatePicture("icon_hero8_h01") { Name = "late" };
        Assets.Current.Mount(late);
        LoadHeroes([2, 8], owned: [2]);
        icon.CreateIconAsync(8).Forget();
        Frame();
        Assert.Null(icon.Drawer.IconImage.Sprite);
        icon.CreateIconAsync(2).Forget();
        late.Arrive();
        RunUntil(() => icon.LockObject.CurrentCount == 1 && icon.Drawer.IconImage.Sprite != null);
        Assert.Equal((2, "icon_hero2_h01"), (icon.CardId, icon.Drawer.IconImage.Sprite!.Name));
        Assert.Equal("ui_frame_hero_3", icon.Frame.Picture);
    }

    [Theory]
    [InlineData(6, "ui_frame_hero_1")]
    [InlineData(2, "ui_frame_hero_3")]
    [InlineData(5, "ui_frame_hero_6")]
    public void TheFrameShowsTheRarity(int cardId, string frame)
    {
        icon.CreateIcon(cardId);
        Assert.Equal(frame, icon.Frame.Picture);
    }

    [Fact]
    public void TheLineBelowTellsWhatTheListIsSortedBy()
    {
        var card = UserHeroCard.Find(3)!;
        card.SealLevel = 4;
        icon.DrawDetail(IconInfoType.Seal, card);
        Assert.Equal("4", icon.Detail.Value);
        icon.DrawDetail(IconInfoType.Rank, card);
        Assert.Equal((true, false, 4), (icon.RankArea.ActiveSelf, icon.DetailArea.ActiveSelf, icon.Stars.Count));
        card.GetAtStr = "2026-03-31T20:00:00Z";
        icon.DrawDetail(IconInfoType.GetAt, card);
        Assert.Equal(("2026/04/01", false), (icon.Detail.Value, icon.DetailTitle.Object.ActiveSelf));
    }

    /// <summary>A picture that is under way until the test lets it arrive.</summary>
    sealed class LatePicture : AssetBundle
    {
        readonly ManualResetEventSlim arrived = new();

        public LatePicture(string address) =>
            Index.Assets.Add(new AssetEntry { Address = address, Kind = "sprite", File = address });

        public void Arrive() => arrived.Set();

        public override byte[] Read(string file)
        {
            arrived.Wait();
            using var data = Picture(file).Image.Encode();
            return data.ToArray();
        }

        public override void Dispose() => arrived.Set();
    }
}
