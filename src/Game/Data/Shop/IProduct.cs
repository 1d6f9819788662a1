namespace Quillfen.Game.Data.Shop.Product;

/// <summary>The period after which the server resets the exchange count.</summary>
public enum ProductResetType
{
    None = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
    RegularScoreAttack = 4,
}

/// <summary>An exchangeable product, as a store screen shows it.</summary>
public interface IProduct
{
    List<Reward> GetReward();

    List<Currency> GetCurrency();

    int GetRemainingExchangeCount();

    int GetExchangeLimit();

    ProductResetType GetResetType();
}
