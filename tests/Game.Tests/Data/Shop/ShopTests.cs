/*
 * Checks which stores and products a player sees and how many exchanges are left. The constructor
 * gives the player pieces and hearts, LoadStore puts product rows into one store, and Rest asks
 * the loaded product. Limits shrink with what was exchanged, what is held and what a character
 * still needs. Further tests cover the order of stores, the shop character's lines and the
 * purchase of packs.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class ShopTests : PlayTest
{
    // A piece of hero 11 adds 20 fans of the 600 that are missing.
    private const string HeroFan = "{class: 'AggregateHeroFanOnExchangeLimit', stockId: 1}";
    /// <summary>
    /// The order is that of the prices, so this one serves the dearest offer first.
    /// </summary>
    private const string DearestFirst = "{class: 'AggregateHeroFanOnExchangeLimit', stockId: 1, isAscendingOrder: false}";
    private const string SidekickHeart = "{class: 'AggregateSidekickLimitBreakOnExchangeLimit', stockId: 51}";

    public ShopTests()
    {
        // Item 8 is the hero piece and item 9 the sidekick heart that the conditions look for.
        // What the player holds counts towards the need: 600 / 20 is 30 pieces, less the 10 held,
        // so 20 are left to share out.
        ItemMaster.Load("""
            {
              8: {itemId: 8, effect: [{class: 'HeroPieceItemEffect', addFan: 20, stockId: 1}]},
              9: {itemId: 9, effect: [{class: 'SidekickHeartItemEffect', stockId: 51}]}
            }
            """);
        UserItem.Load("{8: {itemId: 8, value: 10}, 9: {itemId: 9, value: 2}}");
    }

    /// <summary>
    /// Of the 20 pieces the cheap offer takes 15 and the dear one 5. With the dearest first, its
    /// limit of 30 takes all 20. A limit of 0 is unlimited, reads as -1 and leaves nothing for the
    /// other offer. A low limit still caps an offer: 3 stay 3. For the sidekick two hearts are left
    /// to share.
    /// </summary>
    [Theory]
    [InlineData(HeroFan, 15, 30, 15, 5)]
    [InlineData(DearestFirst, 15, 30, 0, 20)]
    [InlineData(HeroFan, 0, 30, -1, 0)]
    [InlineData(HeroFan, 15, 3, 15, 3)]
    [InlineData(SidekickHeart, 1, 9, 1, 1)]
    public void WhatACharacterStillNeedsIsSpreadOverTheOffersByPrice(
        string condition, int cheapLimit, int dearLimit, int cheapRest, int dearRest)
    {
        LoadStore(
            $"productId: 1, exchangeLimit: {cheapLimit}, currency: {{objectValue: 100}}, condition: [{condition}]",
            $"productId: 2, exchangeLimit: {dearLimit}, currency: {{objectValue: 200}}, condition: [{condition}]");
        Assert.Equal((cheapRest, dearRest), (Rest(1), Rest(2)));
    }

    [Fact]
    public void OffersOfOnePriceAreUsedUpByTheirIdAndExchangesStayCounted()
    {
        // Both offers lack a price, and product 2 is listed first, so the id has to break the tie.
        LoadStore(
            $"productId: 2, exchangeLimit: 30, condition: [{HeroFan}]",
            $"productId: 1, exchangeLimit: 17, condition: [{HeroFan}]");
        UserShopProduct.Load("{1: {productId: 1, exchangedCount: 2}, 2: {productId: 2, exchangedCount: 6}}");

        // Product 1 has 17 - 2 = 15 exchanges left and takes 15 of the 20 pieces, so 5 go to
        // product 2.
        Assert.Equal((15, 5), (Rest(1), Rest(2)));
        // The limit includes the 6 exchanges already made: 6 + 5 = 11.
        Assert.Equal(11, ShopMaster.FindProduct(2)!.ExchangeLimit);
    }

    [Fact]
    public void RelatedExchangesCountBeforeTheProductsFirst()
    {
        LoadStore("productId: 1, exchangeLimit: 3, condition: [{class: 'AggregateRelationProductExchangeCount', relationProductIds: [7]}]");
        // Product 1 has no record of its own, yet the two exchanges of product 7 must already
        // lower its limit of 3.
        UserShopProduct.Load("{7: {productId: 7, exchangedCount: 2}}");
        Assert.Equal(1, ShopMaster.FindProduct(1)!.GetRemainingExchangeCount());
    }

    /// <summary>
    /// Past the limit the rest stops at 0, since -1 would read as unlimited. Held items and
    /// exchanges are not added up: with 2 hearts held and 1 exchange, 3 - 2 = 1 is left. Exchanges
    /// of a related product are added: 3 - 1 - 1 = 1. Unknown or null conditions change nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 9, "", -1, true)]
    [InlineData(5, 4, "", 1, true)]
    [InlineData(5, 5, "", 0, false)]
    [InlineData(5, 6, "", 0, false)]
    [InlineData(3, 1, "{class: 'AggregateHavingItemOnExchangeLimit', itemId: 9}", 1, true)]
    [InlineData(3, 1, "{class: 'AggregateHavingItemOnExchangeLimit', itemId: 8}", 0, false)]
    [InlineData(3, 1, "{class: 'AggregateHavingCardOnExchangeLimit', stockId: 1, cardType: 1}", 0, false)]
    [InlineData(3, 1, "{class: 'AggregateHavingCardOnExchangeLimit', stockId: 4, cardType: 1}", 2, true)]
    [InlineData(3, 1, "{class: 'AggregateRelationProductExchangeCount', relationProductIds: [7]}", 1, true)]
    [InlineData(3, 1, "{class: 'Unheard'}, null", 2, true)]
    public void OnlyALimitOfZeroIsUnlimited(
        int limit, int exchanged, string condition, int rest, bool canExchange)
    {
        LoadStore($"productId: 1, exchangeLimit: {limit}, condition: [{condition}]");
        UserShopProduct.Load(
            $"{{1: {{productId: 1, exchangedCount: {exchanged}}}, 7: {{productId: 7, exchangedCount: 1}}}}");

        var product = ShopMaster.FindProduct(1)!;
        Assert.Equal((rest, canExchange), (product.GetRemainingExchangeCount(), product.CanExchange()));
        // A product that is used up is still shown.
        Assert.True(product.IsShowProduct());
    }

    [Theory]
    [InlineData("class: 'ShowInStoreByItemCondition', itemId: 8", true)]
    [InlineData("class: 'ShowInStoreByItemCondition', itemId: 7", false)]
    [InlineData("class: 'ShowInStoreByCardCondition', stockId: 4", false)]
    [InlineData("class: 'ShowInStoreBySidekickCondition', stockId: 51", true)]
    [InlineData("class: 'OfficeLevelCondition', officeLv: 2", true)]
    [InlineData("class: 'OfficeLevelCondition', officeLv: 3", false)]
    [InlineData("class: 'OfficeExtensionCondition', officeProductId: 1", false)]
    public void SomeOffersAreForCertainPlayers(string condition, bool isShown)
    {
        // Both office tables are set before the product is asked: level 2 meets a demand of 2 but
        // not of 3, and no office product has been bought.
        UserOffice.Reload("{nowOfficeLevel: 2}");
        UserOfficeProduct.Load("{}");
        LoadStore($"productId: 1, condition: [{{{condition}}}]");
        Assert.Equal(isShown, ShopMaster.FindProduct(1)!.IsShowProduct());
    }

    [Fact]
    public void OpenStoresAreListedInTheOrderOfTheData()
    {
        ShopMaster.Load("""
            {stores: {
              5: {storeId: 50, endAt: '2026-04-01 12:00:00'}, 4: {storeId: 40, endAt: '2026-04-01 11:59:59'},
              3: {storeId: 30, conditions: [{class: 'Unheard'}, null]}, 2: {storeId: 20},
              1: {storeId: 10, conditions: [{class: 'HavingItem', itemId: 7}]}
            }}
            """);
        // The argument leaves out stores by storeId. Store 40 ended a second ago and 10 wants an
        // item the player lacks, while unknown and null conditions do not hide 30. The order is
        // that of the rows, not of their keys.
        Assert.Equal([50, 30], ShopMaster.GetStores([20]).Select(store => store.StoreId));
        // FindStore goes by the key of the row, here 4, and not by the storeId.
        Assert.Equal(40, ShopMaster.FindStore(4)!.StoreId);
        Assert.Null(ShopMaster.FindStore(40));
        Assert.Null(ShopMaster.FindStore(5)!.GetCharacter());
    }

    /// <summary>
    /// With checkOnlyUsed, a record of 0 means that the item was used up and hides the store, while
    /// no record shows it. Without it, the item has to be held.
    /// </summary>
    [Theory]
    [InlineData(null, true, true)]
    [InlineData(null, false, false)]
    [InlineData(0, true, false)]
    [InlineData(1, false, true)]
    public void LookingAnItemUpDoesNotCountAsHavingUsedIt(int? held, bool checkOnlyUsed, bool isShown)
    {
        const int item = 77;
        var condition = new Game.Shop.Stores.Condition.HavingItem { ItemId = item, CheckOnlyUsed = checkOnlyUsed };
        // Called for its possible side effect: a lookup must not leave a record of 0 behind, which
        // would read as used up.
        UserItem.Find(item);
        if (held is not null)
        {
            UserItem.Reload($"{{{item}: {{itemId: {item}, value: {held}}}}}", reload: false);
        }

        Assert.Equal(isShown, condition.IsShowStore());
    }

    [Fact]
    public void AShopCharacterGreetsFirst()
    {
        var character = DataJson.Read<ShopCharacter>("""
            {resourceName: 'mina', settings: [{serialNo: 3, serifKey: 'B'}, {serialNo: 0, serifKey: 'A', isHero: true}]}
            """);
        // The greeting is the entry with serialNo 0, wherever it stands in the list. Repeating the
        // call guards against a lucky draw.
        for (var i = 0; i < 20; i++)
        {
            Assert.Equal("A", character.GetViewData(true)!.SerifTextKey);
        }

        Assert.Contains("B", Enumerable.Range(0, 100).Select(_ => character.GetViewData(false)!.SerifTextKey));
    }

    /// <summary>
    /// Nothing can be bought until the limit is set. A restValue of -1 is no limit, and 1200 allows
    /// a price of exactly 1200. One purchase uses up a canPurchaseCount of 1.
    /// </summary>
    [Theory]
    [InlineData("isSet: false, restValue: -1", 0, false)]
    [InlineData("isSet: true, restValue: -1", 99999, true)]
    [InlineData("isSet: true, restValue: 1200", 1200, true)]
    [InlineData("isSet: true, restValue: 1200", 1220, false)]
    [InlineData("isSet: true, restValue: -1, purchaseConditions: [{productId: 44, purchaseCount: 1}]", 1, false)]
    public void APackCanBeBoughtWithinThePlayersLimits(string status, int price, bool canBuy)
    {
        const string name = "com.quillfen.starvale.pack038";
        PurchaseMaster.Load(
            $"{{44: {{productId: 44, productName: '{name}', price: {price}, canPurchaseCount: 1}}}}");
        UserPurchaseStatus.ReloadStatus($"{{{status}}}");

        var pack = PurchaseMaster.Find(44)!;
        Assert.Equal(canBuy, pack.CheckExecutable());
        Assert.Equal(44, (int)pack.GetProductEnum());
    }

    private static void LoadStore(params string[] products)
    {
        // Rows keep the order of the arguments, which the test of equal prices needs. They share
        // one reward object, so conditions and limits make the difference.
        var rows = products.Select(product => $"{{storeId: 1, product: {{rewardType: 3, objectId: 8}}, {product}}}");
        ShopMaster.Load($"{{stores: {{1: {{storeId: 1, products: [{string.Join(',', rows)}]}}}}}}");
    }

    private static int Rest(int productId) => ShopMaster.FindProduct(productId)!.GetRemainingExchangeCount();
}
