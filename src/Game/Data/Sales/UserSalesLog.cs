namespace Quillfen.Game.Data;

/// <summary>A sales job that the player has finished at least once.</summary>
public sealed class UserSalesLog : UserData<int, UserSalesLog, SalesMaster>
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
    [JsonProperty("firstClearAt")] public string? FirstClearAt { get; set; }

    public bool IsCleared => !string.IsNullOrEmpty(FirstClearAt);

    public static bool IsClearedSales(int salesId) => Find(salesId) is { IsCleared: true };

    public override int GetKey() => SalesId;
}
