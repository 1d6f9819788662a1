/*
 * Fills the product, purchase and office tables from JSON, then asks an OfficeStoreModel for its
 * products and currencies, first for the Reward type and then for Extension. The one model is
 * reused, so its answers must follow the selected type.
 */
using Quillfen.Game.Office.OfficeStore;
using Xunit;

namespace Quillfen.Tests.Data;

public class OfficeStoreModelTests : PlayTest
{
    [Fact]
    public void ATabListsWhatIsOnSaleInTheOrderOfOpenLockedAndSoldOut()
    {
        UseTexts("""{"OFFICE_LV_RELEASE_CONDITION": "Lv{0}"}""");
        // Products 5, 3 and 4 are open and come by rising sortWeight, then by id. Product 2 needs
        // level 9, and 1 has reached its limit of 1. Product 8 has not started.
        OfficeProductMaster.Load("""
            {1: {officeProductId: 1, productType: 2, sortWeight: 1, exchangeLimit: 1},
             2: {officeProductId: 2, productType: 3, sortWeight: 2, condition: [{class: 'OfficeLevelCondition', officeLv: 9}]},
             3: {officeProductId: 3, productType: 4, sortWeight: 9, currencies: [{objectId: 21}, {currencyType: 1, objectId: 22}]},
             4: {officeProductId: 4, productType: 2, sortWeight: 9, currencies: [{objectId: 20}, {objectId: 21}]},
             5: {officeProductId: 5, productType: 2, sortWeight: 3},
             6: {officeProductId: 6, productType: 1},
             7: {officeProductId: 7, productType: 0, currencies: [{objectId: 23}]},
             8: {officeProductId: 8, productType: 2, startAt: '2999-01-01 00:00:00'}}
            """);
        UserOfficeProduct.Load("{1: {officeProductId: 1, exchangedCount: 1}, 5: {officeProductId: 5, exchangedCount: 7}}");
        UserOffice.Reload("{nowOfficeLevel: 1}");

        var store = new OfficeStoreModel(OfficeStoreSelectType.Reward, new OfficeStoreGetter());
        Assert.Equal([5, 3, 4, 2, 1], store.GetDisplayableProduct().Select(product => product.ProductId));
        // Product 3 gives 21 and 4 gives 20; the repeated 21 is dropped, as is 22 with its other
        // currencyType.
        Assert.Equal([21, 20], store.NowSelectStore.GetCurrencyItemIds());
        store.ChangeNowSelectType(OfficeStoreSelectType.Extension);
        Assert.Equal(6, Assert.Single(store.GetDisplayableProduct()).ProductId);
    }
}
