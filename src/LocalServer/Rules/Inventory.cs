namespace Quillfen.LocalServer.Rules;

/// <summary>The player's items and cards.</summary>
public sealed class Inventory(PlayerGame game)
{
    // What a duplicate character is converted to.
    private const int PiecesPerHero = 10, HeartsPerSidekick = 1;

    public int Count(int itemId) => game.Player.Items.Find(itemId)?.Value ?? 0;

    /// <exception cref="Refusal">The player has fewer.</exception>
    public void Spend(int itemId, int value)
    {
        if (value == 0)
        {
            return;
        }

        if (Count(itemId) < value)
        {
            throw Refusal.NotEnough();
        }

        Set(itemId, Count(itemId) - value);
    }

    public void Spend(IEnumerable<HeldItem> items)
    {
        foreach (var item in items)
        {
            Spend(item.ItemId, item.Value);
        }
    }

    /// <summary>Consumes items and returns the sum of their effect values. Each must have such an effect.</summary>
    public int Use<T>(List<HeldItem> items, Func<T, int> getWorth) where T : ItemEffectBase
    {
        var worth = 0L;
        foreach (var item in items)
        {
            var each = ItemMaster.Find(item.ItemId)?.Effects.OfType<T>().Sum(getWorth) ?? 0;
            if (each <= 0)
            {
                throw Refusal.BadInput();
            }

            Spend(item.ItemId, item.Value);
            worth += (long)each * item.Value;
        }

        return worth <= int.MaxValue ? (int)worth : throw Refusal.BadInput();
    }

    /// <summary>Spends sparks, free ones before paid ones.</summary>
    public void SpendSparks(int value)
    {
        var free = Math.Min(Count(ItemIds.FreeEther), value);
        Spend(ItemIds.FreeEther, free);
        Spend(ItemIds.Ether, value - free);
    }

    /// <summary>Whether the reward stays within the item's holding limit.</summary>
    public bool HasRoomFor(Reward reward) =>
        reward.Type != ResourceObjectType.Item
        || ItemMaster.Find(reward.ObjectId) is not { HavingLimitValue: > ItemMaster.NOT_HAVE_LIMIT and var limit }
        || Count(reward.ObjectId) + reward.GetBonusIncludeValue() <= limit;

    /// <summary>Grants rewards and returns what the player got: for a duplicate character, what it was converted to.</summary>
    public List<Reward> Add(IEnumerable<Reward> rewards) => [.. rewards.Select(Add)];

    /// <inheritdoc cref="Add(IEnumerable{Reward})"/>
    public Reward Add(Reward reward)
    {
        var value = reward.GetBonusIncludeValue();
        switch (reward.Type)
        {
            case ResourceObjectType.Item:
                AddItem(reward.ObjectId, value);
                break;
            case ResourceObjectType.HeroCard:
                return AddHero(reward.ObjectId) ?? reward;
            case ResourceObjectType.SidekickCard:
                return AddSidekick(reward.ObjectId) ?? reward;
            case ResourceObjectType.Stamina:
                game.Stamina.Add(value);
                break;
            case ResourceObjectType.PlayerExp:
                game.Growth.AddPlayerExp(value);
                break;
            case ResourceObjectType.SealExp when FindHero(CardMaster.Find(reward.ObjectId)?.StockId ?? 0) is { } hero:
                game.Growth.AddSealExp(hero, value);
                break;
        }

        return reward;
    }

    public void AddItem(int itemId, int value)
    {
        if (value <= 0 || ItemMaster.Find(itemId) is not { } item)
        {
            return;
        }

        var limit = item.HavingLimitValue == ItemMaster.NOT_HAVE_LIMIT ? int.MaxValue : item.HavingLimitValue;
        Set(itemId, (int)Math.Min((long)Count(itemId) + value, Math.Max(limit, Count(itemId))));
    }

    /// <summary>The player's card of a character, in whatever rank it has reached.</summary>
    public UserHeroCard? FindHero(int stockId) =>
        game.Player.Heroes.All.FirstOrDefault(card => card.IsActive && card.StockId == stockId);

    public UserSidekickCard? FindSidekick(int stockId) =>
        game.Player.Sidekicks.All.FirstOrDefault(card => card.IsActive && card.StockId == stockId);

    /// <exception cref="Refusal">The player doesn't own the card.</exception>
    public UserHeroCard RequireHero(int cardId) =>
        game.Player.Heroes.Find(cardId) is { IsActive: true } card ? card : throw Refusal.NotOwned();

    /// <inheritdoc cref="RequireHero"/>
    public UserSidekickCard RequireSidekick(int cardId) =>
        game.Player.Sidekicks.Find(cardId) is { IsActive: true } card ? card : throw Refusal.NotOwned();

    /// <returns>What a duplicate is converted to; null for a new hero.</returns>
    private Reward? AddHero(int cardId)
    {
        if (CardMaster.Find(cardId) is not { } row)
        {
            return null;
        }

        if (FindHero(row.StockId) is not null)
        {
            return AddInstead(ItemMaster.GetHeroPiece(row.StockId), PiecesPerHero);
        }

        game.Player.Heroes.Save(cardId, new UserHeroCard
        {
            CardId = cardId,
            PlayerId = game.Player.Id,
            Level = 1,
            VisualType = VisualType.Stand,
            GetAtStr = JapanTime.ToText(game.Now),
        });
        return null;
    }

    /// <returns>What a duplicate is converted to; null for a new sidekick.</returns>
    private Reward? AddSidekick(int cardId)
    {
        if (SidekickMaster.Find(cardId) is not { } row)
        {
            return null;
        }

        if (FindSidekick(row.StockId) is not null)
        {
            return AddInstead(ItemMaster.GetSidekickHeart(row.StockId), HeartsPerSidekick);
        }

        game.Player.Sidekicks.Save(cardId, new UserSidekickCard
        {
            CardId = cardId,
            PlayerId = game.Player.Id,
            GetAtStr = JapanTime.ToText(game.Now),
        });
        return null;
    }

    private Reward? AddInstead(ItemMaster? item, int value)
    {
        if (item is null)
        {
            return null;
        }

        AddItem(item.ItemId, value);
        return new Reward(ResourceObjectType.Item, item.ItemId, value);
    }

    private void Set(int itemId, int value) => game.Player.Items.Save(itemId, new HeldItem { ItemId = itemId, Value = value });
}
