using Quillfen.Game.Character;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class CardIconTests : WidgetTest
{
    private readonly HeroIconObject _icon;

    public CardIconTests()
    {
        LoadHeroes([1, 2, 3, 4, 5, 6, 7]);
        _icon = Make<HeroIconObject>("""<herocard at="24 100"/>""");
    }

    [Fact]
    public void ATapTellsTheCardAndALongPressOpensItWithoutATap()
    {
        _icon.CreateIcon(2);
        Press(_icon.Object, 0.2);
        Press(_icon.Object, 1.2);
        _icon.CreateIcon(0);
        Press(_icon.Object, 0.2);
        Press(_icon.Object, 1.2);
        _icon.IsSupport = true;
        Press(_icon.Object, 0.2);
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
        _icon.CreateIconAsync(8).Forget();
        Frame();
        Assert.Null(_icon.Drawer.IconImage.Sprite);
        _icon.CreateIconAsync(2).Forget();
        late.Arrive();
        RunUntil(() => _icon.LockObject.CurrentCount == 1 && _icon.Drawer.IconImage.Sprite != null);
        Assert.Equal((2, "icon_hero2_h01"), (_icon.CardId, _icon.Drawer.IconImage.Sprite!.Name));
        Assert.Equal("ui_frame_hero_3", _icon.Frame.Picture);
    }

    [Theory]
    [InlineData(6, "ui_frame_hero_1")]
    [InlineData(2, "ui_frame_hero_3")]
    [InlineData(5, "ui_frame_hero_6")]
    public void TheFrameShowsTheRarity(int cardId, string frame)
    {
        _icon.CreateIcon(cardId);
        Assert.Equal(frame, _icon.Frame.Picture);
    }

    [Fact]
    public void TheLineBelowTellsWhatTheListIsSortedBy()
    {
        var card = UserHeroCard.Find(3)!;
        card.SealLevel = 4;
        _icon.DrawDetail(IconInfoType.Seal, card);
        Assert.Equal("4", _icon.Detail.Value);
        _icon.DrawDetail(IconInfoType.Rank, card);
        Assert.Equal((true, false, 4), (_icon.RankArea.ActiveSelf, _icon.DetailArea.ActiveSelf, _icon.Stars.Count));
        card.GetAtStr = "2026-03-31T20:00:00Z";
        _icon.DrawDetail(IconInfoType.GetAt, card);
        Assert.Equal(("2026/04/01", false), (_icon.Detail.Value, _icon.DetailTitle.Object.ActiveSelf));
    }

    /// <summary>A picture that is under way until the test lets it arrive.</summary>
    private sealed class LatePicture : AssetBundle
    {
        private readonly ManualResetEventSlim _arrived = new();

        public LatePicture(string address) =>
            Index.Assets.Add(new AssetEntry { Address = address, Kind = "sprite", File = address });

        public void Arrive() => _arrived.Set();

        public override byte[] Read(string file)
        {
            _arrived.Wait();
            using var data = Picture(file).Image.Encode();
            return data.ToArray();
        }

        public override void Dispose() => _arrived.Set();
    }
}
