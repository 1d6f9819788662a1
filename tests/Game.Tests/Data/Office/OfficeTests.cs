/*
 * Checks office offers, the room's wallpaper, the time reward and the guest setting against tables
 * loaded from short JSON texts. Each test loads what it needs and then asks the master row, the
 * UserOffice instance or a getter, which work their answers out from those tables and the test
 * clock.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class OfficeTests : PlayTest
{
    /// <summary>
    /// The rest is limit minus exchanged, held at 0 when 4 were taken of 3; a limit of 0 means no
    /// limit and gives -1. The unmet level 9 changes neither the rest nor CanExchange, so a caller
    /// must ask IsClearCondition as well.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 1, true)]
    [InlineData(3, 3, 0, false)]
    [InlineData(3, 4, 0, false)]
    [InlineData(0, 4, -1, true)]
    public void AnOfferIsLockedByItsConditionsButShown(int limit, int exchanged, int rest, bool canExchange)
    {
        const string condition = "[{class: 'OfficeLevelCondition', officeLv: 9}, null]";
        OfficeProductMaster.Load(
            $"{{1: {{officeProductId: 1, exchangeLimit: {limit}, condition: {condition}}}}}");
        UserOfficeProduct.Load($"{{1: {{officeProductId: 1, exchangedCount: {exchanged}}}}}");
        UserOffice.Reload("{nowOfficeLevel: 8}");

        var offer = OfficeProductMaster.Find(1)!;
        Assert.Equal((rest, canExchange), (offer.GetRemainingExchangeCount(), offer.CanExchange()));
        Assert.Equal((true, false), (offer.IsShowProduct(), offer.IsClearCondition()));
    }

    [Fact]
    public void AllThatAnOfferNeedsIsToldInOneText()
    {
        // The texts are joined without a separator. The item condition, the null entry and the
        // unknown product 9 add nothing.
        UseTexts("""{"OFFICE_LV_RELEASE_CONDITION": "Lv{0}.", "OFFICE_EXTENSION_RELEASE_CONDITION": "{0}!"}""");
        OfficeProductMaster.Load("""
            {1: {officeProductId: 1, productName: 'Attic', condition: [
              {class: 'OfficeLevelCondition', officeLv: 2}, {class: 'ShowInStoreByItemCondition'}, null,
              {class: 'OfficeExtensionCondition', officeProductId: 1},
              {class: 'OfficeExtensionCondition', officeProductId: 9}
            ]}}
            """);
        Assert.Equal("Lv2.Attic!", OfficeProductMaster.Find(1)!.GetNeedConditionText());
    }

    [Fact]
    public void AWallpaperThatThePlayerGaveAwayIsNotUpAnyMore()
    {
        ItemMaster.Load("""
            {5: {itemId: 5, effect: [{class: 'OfficeWallpaperItemEffect', bgAddress: 'bg_sea'}]}}
            """);
        UserItem.Load("{5: {itemId: 5, value: 1}}");
        UserOfficeRoom.Load("{1: {roomId: 1, bgAddress: 'bg_sea'}}");
        Assert.Equal("bg_sea", UserOffice.Instance.GetNowBackGroundAddress());

        // The room row still names bg_sea, so the answer has to depend on the owned amount too.
        UserItem.Find(5).Value = 0;
        Assert.Null(UserOffice.Instance.GetNowBackGroundAddress());
        Assert.Equal("", UserOffice.Instance.GetBackGroundTitle());
    }

    /// <summary>
    /// The clock stands at 12:00:00 +09:00, so a fillAt of that very second counts as full. A row
    /// without fillAt is not full, however long ago it started.
    /// </summary>
    [Theory]
    [InlineData("{fillAt: '2026-04-01T12:00:00+09:00'}", true)]
    [InlineData("{fillAt: '2026-04-01T12:00:01+09:00'}", false)]
    [InlineData("{startAt: '2026-04-01T11:00:00+09:00'}", false)]
    public void TheTimeRewardCanBeCollectedWhenItIsFull(string json, bool isFull)
    {
        UserOfficeTimeReward.Reload(json, false);
        Assert.Equal(isFull, new UserOfficeTimeRewardGetter().CanEarnAnyReward());
    }

    [Fact]
    public void TheGuestIsThereUntilSentAway()
    {
        Assert.True(UserOffice.Instance.GetNowGuestSetting());
        UserOffice.Instance.SaveNowGuestSetting(0);
        Assert.False(UserOffice.Instance.GetNowGuestSetting());
    }
}
