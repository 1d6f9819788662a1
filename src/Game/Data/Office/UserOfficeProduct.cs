using Quillfen.Game.Data.Shop.Product;

namespace Quillfen.Game.Data;

/// <summary>How often the player has exchanged an office store product, as counted by the server.</summary>
public sealed class UserOfficeProduct : UserData<int, UserOfficeProduct>
{
    [JsonProperty("officeProductId")] public int OfficeProductId { get; set; }
    [JsonProperty("exchangedCount")] public int RawExchangeCount { get; set; }

    public int ExchangedCount => RawExchangeCount;

    public static int GetExchangedCount(int officeProductId) => Find(officeProductId)?.ExchangedCount ?? 0;

    public static ProductResetType GetResetType(int officeProductId) =>
        OfficeProductMaster.Find(officeProductId)?.ResetType ?? ProductResetType.None;

    public override int GetKey() => OfficeProductId;
}
