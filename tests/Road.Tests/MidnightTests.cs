/*
 * Checks that limited offers come back when the day and the week change while the game stays open.
 * Each Offer uses something up, opens the window that shows it and tells whether it can be had
 * again. The test uses it up late on a Sunday, rests past midnight and looks again, with the
 * window either open all the while or opened afterwards.
 */
using Quillfen.Game;
using Quillfen.Game.Mission;
using Quillfen.Game.Office;
using Quillfen.Game.Office.OfficeStore;
using Quillfen.Game.Shop;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The game has been left open and has asked the server nothing since, when a Monday begins.</summary>
public sealed class MidnightTests : PlayerTest
{
    private const int DailyExchange = 1003, WeeklyBag = 11, DailyMission = 1002;

    /// <summary>
    /// One hour before midnight, so that two hours later both the daily and the weekly limits have
    /// turned.
    /// </summary>
    private static readonly DateTimeOffset Sunday = new(2026, 4, 5, 23, 0, 0, TimeSpan.FromHours(9));

    /// <summary>
    /// Buying three has to exhaust each product's limit, or the offer would still be there before
    /// midnight.
    /// </summary>
    private Dictionary<string, Offer> Offers => new Offer[]
    {
        new("store", () => ShopAPIConnector.BuyProduct(DailyExchange, 3), () => WindowMessage.CreateStoreWindow(Scene, null, 1),
            () => Driver.FindAll<ProductBanner>().Any(row => row.Product.ProductId == DailyExchange && !row.BlackOut.IsActive)),
        new("office store", () => OfficeAPIConnector.BuyProduct(WeeklyBag, 3),
            () => WindowMessage.CreateOfficeProductStoreWindowMessage(Scene), IsWeeklyBagOffered),
        new("present box", MessageAPIConnector.GetAllMessageRewards, () => WindowMessage.CreateOpenFrontWindow(Scene, "MessageWindow"),
            () => Driver.FindAll<MessageBanner>().Any()),
        new("missions", MissionAPIConnector.GetAllMissionReward,
            () => WindowMessage.CreateMissionWindowMessage(Scene, [], 1, null),
            () => Driver.FindAll<MissionBannerPresenter>().Any(row => !row.ClearedObject.IsActive && row.MissionId == DailyMission)),
    }.ToDictionary(offer => offer.Window);

    [Theory]
    [InlineData("store", false)]
    [InlineData("store", true)]
    [InlineData("office store", false)]
    [InlineData("office store", true)]
    [InlineData("present box", false)]
    [InlineData("present box", true)]
    [InlineData("missions", false)]
    [InlineData("missions", true)]
    public void WhatWasUsedUpIsOfferedAgain(string window, bool isOpen)
    {
        var offer = Offers[window];
        // Set before Start, so that the player's day begins on the Sunday.
        Server.Clock.Set(Sunday);
        Start(changes: """{ "items": { "20": 999999, "331": 99 } }""");
        Run(offer.UseUp);
        // An open window has to renew itself. In the other case an unrelated window is open over
        // midnight.
        Open(isOpen ? offer.Open : () => WindowMessage.CreateOpenFrontWindow(Scene, WindowAddressConstant.QuestExecuteLimitWindow));
        Assert.False(offer.IsThere());

        RestUntil(Sunday.AddHours(2));
        if (!isOpen)
        {
            Open(offer.Open);
        }

        Driver.Settle();
        Assert.True(offer.IsThere());
    }

    /// <summary>
    /// Not a mere look: it switches the store to the reward tab and settles first. Without an open
    /// store it finds no rows and returns false.
    /// </summary>
    private bool IsWeeklyBagOffered()
    {
        Driver.FindAll<OfficeProductPresenter>().FirstOrDefault()?.StoreModel.ChangeNowSelectType(OfficeStoreSelectType.Reward);
        Driver.Settle();
        return Driver.FindAll<OfficeProductCellView>().Any(row => row.NowProduct is { ProductId: WeeklyBag, CanExchange: true });
    }

    private sealed record Offer(string Window, Func<Task> UseUp, Func<WindowMessage> Open, Func<bool> IsThere);
}
