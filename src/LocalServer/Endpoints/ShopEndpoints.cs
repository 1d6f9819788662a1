/*
 * Trades one holding for another, either a shop product for its currency or the player's items for
 * coins. Both requests finish their own checks first, then hand a price and a reward to Exchange,
 * which changes the inventory and builds the "buyResult" answer. A purchase is afterwards added to
 * the player's exchange record and to the missions.
 */
namespace Quillfen.LocalServer.Endpoints;

public static class ShopEndpoints
{
    [Post("/api/shop/product/buy")]
    public static void Buy(Request request, PlayerGame game)
    {
        var (product, quantity) = (ShopMaster.FindProduct(request.Int("productId")), request.Int("quantity"));
        if (product is null)
        {
            throw Refusal.BadInput();
        }

        new ShopRules(game).RequireOffer(product, quantity);

        var (cost, unit) = (product.Currency, product.Product);
        // The price and the reward are both scaled by the quantity, but the reward's Bonus is
        // handed on as it is.
        var price = new Currency { Type = cost.Type, ObjectId = cost.ObjectId, Value = ShopRules.Total(cost.Value, quantity) };
        var reward = new Reward(
            unit.Type, unit.ObjectId, ShopRules.Total(unit.Value, quantity), unit.Bonus, ShopRules.Total(unit.FixAddValue, quantity));
        // Exchange pays before it grants, so a lack of room has to be refused here, while nothing
        // is spent.
        if (!game.Inventory.HasRoomFor(reward))
        {
            throw Refusal.TooMany();
        }

        request.Answer["buyResult"] = Exchange(game, price, reward);

        // A product without a record counts as 0: buying 3 stores 3, and buying 2 more stores 5.
        var exchanged = game.Player.Exchanges.Find(product.ProductId)?.RawExchangeCount ?? 0;
        game.Player.Exchanges.Put(product.ProductId, new() { ProductId = product.ProductId, RawExchangeCount = exchanged + quantity });
        game.Missions.Count("exchange", new { store = product.StoreId, product = product.ProductId }, quantity);
    }

    /// <summary>Sells items for coins.</summary>
    [Post("/api/shop/exchange/gc")]
    public static void Sell(Request request, PlayerGame game)
    {
        var items = request.Items();
        // The cast makes each product a long, so a large sum reaches the range check below instead
        // of wrapping around as an int.
        var worth = items.Sum(item => (long)item.Value * (ItemMaster.Find(item.ItemId)?.GetGeneralCurrencyExchangeValue() ?? 0));
        // An empty list sums to 0 and is refused, so items[0] exists below. The upper limit keeps
        // the later cast to int exact.
        if (worth is <= 0 or > int.MaxValue || items.Exists(item => ItemMaster.Find(item.ItemId)!.GetGeneralCurrencyExchangeValue() == 0))
        {
            throw Refusal.BadInput();
        }

        // The first item is left for Exchange to spend as the price. With items A and B, B goes
        // here, and the answer's currencyInfo tells of A only.
        game.Inventory.Spend(items.Skip(1));
        var price = new Currency { Type = ResourceObjectType.Item, ObjectId = items[0].ItemId, Value = items[0].Value };
        request.Answer["buyResult"] = Exchange(game, price, new Reward(ResourceObjectType.Item, ItemIds.Coin, (int)worth));
    }

    /// <summary>Pays the price, grants the product and reports both amounts before and after.</summary>
    private static JObject Exchange(PlayerGame game, Currency price, Reward reward)
    {
        // Both counts must be read before the two changes below, or "before" would equal "after".
        var (paidBefore, gotBefore) = (game.Inventory.Count(price.ObjectId), Held(reward));
        game.Inventory.Spend(price.ObjectId, price.Value);
        game.Inventory.Add(reward);
        return new JObject
        {
            ["rewardInfo"] = new JObject { ["reward"] = DataJson.ToToken(reward), ["before"] = gotBefore, ["after"] = Held(reward) },
            ["currencyInfo"] = new JObject
            {
                ["currency"] = DataJson.ToToken(price),
                ["before"] = paidBefore,
                ["after"] = game.Inventory.Count(price.ObjectId)
            },
        };

        // A card counts as 1 when owned and 0 when not. Other types report 0 both before and
        // after.
        int Held(Reward one) => one.Type switch
        {
            ResourceObjectType.Item => game.Inventory.Count(one.ObjectId),
            ResourceObjectType.HeroCard => game.Player.Heroes.Find(one.ObjectId) is null ? 0 : 1,
            ResourceObjectType.SidekickCard => game.Player.Sidekicks.Find(one.ObjectId) is null ? 0 : 1,
            _ => 0,
        };
    }
}
