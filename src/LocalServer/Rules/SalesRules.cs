using Quillfen.Game.Sales;
using Quillfen.Game.Sales.Slot;

namespace Quillfen.LocalServer.Rules;

/// <summary>The player's sales slots: starting, cancelling, shortening, receiving and repeating sales.</summary>
public sealed class SalesRules(PlayerGame game)
{
    /// <summary>What the choice of tickets and its way here may take.</summary>
    private static readonly TimeSpan ChoosingTime = TimeSpan.FromMinutes(1);

    private Table<UserSales> Slots => game.Player.SalesSlots;

    /// <exception cref="Refusal">The slot is in use, or the members are not allowed.</exception>
    public void Start(int slotId, int salesId, List<SalesMember> members)
    {
        var slot = Require(slotId);
        if (slot.SalesId != 0 || !CanGo(slot, salesId, members))
        {
            throw Refusal.NotNow();
        }

        (slot.SalesId, slot.SalesMembers) = (salesId, members);
        slot.StartAt = JapanTime.ToText(game.Now);
        slot.EndAt = JapanTime.ToText(game.Now.AddSeconds(SalesMaster.Find(salesId)!.RequiredTime));
        game.Missions.Count("sales", new { of = "sent" });
    }

    /// <summary>Cancels running sales, without rewards.</summary>
    public void Cancel(int slotId) => Empty(RequireRunning(slotId));

    /// <summary>
    /// Brings home who is on a job that an update of the game has taken away. For their time come the tickets that save as much.
    /// </summary>
    public void CallBack()
    {
        foreach (var slot in Slots.All.Where(slot => slot.SalesId != 0 && SalesMaster.Find(slot.SalesId) is null))
        {
            game.MessageBox.Add(new MessageRecipe
            {
                Subject = "営業中止のお知らせ",
                Body = "出かけていた先の営業がなくなり、みんな帰ってきました。かかった時間の分の券をお届けします。",
                Rewards = [GetTicketsFor(GetTimeAway(slot))],
            });
            Empty(slot);
        }
    }

    /// <exception cref="Refusal">The sales have ended, or would end with a ticket fewer.</exception>
    public void Shorten(int slotId, List<HeldItem> tickets)
    {
        var slot = RequireRunning(slotId);
        var seconds = game.Inventory.Use<SalesShortenItemEffect>(tickets, effect => effect.ShortenValue);
        var end = GetEnd(slot).AddSeconds(-seconds);
        if (end.AddSeconds(tickets.Min(ticket => TicketInfo.GetSeconds(ticket.ItemId))) <= game.Now - ChoosingTime)
        {
            throw Refusal.MoreThanNeeded();
        }

        // What the tickets save counts as time spent: who is called back gets them again.
        (slot.StartAt, slot.EndAt) = (JapanTime.ToText(GetStart(slot).AddSeconds(-seconds)), JapanTime.ToText(end));
    }

    public bool IsOver(int slotId) => Require(slotId) is { SalesId: not 0 } slot && GetEnd(slot) <= game.Now;

    /// <exception cref="Refusal">The sales have not finished.</exception>
    public JObject Receive(int slotId)
    {
        if (!IsOver(slotId))
        {
            throw Refusal.NotNow();
        }

        var slot = Require(slotId);
        var result = new SalesPayout(game, slot).Take();
        NoteClear(slot.SalesId);
        (slot.PrevSalesId, slot.PrevSalesMembers, slot.PrevReceivedAt) = (slot.SalesId, slot.SalesMembers, JapanTime.ToText(game.Now));
        Empty(slot);
        return result;
    }

    public void NoteClear(int salesId)
    {
        if (game.Player.SalesLogs.Find(salesId) is null)
        {
            game.Player.SalesLogs.Put(salesId, new UserSalesLog { SalesId = salesId, FirstClearAt = JapanTime.ToText(game.Now) });
        }

        game.Missions.Count("sales", new { of = "received" });
    }

    /// <summary>
    /// For each empty slot, the members who can repeat its previous sales. Those who were in several slots go on the latest of their sales.
    /// </summary>
    public Dictionary<int, List<SalesMember>> FindRepeats()
    {
        var repeats = new Dictionary<int, List<SalesMember>>();
        foreach (var slot in Slots.All.Where(slot => slot is { SalesId: 0, PrevSalesId: not 0 })
            .OrderByDescending(slot => slot.PrevReceivedAt, StringComparer.Ordinal))
        {
            var members = slot.PrevSalesMembers?.FindAll(IsHere) ?? [];
            var isFree = !repeats.Values.Any(others => Overlap(others, members));
            repeats[slot.AllocationId] = isFree && CanGo(slot, slot.PrevSalesId, members) ? members : [];
        }

        return repeats;
    }

    /// <summary>Each further slot is opened once, by a quest or with items.</summary>
    public void BuySlot(int id)
    {
        var bought = game.Player.SalesSlotsBought.Value;
        var condition = SalesSlotBuyConditionMaster.Find(id)?.Condition ?? throw Refusal.BadInput();
        if (bought.Contains(id))
        {
            throw Refusal.Used();
        }

        if (condition is ItemConsume price)
        {
            game.Inventory.Spend(price.ItemId, price.Value);
        }

        if (condition is QuestClear quest && game.Player.QuestLogs.Find(quest.QuestId) is not { IsCleared: true })
        {
            throw Refusal.NotNow();
        }

        bought.Add(id);
        AddSlot();
    }

    /// <summary>Adds an empty slot with the office's current sidekick capacity.</summary>
    public void AddSlot() => Slots.Put(Slots.Keys.Count + 1, new UserSales
    {
        AllocationId = Slots.Keys.Count + 1,
        NowSidekickSlotValue = game.Player.Office.Value.NowSidekickCount,
    });

    public void MakeRoomForSidekicks()
    {
        foreach (var slot in Slots.All.Where(slot => slot.SalesId == 0))
        {
            slot.NowSidekickSlotValue = game.Player.Office.Value.NowSidekickCount;
        }
    }

    private bool IsHere(SalesMember member) =>
        game.Inventory.HeroOrNone(member.HeroCardId) != 0 || game.Inventory.SidekickOrNone(member.SidekickCardId) != 0;

    private bool CanGo(UserSales slot, int salesId, List<SalesMember> members)
    {
        var (heroes, sidekicks) = (members.Count(member => member.HeroCardId != 0), members.Count(member => member.SidekickCardId != 0));
        return SalesMaster.Find(salesId) is { } sales && Term.IsOpen(game.Now, sales.StartAt, sales.EndAt)
            && heroes > 0 && heroes <= sales.CharacterLimitNumber && sidekicks <= slot.NowSidekickSlotValue
            && members.DistinctBy(member => (member.HeroCardId, member.SidekickCardId)).Count() == members.Count
            && !Slots.All.Any(other => Overlap(other.SalesMembers ?? [], members));
    }

    private static bool Overlap(List<SalesMember> some, List<SalesMember> others) => some.Exists(one => others.Exists(other =>
        (one.HeroCardId, one.SidekickCardId) == (other.HeroCardId, other.SidekickCardId)));

    private UserSales Require(int slotId) => Slots.Find(slotId) ?? throw Refusal.BadInput();

    private UserSales RequireRunning(int slotId) =>
        Require(slotId) is { SalesId: not 0 } slot && GetEnd(slot) > game.Now ? slot : throw Refusal.NotNow();

    private static DateTimeOffset GetStart(UserSales slot) => WallClock.ParseDateString(slot.StartAt)!.Value;

    private static DateTimeOffset GetEnd(UserSales slot) => WallClock.ParseDateString(slot.EndAt)!.Value;

    private TimeSpan GetTimeAway(UserSales slot) => (GetEnd(slot) < game.Now ? GetEnd(slot) : game.Now) - GetStart(slot);

    private static Reward GetTicketsFor(TimeSpan time)
    {
        var ticket = TicketCalculator.GetShortenItems().MinBy(item => TicketInfo.GetSeconds(item.ItemId))!.ItemId;
        return new(ResourceObjectType.Item, ticket, Math.Max((int)Math.Ceiling(time.TotalSeconds / TicketInfo.GetSeconds(ticket)), 1));
    }

    private void Empty(UserSales slot)
    {
        (slot.SalesId, slot.SalesMembers, slot.StartAt, slot.EndAt) = (0, [], null, null);
        slot.NowSidekickSlotValue = game.Player.Office.Value.NowSidekickCount;
    }
}
