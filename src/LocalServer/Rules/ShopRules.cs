/*
 * Decides whether the player may exchange a given quantity of a product now, and throws a Refusal
 * when not. Both RequireOffer overloads first test the term and the product's conditions through
 * IsMet, then compare the quantity with what earlier exchanges leave of the limit. They only read
 * the exchange counts, so a passed check reserves nothing.
 */
using Quillfen.Game.Data.Shop.Product.Condition;

namespace Quillfen.LocalServer.Rules;

/// <summary>Checks which shop and office products the player can buy now.</summary>
public sealed class ShopRules(PlayerGame game)
{
    /// <summary>What several exchanges cost or bring together.</summary>
    /// <exception cref="Refusal">It is more than a player can hold.</exception>
    public static int Total(int each, int quantity) => (long)each * quantity <= int.MaxValue ? each * quantity : throw Refusal.TooMany();

    /// <exception cref="Refusal">The product is out of term, locked for this player or over its limit.</exception>
    public void RequireOffer(StoreProduct product, int quantity)
    {
        // A product whose store is not found is judged by its own term and conditions alone.
        var store = ShopMaster.FindStore(product.StoreId);
        var isOffered = (store is null || Term.IsOpen(game.Now, store.StartAt, store.EndAt))
            && Term.IsOpen(game.Now, product.StartAt, product.EndAt)
            && product.Condition.TrueForAll(IsMet);
        if (!isOffered)
        {
            throw Refusal.NotNow();
        }

        // Related products use up the same limit: with a limit of 5, two exchanges of this product
        // and one of a related one leave 2, so a quantity of 3 is refused. A limit of 0 means no
        // limit.
        var related = product.Condition.OfType<AggregateRelationProductExchangeCount>()
            .SelectMany(condition => condition.RelationProductIds);
        var exchanged = related.Append(product.ProductId).Sum(id => game.Player.Exchanges.Find(id)?.RawExchangeCount ?? 0);
        if (product.RawExchangeLimit != 0 && quantity > product.RawExchangeLimit - exchanged)
        {
            throw Refusal.TooMany();
        }
    }

    /// <inheritdoc cref="RequireOffer(StoreProduct, int)"/>
    public void RequireOffer(OfficeProductMaster product, int quantity)
    {
        if (!Term.IsOpen(game.Now, product.StartAt, product.EndAt) || !product.Condition.TrueForAll(IsMet))
        {
            throw Refusal.NotNow();
        }

        // Unlike store products, only this product's own exchanges count here.
        if (product.RawExchangeLimit != 0 && quantity > product.RawExchangeLimit - CountOfficeExchanges(product.OfficeProductId))
        {
            throw Refusal.TooMany();
        }
    }

    public int CountOfficeExchanges(int productId) => game.Player.OfficeExchanges.Find(productId)?.RawExchangeCount ?? 0;

    /// <summary>
    /// Null and unlisted conditions count as met, so a new condition type restricts nothing until
    /// it gets a case here. AggregateRelationProductExchangeCount passes this way and takes effect
    /// in the limit check instead.
    /// </summary>
    private bool IsMet(ConditionBase? condition) => condition switch
    {
        ShowInStoreByItemCondition item => game.Inventory.Count(item.ItemId) > 0,
        ShowInStoreByCardCondition card => game.Inventory.FindHero(card.StockId) is not null,
        ShowInStoreBySidekickCondition card => game.Inventory.FindSidekick(card.StockId) is not null,
        AggregateHavingCardOnExchangeLimit { CardType: ResourceObjectType.HeroCard } card => game.Inventory.FindHero(card.StockId) is null,
        AggregateHavingCardOnExchangeLimit { CardType: ResourceObjectType.SidekickCard } card =>
            game.Inventory.FindSidekick(card.StockId) is null,
        OfficeLevelCondition office => game.Player.Office.Value.NowOfficeLevel >= office.OfficeLv,
        OfficeExtensionCondition office => CountOfficeExchanges(office.ProductId) > 0,
        _ => true,
    };
}
