/*
 * Sends heroes and sidekicks to jobs in slots and collects what they bring back. JobBoard holds
 * the rules and is created from the game for each request, while cards and items come from
 * game.Bag. A job is started, may be shortened or cancelled, and is received when it is over.
 * BuySlot is the exception: it checks and pays the condition here and uses the board only to add
 * the slot.
 */
using Quillfen.Game.Sales.Slot;

namespace Quillfen.LocalServer.Endpoints;

/// <summary>Heroes go to work in town, and come home with what they earned.</summary>
public static class Sales
{
    [Post("/api/sales/start")]
    public static void Start(Request request, PlayerGame game)
    {
        // The client sends ids from the bag, but a member is stored by CardId. The bag is asked
        // for each card before the job starts.
        var heroes = request.Ints("member").ConvertAll(id => new SalesMember { HeroCardId = game.Bag.RequireHero(id).CardId });
        var sidekicks = request.Ints("sidekickMember").ConvertAll(id => new SalesMember { SidekickCardId = game.Bag.RequireSidekick(id).CardId });
        new JobBoard(game).Start(request.Int("slotId"), request.Int("salesId"), [.. heroes, .. sidekicks]);
    }

    /// <summary>Sends the same members to the same jobs again.</summary>
    [Post("/api/sales/start/all")]
    public static void StartAll(Request request, PlayerGame game)
    {
        var board = new JobBoard(game);
        var repeats = board.FindRepeats();
        foreach (var slot in request.Ints("slotIds"))
        {
            // Remove both finds the members and uses up the entry. For the slots 1, 1 the first
            // starts the job and the second is refused, as is a slot with nothing to repeat.
            if (repeats.Remove(slot, out var members))
            {
                board.Start(slot, game.Player.SalesSlots.Find(slot)!.PrevSalesId, members);
            }
            else
            {
                throw Refusal.BadInput();
            }
        }
    }

    [Get("/api/sales/start/all/team")]
    public static void Repeats(Request request, PlayerGame game) =>
        request.Answer["restartMembers"] = DataJson.ToToken(new JobBoard(game).FindRepeats());

    [Post("/api/sales/cancel")]
    public static void Cancel(Request request, PlayerGame game) => new JobBoard(game).Cancel(request.Int("slotId"));

    /// <summary>
    /// Use turns the items into one value by their ShortenValue, and the board gets only that
    /// value.
    /// </summary>
    [Post("/api/sales/ticket")]
    public static void Shorten(Request request, PlayerGame game) =>
        new JobBoard(game).Shorten(request.Int("slotId"), game.Bag.Use<SalesShortenItemEffect>(request.Items(), effect => effect.ShortenValue));

    [Post("/api/sales/end")]
    public static void End(Request request, PlayerGame game) =>
        request.Answer["salesResult"] = new JobBoard(game).Receive(request.Int("slotId"));

    /// <summary>Those who aren't back yet stay where they are.</summary>
    [Post("/api/sales/end/all")]
    public static void EndAll(Request request, PlayerGame game)
    {
        var board = new JobBoard(game);
        // Where and Select run slot by slot, so a slot is received before the next one is tested.
        // Of the slots 1, 2 and 3 with 2 still running, the answer has results for 1 and 3.
        request.Answer["salesResults"] = new JArray(request.Ints("slotIds").Where(board.IsOver).Select(board.Receive));
    }

    /// <summary>Each further slot is opened once, by a quest or with items.</summary>
    [Post("/api/sales/slot/buy")]
    public static void BuySlot(Request request, PlayerGame game)
    {
        var (id, bought) = (request.Int("salesSlotBuyId"), game.Player.SalesSlotsBought);
        var condition = SalesSlotBuyConditionMaster.Find(id)?.Condition ?? throw Refusal.BadInput();
        // Stands before the payment, so asking again for a slot already bought costs nothing.
        if (bought.Value.Contains(id))
        {
            throw Refusal.Used();
        }

        if (condition is ItemConsume price)
        {
            game.Bag.Spend(price.ItemId, price.Value);
        }

        // A quest without a log counts as not cleared, because null doesn't match the pattern
        // either.
        if (condition is QuestClear quest && game.Player.QuestLogs.Find(quest.QuestId) is not { IsCleared: true })
        {
            throw Refusal.NotNow();
        }

        bought.Value.Add(id);
        // The collection was changed in place and not assigned anew, so the change is saved
        // explicitly.
        bought.Save();
        new JobBoard(game).AddSlot();
    }
}
