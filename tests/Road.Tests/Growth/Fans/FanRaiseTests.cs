/*
 * Checks how pieces are turned into fans, up to the limit of 1,000. A hero has pieces of its own
 * and general ones, and the two counters share the room that is left, so each one's maximum
 * depends on the other's count. Holding builds the player's state, OpenHonori picks the hero, Add
 * presses a plus button, and the tests compare the predicted number, the pieces sent and the state
 * afterwards. A piece is worth 20 fans unless a test changes that.
 */
using Quillfen.Game.Data.Item;
using Quillfen.Game.Powerup;
using Xunit;

namespace Quillfen.Tests.Growth;

public sealed class FanRaiseTests : GrowthScreenTest
{
    private const int Honori = 1016, OwnPiece = 1101, GeneralPiece = 313;
    private const string Own = "MainPieceArea", General = "GeneralPieceArea";

    private BaseViewUpPresenter Fans => Shown<BaseViewUpPresenter>();

    private BaseViewUpConditionPresenter Pieces => Shown<BaseViewUpConditionPresenter>();

    /// <summary>
    /// One fan of room and one piece of either kind are enough to pick the hero. Without pieces, or
    /// at 1,000 fans, the icon is covered even if five of each are held.
    /// </summary>
    [Theory]
    [InlineData(999, 1, 0, false)]
    [InlineData(999, 0, 1, false)]
    [InlineData(999, 0, 0, true)]
    [InlineData(1000, 5, 5, true)]
    public void ThePickerCoversAHeroWithoutRoomOrPieces(int fans, int own, int general, bool isCovered)
    {
        OpenPicker("IncreaseFanButton", Holding(fans, own, general));
        Assert.Equal(isCovered, IconOf(Honori).BlackOut!.IsActive);
    }

    /// <summary>
    /// The room of 120 takes 6 pieces. Of the five presses on each button, the own kind stops at
    /// the 3 held and the general kind at the 3 that still fit.
    /// </summary>
    [Fact]
    public void BothKindsOfPieceFillTheHouseAndTheOwnOneIsSentFirst()
    {
        OpenHonori(fans: 880, own: 3, general: 10);
        Add(Own, times: 5);
        Add(General, times: 5);
        Assert.Equal(("880", "1,000"), (Fans.BeforeFanNumberText.Value, Fans.PredictFanNumber.Value));
        Assert.DoesNotContain(Pieces.CountableButtons, counter => counter.PlusButton.Interactable);

        TapAndSettle("OKButton");
        Assert.Equal([$"{OwnPiece} x 3", $"{GeneralPiece} x 3"], SentItems(UpgradeAPIConnector.FAN));
        var result = WatchResult<BaseViewUpResultPresenter>();
        Assert.Equal(("880", "1,000"), (result.BeforeValue.Value, result.AfterValue.Value));

        TapAndSettle("TapArea");
        // The window carries on from the new state: 10 − 3 = 7 general pieces, and both counters
        // back at 0.
        Assert.Equal(("1,000", "1,000", "7"),
            (Fans.BeforeFanNumberText.Value, Fans.PredictFanNumber.Value, Pieces.GeneralPieceArea.HaveValue.Value));
        Assert.All(Pieces.CountableButtons, counter => Assert.Equal("0", counter.Count.Value));
        Assert.False(Pieces.OKButton.Interactable);
    }

    /// <summary>
    /// The room of 200 takes 10 pieces. With 4 own and 3 general chosen, the own counter may go to
    /// 10 − 3 = 7 and the general one to 10 − 4 = 6; a long press then stops at 7.
    /// </summary>
    [Fact]
    public void EachCounterEndsWhereTheOtherLeavesRoom()
    {
        OpenHonori(fans: 800, own: 20, general: 20);
        Add(Own, times: 4);
        Add(General, times: 3);
        Assert.Equal([7, 6], Pieces.CountableButtons.Select(counter => counter.MaxValue));

        Driver.Hold(Pieces.CountableButtons[0].PlusButton.Object, 1.5);
        Assert.Equal([7, 3], Pieces.CountableButtons.Select(counter => counter.NowCount));
    }

    [Fact]
    public void OneKindAloneIsAcceptedAlsoAfterACancelledRequest()
    {
        OpenHonori(fans: 100, own: 0, general: 2);
        Add(General, times: 2);
        Server.RefuseNext(UpgradeAPIConnector.FAN);
        Tap("OKButton");
        TapAndSettle("CancelButton");
        // The unused kind is sent with a count of 0. The prediction of 100 + 2 × 20 = 140 outlives
        // the cancelled request, so the second tap needs no new choice.
        Assert.Equal([$"{OwnPiece} x 0", $"{GeneralPiece} x 2"], SentItems(UpgradeAPIConnector.FAN));
        Assert.Equal("140", Fans.PredictFanNumber.Value);

        TapAndSettle("OKButton");
        Assert.Equal((140, 0), (UserHeroCard.Find(Honori)!.Fan, UserItem.Find(GeneralPiece).Value));
    }

    /// <summary>
    /// The server has already turned 3 pieces into 60 fans, while the window still counts from 900.
    /// Two more presses make 5 pieces, which no longer fit; the window must correct itself to 960
    /// fans and 7 pieces and keep only 2 chosen, leaving 5.
    /// </summary>
    [Fact]
    public void AfterALostAnswerTheWindowOffersOnlyTheRoomThatIsLeft()
    {
        OpenHonori(fans: 900, own: 10, general: 0);
        Add(Own, times: 3);
        TapAndLoseAnswer("OKButton", UpgradeAPIConnector.FAN);
        Add(Own, times: 2);
        TapInTurn("OKButton", "CancelButton");
        Assert.Equal(("960", "1,000", "7"),
            (Fans.BeforeFanNumberText.Value, Fans.PredictFanNumber.Value, Pieces.MainPieceArea.HaveValue.Value));

        TapAndSettle("OKButton");
        Assert.Equal((CardMaster.MaxFan, 5), (UserHeroCard.Find(Honori)!.Fan, UserItem.Find(OwnPiece).Value));
    }

    [Fact]
    public void EachPieceCountsAtItsOwnWorthUpToTheRoomLeft()
    {
        OpenPicker("IncreaseFanButton", Holding(fans: 950, own: 9, general: 9));
        var effect = ItemMaster.Find(GeneralPiece)!.Effects.OfType<HeroPieceItemEffect>().Single();
        var usual = effect.AddFan;
        try
        {
            // Set before the hero is picked, so that the window opens with the changed worth.
            effect.AddFan = 4;
            Pick(Honori);
            Add(Own, times: 3);
            Assert.Equal([false, true], Pieces.CountableButtons.Select(counter => counter.PlusButton.Interactable));
            Add(General, times: 3);
            // Two own pieces use 40 of the 50 fans of room and a third would not fit. Two general
            // ones at 4 add 8, and a third would exceed the last 10, so the number stops at 998.
            Assert.Equal([2, 2], Pieces.CountableButtons.Select(counter => counter.NowCount));
            Assert.Equal("998", Fans.PredictFanNumber.Value);
        }
        finally
        {
            // The effect belongs to master data, so it is put back even when an assertion fails,
            // or later tests could see the changed worth.
            effect.AddFan = usual;
        }
    }

    [Fact]
    public void WithNothingToSpendACounterTellsWhereItsPiecesComeFrom()
    {
        OpenHonori(0, own: 0, general: 1);
        Assert.Equal([false, true], Pieces.CountableButtons.Select(counter => counter.IsActive));
        Assert.True(Driver.Sees("Origin", Driver.WaitFor(Own)));
    }

    /// <summary>
    /// With no general kind at all, the request has a single entry, not a second one with a count
    /// of 0.
    /// </summary>
    [Fact]
    public void AHeroWithoutAGeneralPieceSpendsTheOwnOneAlone()
    {
        Start(changes: """{ "items": { "1112": 1 } }""");
        Open("BaseViewUpWindow", "noGeneralPiece");
        Assert.False(Driver.Sees(General));
        Add(Own, times: 1);
        TapAndSettle("OKButton");
        Assert.Equal(["1112 x 1"], SentItems(UpgradeAPIConnector.FAN));
    }

    /// <summary>
    /// The hero is keyed as 101 in these changes, although the card's id elsewhere is 1016.
    /// </summary>
    private static string Holding(int fans, int own, int general) =>
        $$"""{ "heroes": { "101": { "fans": {{fans}} } }, "items": { "{{OwnPiece}}": {{own}}, "{{GeneralPiece}}": {{general}} } }""";

    private void OpenHonori(int fans, int own, int general)
    {
        OpenPicker("IncreaseFanButton", Holding(fans, own, general));
        Pick(Honori);
    }

    /// <summary>Taps a plus button, whether or not it still answers.</summary>
    private void Add(string area, int times)
    {
        // Looked up once and pressed again even when disabled, so callers can press more often
        // than the limit allows and check where the count stops.
        var plus = Driver.WaitFor("PlusButton", Driver.WaitFor(area));
        for (var i = 0; i < times; i++)
        {
            Driver.Hold(plus, 0.05);
        }
    }
}
