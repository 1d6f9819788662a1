/*
 * Checks the gacha lobby: its pages and tools, what each price button asks for, when a draw is
 * refused in favour of an offer, and the exchange of points for characters. Tests open the lobby
 * at one gacha with seeded items, tap a price button and read the confirmation's HaveValue texts,
 * where an arrow marks an amount that will be spent. ExecuteButton then either sends the draw or
 * opens an offer. ChangeList edits the cached gachas and makes the open lobby show them again, so
 * it can be used only after OpenLobby.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Gacha;
using Xunit;

namespace Quillfen.Tests;

public sealed class GachaLobbyTests : GachaTest
{
    /// <summary>
    /// The second of four dots is lit for Fireworks, and dragging the poster 200 to the left moves
    /// on to Friends. The tools must follow the page: friend points replace ether, and both
    /// character buttons disappear.
    /// </summary>
    [Fact]
    public void EachGachaHasAPageAndADotAndItsOwnTools()
    {
        OpenLobby(Fireworks);
        Assert.True(Driver.Sees("BaloonObject"));
        Assert.Equal([false, true, false, false], Lobby.ToggleArea.Children.Select(dot => dot.Get<Toggle>()!.IsOn));
        Assert.True(Driver.Sees("2035/8/31 23:59まで") && Driver.Sees("CharacterExchangeButton") && Driver.Sees("CharacterDetailButton"));
        TapAndSettle("HelpButton");
        Assert.True(Driver.Sees("今夜の主役"));
        TapAndSettle("SkipButton");

        var poster = GameDriver.ScreenPoint(Lobby.Scroll.Object);
        Driver.Drag(poster, poster with { X = poster.X - 200 });
        // The scroll has to come to rest before the selected gacha and its tools are read.
        Driver.WaitUntil(() => !Lobby.Scroll.Moving.Value, "the next poster");
        Driver.Settle();
        Assert.Equal(Friends, Lobby.DisplayModel.NowSelectGachaData!.GachaId);
        Assert.Equal(["2,640"], Texts("HaveFriendPointValue"));
        Assert.False(Driver.Sees("HaveEtherValue") || Driver.Sees("CharacterExchangeButton") || Driver.Sees("CharacterDetailButton"));
        Assert.EndsWith("/api/gacha/probs/3", Lobby.ProbDetailButton.ExecuteUrl);
        TapAndSettle("HelpButton");
        Assert.True(Driver.Sees("スカウトのしかた"));
    }

    /// <summary>
    /// One draw costs 50 and ten cost 500, free ether first. With 100 free and 550 paid, ten draws
    /// take all 100 and then 400 paid, leaving 150. With 300 paid the sum is only 400, so no arrow
    /// is shown and the offer opens. PaidOnly asks for 100 paid ether and leaves the 900 free out.
    /// </summary>
    [Theory]
    [InlineData(Fireworks, 300, 100, "GachaButton1Time", "100→50 300", true)]
    [InlineData(Fireworks, 550, 100, "GachaButton10Time", "100→0 550→150", true)]
    [InlineData(Fireworks, 300, 100, "GachaButton10Time", "100 300", false)]
    [InlineData(PaidOnly, 100, 900, "GachaButton1Time", "100→0", true)]
    public void FreeEtherIsSpentFirstAndTooLittleOpensTheOffer(int gachaId, int ether, int free, string button, string shown, bool draws)
    {
        OpenLobby(gachaId, $"\"1\": {ether}, \"2\": {free}");
        TapAndSettle(button);
        Assert.Equal(shown, string.Join(' ', Texts("HaveValue")));

        var opened = WindowOpenedBy("ExecuteButton");
        Assert.Equal(draws ? 1 : 0, Server.BodiesOf(Execute).Count);
        Assert.Equal(draws ? "GachaTimelineWindow" : "EtherPurchaseInducePopup", opened.Address);
    }

    /// <summary>
    /// The price is 100 paid ether and the player has 99. The 900 free would cover it, but must
    /// neither be shown nor counted.
    /// </summary>
    [Fact]
    public void APriceInPaidEtherOffersPaidEtherHoweverMuchIsFree()
    {
        OpenLobby(PaidOnly, "\"1\": 99, \"2\": 900");
        TapAndSettle("GachaButton1Time");
        Assert.Equal(["99"], Texts("HaveValue"));

        TapAndSettle("ExecuteButton");
        Assert.Equal(["手持ちのとっておきのきらめき 99"], Texts("HaveNumText"));
    }

    [Theory]
    [InlineData(3, "GachaButtonOtherItem", "3→0")]
    [InlineData(2, "GachaButton10Time", "4,850→4,350 1,200")]
    public void AnItemIsAskedForWhileItCanPayAndEtherOtherwise(int held, string button, string shown)
    {
        OpenLobby(Usual, $"\"330\": {held}");
        // Raises the price to 3 of item 330, so that holding 3 pays with the item while holding 2
        // falls back to 500 ether.
        ChangeList(gachas => gachas[0].OriginalPrices.Single(price => price.ObjectId == 330).Price = 3);
        TapAndSettle(button);
        Assert.Equal(shown, string.Join(' ', Texts("HaveValue")));
    }

    /// <summary>
    /// The added price of 250 for five draws competes with the ten-draw for the same button. The
    /// button shows 250, and the confirmation must take that amount: 4,850 − 250 = 4,600.
    /// </summary>
    [Fact]
    public void AButtonWithTwoPricesOpensTheOneThatItShows()
    {
        OpenLobby(Fireworks);
        ChangeList(gachas => gachas[1].OriginalPrices.Add(
            new GachaPrice { PriceId = 9, PriceType = GachaPriceType.AllStoneGacha, Price = 250, DrawCount = 5 }));
        Assert.Equal(["50", "250"], Texts("ConsumeItemValueText"));
        TapAndSettle("GachaButton10Time");
        Assert.Equal("4,850→4,600", Texts("HaveValue")[0]);
    }

    [Fact]
    public void AGachaThatEndsLeavesTheLobbyWithoutADraw()
    {
        OpenLobby(Fireworks);
        TapAndSettle("GachaButton1Time");
        // Changed behind the open confirmation without refreshing the lobby, so the end is first
        // noticed when the draw is confirmed.
        ServerDataCacher.GetCachedGachaList()[1].EndTime = "2020-01-01 00:00:00";
        TapAndSettle("ExecuteButton");

        Assert.Empty(Server.BodiesOf(Execute));
        // One page and its dot are gone, and the selection has moved from the ended gacha to the
        // first one.
        Assert.Equal((3, 3, Usual),
            (Lobby.Scroll.Pages.Count, Lobby.ToggleArea.Children.Count, Lobby.DisplayModel.NowSelectGachaData!.GachaId));
        Assert.False(LoadingOverlay.IsRaised);
    }

    /// <summary>
    /// Another window is opened first, so that the list can be emptied before the lobby is built
    /// from it.
    /// </summary>
    [Fact]
    public void AnEmptyLobbyIsReady()
    {
        Open("HeroCardListWindow");
        ServerDataCacher.SetGachaList([]);
        TapAndSettle("GachaButton");

        Assert.True(Shown<GachaWindow>().IsInitialized);
        Assert.Equal((true, false, false), (Driver.Sees("EmptyMessage"), Driver.Sees("BaloonObject"), LoadingOverlay.IsRaised));
    }

    /// <summary>
    /// The exchange costs 120 points: 124 are there at the start and 4 remain. The refused first
    /// try must leave the choice open for a second tap on OKButton, and afterwards 4 points are too
    /// few for another character.
    /// </summary>
    [Fact]
    public void CollectedDrawsBuyACharacterOnce()
    {
        OpenLobby(Fireworks);
        TapAndSettle("CharacterExchangeButton");
        Assert.Equal(2, Driver.FindAll("IsContracted").Count);
        Choose("袖山 ふしぎ");
        Server.RefuseNext(GachaAPIConnector.GachaCharacterExchangePath);
        Tap("OKButton");
        TapAndSettle("CancelButton");
        Assert.False(Driver.Sees("AfterCanvas"));

        TapAndSettle("OKButton");
        TapAndSettle("CloseButton");
        // The last text of that name is read, as the search can return more than one.
        Assert.Equal((3, "4"), (Driver.FindAll("IsContracted").Count, Texts("GachaPointText")[^1]));
        Choose("オキビ");
        Assert.False(Driver.WaitFor("OKButton").Get<Button>()!.Interactable);

        void Choose(string name)
        {
            // The button is looked up inside the character's row, since each row has one of the
            // same name.
            TapAndSettle("ExchangeButton", within: Driver.RowOf<GachaCharacterExchangeBanner>(name));
        }
    }

    /// <summary>Senko is here already, and her seal is complete.</summary>
    [Fact]
    public void AnExchangeNamesWhatCame()
    {
        OpenLobby(Fireworks);
        TapAndSettle("CharacterExchangeButton");
        TapAndSettle("ExchangeButton", within: Driver.RowOf<GachaCharacterExchangeBanner>("菊玉 せんこ"));
        TapAndSettle("OKButton");
        // For a character already owned the message lists pieces and coins instead of an arrival.
        Assert.Equal(["菊玉 せんこの写真片×10\n街コイン×1,000\n交換しました"], Texts("Outcome"));
    }

    /// <summary>
    /// One draw adds one point, 124 to 125, and the exchange must show it although the game never
    /// received the draw's answer.
    /// </summary>
    [Fact]
    public void ThePointOfADrawWhoseAnswerWasLostCountsInTheExchange()
    {
        OpenLobby(Fireworks);
        TapAndSettle("GachaButton1Time");
        DrawAndLoseAnswer();

        TapAndSettle("CharacterExchangeButton");
        Assert.Equal("125", Texts("GachaPointText")[^1]);
    }

    /// <summary>
    /// The server has carried out the exchange, so after giving up the list must show the third
    /// contract and the 4 points left, just as after an answered one.
    /// </summary>
    [Fact]
    public void AnExchangeWhoseAnswerWasLostShowsInTheList()
    {
        OpenLobby(Fireworks);
        TapAndSettle("CharacterExchangeButton");
        TapAndSettle("ExchangeButton", within: Driver.RowOf<GachaCharacterExchangeBanner>("袖山 ふしぎ"));
        TapAndLoseAnswer("OKButton", GachaAPIConnector.GachaCharacterExchangePath);
        CloseTop();
        Assert.Equal((3, "4"), (Driver.FindAll("IsContracted").Count, Texts("GachaPointText")[^1]));
    }

    /// <summary>
    /// Edits the cached list in place and then calls the lobby's enable step by hand, because the
    /// open lobby doesn't pick up such a change by itself.
    /// </summary>
    private void ChangeList(Action<List<GachaData>> change)
    {
        change(ServerDataCacher.GetCachedGachaList());
        Lobby.OnEnableAction();
        Driver.Settle();
    }
}
