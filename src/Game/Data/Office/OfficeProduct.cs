using Quillfen.Game.Data.Shop.Product;

namespace Quillfen.Game.Office;

/// <summary>A snapshot of an office store product for display; a later purchase does not change it.</summary>
public class OfficeProduct
{
    public string Title = "";
    public string BannerDescription = "";
    public string Description = "";
    public int ProductId;
    public int SortWeight;
    public List<Currency> Currency = [];
    public OfficeProductType OfficeProductType;

    /// <summary>0 for any number of exchanges.</summary>
    public int ExchangeLimit;

    /// <summary><see cref="OfficeProductMaster.Infinity"/> without a limit.</summary>
    public int RemainExchangeCount;
    public ProductResetType ResetType;
    public bool CanExchange;
    public bool IsClearCondition;
    public string ConditionText = "";

    /// <summary>Whether the player holds every item of one exchange's price.</summary>
    public bool IsEnoughMoney() => Currency.TrueForAll(price => price.CanPay());
}
