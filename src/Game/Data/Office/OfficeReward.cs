using Quillfen.Game.Data.Shop.Product;

namespace Quillfen.Game.Office;

/// <summary>An office store product that is bought in a chosen quantity.</summary>
public class OfficeReward : OfficeProduct, IProduct
{
    /// <summary>The first is what one exchange gives.</summary>
    public List<Reward> Rewards = [];

    public List<Reward> GetReward() => Rewards;

    public List<Currency> GetCurrency() => Currency;

    public int GetRemainingExchangeCount() => RemainExchangeCount;

    public int GetExchangeLimit() => ExchangeLimit;

    public ProductResetType GetResetType() => ResetType;
}

/// <summary>Music that can be heard before it is bought.</summary>
public sealed class OfficeBgmReward : OfficeReward;

/// <summary>A wallpaper that can be seen before it is bought.</summary>
public sealed class OfficeBackGroundReward : OfficeReward;
