using Quillfen.Purchase;

namespace Quillfen.Game.Data;

/// <summary>A pack that is bought with money.</summary>
public sealed class PurchaseMaster : MasterData<int, PurchaseMaster>
{
    private TimeText _startAt;
    private TimeText _endAt;

    static PurchaseMaster() => MasterDataFileName = "PurchaseMaster";

    [JsonProperty("productId")] public int ProductId { get; set; }

    /// <summary>The identifier of the platform's store.</summary>
    [JsonProperty("productName")] public string ProductName { get; set; } = "";

    [JsonProperty("startAt")] public string StartTimeString { get; set; } = "";
    [JsonProperty("endAt")] public string EndTimeString { get; set; } = "";

    /// <summary>Purchases allowed per player; 0 for any number.</summary>
    [JsonProperty("canPurchaseCount")] public int CanPurchaseCount { get; set; }

    [JsonProperty("price")] public int Price { get; set; }
    [JsonProperty("rewards")] public List<Reward> Rewards { get; set; } = [];

    public DateTimeOffset? StartAt => _startAt.InJapan(StartTimeString);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndTimeString);

    public override int GetKey() => ProductId;

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    /// <summary>False for a pack that the player has bought as often as is allowed.</summary>
    public bool IsWithinCount() => CanPurchaseCount == 0 || UserPurchaseStatus.Instance.GetPurchaseCount(ProductId) < CanPurchaseCount;

    /// <summary>Whether the player may buy the pack now.</summary>
    public bool CheckExecutable() => IsInTerm() && IsWithinCount() && UserPurchaseStatus.Instance.CheckExecutablePrice(Price);

    /// <exception cref="ArgumentException">The platform's store doesn't have the pack.</exception>
    public PurchaseProduct GetProductEnum()
    {
        foreach (var product in Enum.GetValues<PurchaseProduct>())
        {
            if (product.ToAliasName() == ProductName)
            {
                return product;
            }
        }

        throw new ArgumentException("not found PurchaseProducts");
    }
}
