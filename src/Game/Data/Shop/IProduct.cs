namespace Quillfen.Game.Data.Shop.Product;

/// <summary>The period after which the server begins to count exchanges anew.</summary>
public enum ProductResetType
{
    None = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
    RegularScoreAttack = 4,
}

/// <summary>What a store's screen shows of anything that can be exchanged.</summary>
public interface IProduct
{
    List<Reward> GetReward();

    List<Currency> GetCurrency();

    int GetRemainingExchangeCount();

    int GetExchangeLimit();

    ProductResetType GetResetType();
}
