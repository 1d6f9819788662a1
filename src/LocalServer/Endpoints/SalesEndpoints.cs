/*
 * Sends out heroes and sidekicks, repeats or cuts short their sales, and answers with the results.
 * The rules are in SalesRules, created from the game for each request; the methods here read the
 * fields, find the cards in the inventory and shape the answer. A sale occupies a slot from Start
 * until it is received or cancelled.
 */
namespace Quillfen.LocalServer.Endpoints;

/// <summary>Sales: heroes are sent out for a time and return with rewards.</summary>
public static class SalesEndpoints
{
    [Post("/api/sales/start")]
    public static void Start(Request request, PlayerGame game)
    {
        // The ids sent are those of the inventory; the member is made from the CardId behind each.
        var heroes = request.Ints("member").ConvertAll(id => SalesMember.CreateHeroMember(game.Inventory.RequireHero(id).CardId));
        var sidekicks = request.Ints("sidekickMember")
            .ConvertAll(id => SalesMember.CreateSidekickMember(game.Inventory.RequireSidekick(id).CardId));
        new SalesRules(game).Start(request.Int("slotId"), request.Int("salesId"), [.. heroes, .. sidekicks]);
    }

    /// <summary>Repeats the previous sales with the same members.</summary>
    [Post("/api/sales/start/all")]
    public static void StartAll(Request request, PlayerGame game)
    {
        var sales = new SalesRules(game);
        // Looked up once before the loop, so the sales started in it don't change what can be
        // repeated.
        var repeats = sales.FindRepeats();
        foreach (var slot in request.Ints("slotIds"))
        {
            // An entry is taken out when used, so the slots 2, 2 start one sale and then end in a
            // refusal.
            if (repeats.Remove(slot, out var members))
            {
                sales.Start(slot, game.Player.SalesSlots.Find(slot)!.PrevSalesId, members);
            }
            else
            {
                throw Refusal.BadInput();
            }
        }
    }

    [Get("/api/sales/start/all/team")]
    public static void Repeats(Request request, PlayerGame game) =>
        request.Answer["restartMembers"] = DataJson.ToToken(new SalesRules(game).FindRepeats());

    [Post("/api/sales/cancel")]
    public static void Cancel(Request request, PlayerGame game) => new SalesRules(game).Cancel(request.Int("slotId"));

    /// <summary>
    /// The items are handed over unused; it is for the rules to use them up.
    /// </summary>
    [Post("/api/sales/ticket")]
    public static void Shorten(Request request, PlayerGame game) =>
        new SalesRules(game).Shorten(request.Int("slotId"), request.Items());

    [Post("/api/sales/end")]
    public static void End(Request request, PlayerGame game) =>
        request.Answer["salesResult"] = new SalesRules(game).Receive(request.Int("slotId"));

    /// <summary>Slots that are still running are skipped.</summary>
    [Post("/api/sales/end/all")]
    public static void EndAll(Request request, PlayerGame game)
    {
        var sales = new SalesRules(game);
        // A slot is tested and received before the next one is looked at. If none is over, the
        // answer is an empty array.
        request.Answer["salesResults"] = new JArray(request.Ints("slotIds").Where(sales.IsOver).Select(sales.Receive));
    }

    /// <summary>
    /// Checks, payment and the new slot are left to the rules, and nothing is added to the answer
    /// here.
    /// </summary>
    [Post("/api/sales/slot/buy")]
    public static void BuySlot(Request request, PlayerGame game) => new SalesRules(game).BuySlot(request.Int("salesSlotBuyId"));
}
