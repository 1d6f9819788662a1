/*
 * Checks what card icons draw and which messages they send when pressed. The constructor loads
 * seven heroes and makes one hero icon, and xUnit runs it anew for each test. Most tests call
 * CreateIcon and read the result at once; the one about late answers mounts LatePictures, whose
 * Read blocks until the test calls Arrive, so that it can ask for newer cards while an older
 * picture is still loading.
 */
using System.Collections.Concurrent;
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
        // Card 2 answers the short press with a tap and the long one with a long tap only. The
        // empty icon, id 0, answers just the short press, and a support icon sends nothing for it,
        // so five presses leave three messages.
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

    /// <summary>
    /// Alone, the icon keeps the old picture while the new one loads. With a CellView on its
    /// object, as in a row of a list, it is emptied at once, so that a reused cell does not show
    /// the card before it.
    /// </summary>
    [Theory]
    [InlineData(false, "icon_hero2_h01")]
    [InlineData(true, null)]
    public void ALateAnswerNeverReplacesANewerCardsPicture(bool isInRow, string? meanwhile)
    {
        if (isInRow)
        {
            _icon.Object.Add<CellView>();
        }

        using var late = new LatePictures("icon_hero8_h01", "icon_hero9_h01") { Name = "late" };
        Assets.Current.Mount(late);
        LoadHeroes([2, 8, 9], owned: [2]);
        _icon.CreateIcon(2);
        _icon.CreateIconAsync(8).Forget();
        Frame();
        Assert.Equal(meanwhile, _icon.Drawer.IconImage.Sprite?.Name);
        Assert.Equal("ui_frame_hero_3", _icon.Frame.Picture);
        // Card 8 is still being read when 9 and then 2 are asked for. After Arrive the last
        // request, 2, must win.
        _icon.CreateIconAsync(9).Forget();
        _icon.CreateIconAsync(2).Forget();
        late.Arrive();
        // A count of 1 means that no load holds the lock any more; without this the check could
        // run before a late answer lands.
        RunUntil(() => _icon.LockObject.CurrentCount == 1 && _icon.Drawer.IconImage.Sprite != null);
        Assert.Equal((2, "icon_hero2_h01"), (_icon.CardId, _icon.Drawer.IconImage.Sprite!.Name));
        // Card 9 was overtaken while it waited for its turn, so its picture is not even read.
        Assert.Equal("icon_hero8_h01", Assert.Single(late.Asked));
    }

    [Fact]
    public void BadgesOfCardsPastTheirLimitMoveInStep()
    {
        Provide("icon_element_water_broken");
        UserHeroCard.Find(2)!.LimitBreakCount = 1;
        var other = Make<HeroIconObject>("""<herocard at="200 100"/>""");
        // Loading must be over before the clock is lined up, or the waiting would shift the start.
        RunUntil(() => !Host.Assets.IsLoading);
        // The badges swell every four seconds of the clock, and the test ends while they do.
        Pass(4 - Host.Time.Now % 4);
        _icon.CreateIcon(2);
        // The second icon starts 1.3 seconds after the first, and 2.8 more make 4.1, just inside
        // the next swell. Badges that counted from their own start would differ in scale by then.
        Pass(1.3);
        other.CreateIcon(2);
        Pass(2.8);
        var (first, second) = (_icon.ElementIconView, other.ElementIconView);
        Assert.Equal((false, true), (first.NormalElementFrame.ActiveSelf, first.LimitBreakElementFrame.ActiveSelf));
        Assert.InRange(first.LimitBreakElementFrame.Place.Scale.X, 1.01f, 1.15f);
        Assert.Equal(first.LimitBreakElementFrame.Place.Scale.X, second.LimitBreakElementFrame.Place.Scale.X, 0.01f);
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
    public void ASidekickHasTheBackOfItsRarityAlsoInCopiedParts()
    {
        SidekickMaster.Load("{1: {sidekickCardId: 1, rarity: 4, resourceName: 'cat'}}");
        Provide(SidekickMaster.Find(1)!.GetIconFilename());
        var (parts, icon) = (Make<SidekickIconObject>("<sidekickcard/>"), Make<SidekickIconObject>("<sidekickcard/>"));
        // The icon draws into the parts of its CopyBase, so the back appears on parts, while the
        // SidekickId of parts stays 0 because CreateIcon ran on the other object.
        icon.CopyBase = parts;
        icon.Copy();
        icon.CreateIcon(1);
        Assert.Equal(("ui_back_sidekick_4", 0), (parts.BackGround.Picture, parts.SidekickId));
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
        // 20:00 UTC on 31 March is 05:00 on 1 April in Japan, so the line must show the next day.
        card.GetAtStr = "2026-03-31T20:00:00Z";
        _icon.DrawDetail(IconInfoType.GetAt, card);
        Assert.Equal(("2026/04/01", false), (_icon.Detail.Value, _icon.DetailTitle.Object.ActiveSelf));
    }

    /// <summary>Pictures that are under way until the test lets them arrive.</summary>
    private sealed class LatePictures : AssetBundle
    {
        private readonly ManualResetEventSlim _arrived = new();

        public LatePictures(params string[] addresses) => Index.Assets.AddRange(addresses.Select(address =>
            new AssetEntry { Address = address, Kind = "sprite", File = address }));

        /// <summary>
        /// Filled by the threads that load, not by the test's own, hence a concurrent bag.
        /// </summary>
        public ConcurrentBag<string> Asked { get; } = [];

        public void Arrive() => _arrived.Set();

        /// <summary>
        /// The name is noted before the wait, so Asked also tells of reads still blocked. Once set,
        /// the event stays set and later reads pass straight through.
        /// </summary>
        public override byte[] Read(string file)
        {
            Asked.Add(file);
            _arrived.Wait();
            using var data = Picture(file).Image.Encode();
            return data.ToArray();
        }

        /// <summary>
        /// Frees a reader that is still blocked when the test fails before Arrive.
        /// </summary>
        public override void Dispose() => _arrived.Set();
    }
}
