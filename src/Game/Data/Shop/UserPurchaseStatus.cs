namespace Quillfen.Game.Data;

/// <summary>The player's remaining spending allowance. Nothing can be bought until the server has sent it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UserPurchaseStatus
{
    public const int NO_LIMIT = -1;

    public static UserPurchaseStatus Instance { get; private set; } = new();

    /// <summary>Without a birthday the server can't tell how much is allowed.</summary>
    [JsonProperty("isSet")] public bool IsSetBirthday { get; set; }

    [JsonProperty("restValue")] public int RestPurchaseValue { get; set; }

    [JsonProperty("purchaseConditions")]
    public List<UserPurchaseCondition> ProductPurchaseConditions { get; set; } = [];

    public static void ReloadStatus(string json) => Instance = DataJson.Read<UserPurchaseStatus>(json);

    public static void Clear() => Instance = new();

    // The packs' banners ask every frame, so this allocates nothing.
    public int GetPurchaseCount(int productId)
    {
        foreach (var count in Instance.ProductPurchaseConditions)
        {
            if (count.ProductId == productId)
            {
                return count.PurchaseCount;
            }
        }

        return 0;
    }

    public bool CheckExecutablePrice(int price) =>
        Instance.IsSetBirthday && (Instance.RestPurchaseValue == NO_LIMIT || Instance.RestPurchaseValue >= price);
}
