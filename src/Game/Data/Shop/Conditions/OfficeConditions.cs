/*
 * Gates shop products by the player's office, one condition by its level and the other by a bought
 * extension; `StoreProduct.IsShowProduct` hides the product while `IsShowStore` is false.
 */
namespace Quillfen.Game.Data.Shop.Product.Condition;

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class OfficeLevelCondition : ConditionBase
{
    [JsonProperty("officeLv")] public int OfficeLv { get; set; }

    /// <summary>
    /// Reaching the level is enough: with `OfficeLv` 3, level 3 passes and 2 doesn't.
    /// </summary>
    public override bool IsShowStore() => UserOffice.Instance.NowOfficeLevel >= OfficeLv;

    public override string GetConditionText() => GameText.Get("OFFICE_LV_RELEASE_CONDITION", OfficeLv);
}

/// <summary>An extension of the office was bought.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class OfficeExtensionCondition : ConditionBase
{
    [JsonProperty("officeProductId")] public int ProductId { get; set; }

    public override bool IsShowStore() => UserOfficeProduct.GetExchangedCount(ProductId) > 0;

    /// <summary>
    /// Empty when the master data lacks the product, since the text needs its name.
    /// </summary>
    public override string GetConditionText() => OfficeProductMaster.Find(ProductId) is { } product
        ? GameText.Get("OFFICE_EXTENSION_RELEASE_CONDITION",
            product.ProductName)
        : "";
}
