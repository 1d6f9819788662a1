namespace Quillfen.LocalServer.Rules;

/// <summary>The player's items and cards.</summary>
public sealed class Inventory(PlayerGame game)
{
    private const int CoinsPerFullSeal = 1000;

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

    /// <summary>Grants rewards and returns what the player got: for a character who is here already, what comes instead.</summary>
    public List<Reward> Add(IEnumerable<Reward> rewards) => [.. rewards.SelectMany(Add)];

    /// <inheritdoc cref="Add(IEnumerable{Reward})"/>
    public List<Reward> Add(Reward reward)
    {
        var value = reward.GetBonusIncludeValue();
        switch (reward.Type)
        {
            case ResourceObjectType.Item:
                AddItem(reward.ObjectId, value);
                break;
            case ResourceObjectType.HeroCard:
                return AddHero(reward);
            case ResourceObjectType.SidekickCard:
                return AddSidekick(reward);
            case ResourceObjectType.Stamina:
                game.Stamina.Add(value);
                break;
            case ResourceObjectType.PlayerExp:
                game.Growth.AddPlayerExp(value);
                break;
            case ResourceObjectType.SealExp when FindHero(CardMaster.Find(reward.ObjectId)?.StockId ?? 0) is { } hero:
                return RaiseSeal(hero, value);
        }

        return [reward];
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
        CardMaster.FindByStock(stockId).Select(rank => game.Player.Heroes.Find(rank.CardId))
            .FirstOrDefault(card => card is { IsActive: true });

    public UserSidekickCard? FindSidekick(int stockId) =>
        SidekickMaster.FindByStock(stockId).Select(rank => game.Player.Sidekicks.Find(rank.CardId))
            .FirstOrDefault(card => card is { IsActive: true });

    /// <exception cref="Refusal">The player doesn't own the card.</exception>
    public UserHeroCard RequireHero(int cardId) =>
        game.Player.Heroes.Find(cardId) is { IsActive: true } card ? card : throw Refusal.NotOwned();

    /// <inheritdoc cref="RequireHero"/>
    public UserSidekickCard RequireSidekick(int cardId) =>
        game.Player.Sidekicks.Find(cardId) is { IsActive: true } card ? card : throw Refusal.NotOwned();

    /// <summary>The hero's id, or 0 for one whom an update of the game has taken away. The client may still name them.</summary>
    public int HeroOrNone(int cardId) => game.Player.Heroes.Find(cardId) is { Master: null } ? 0 : cardId;

    /// <inheritdoc cref="HeroOrNone"/>
    public int SidekickOrNone(int cardId) => game.Player.Sidekicks.Find(cardId) is { Master: null } ? 0 : cardId;

    /// <summary>
    /// A team without the player's heroes and sidekicks whom an update of the game has taken away. Borrowed heroes carry all that is
    /// known of them, so they stay.
    /// </summary>
    public List<ChosenHero> FindPresent(IEnumerable<ChosenHero> team) =>
    [
        .. team.Where(hero => hero.SupportCard is not null || game.Player.Heroes.Find(hero.HeroCardId) is { IsActive: true })
            .Select(hero => game.Player.Sidekicks.Find(hero.SidekickCardId) is { IsActive: true } ? hero : hero with { SidekickCardId = 0 }),
    ];

    private List<Reward> AddHero(Reward reward)
    {
        if (CardMaster.Find(reward.ObjectId) is not { } row)
        {
            return [reward];
        }

        if (FindHero(row.StockId) is { } owned)
        {
            return new Duplicates(game).Grant(owned);
        }

        game.Player.Heroes.Put(row.CardId, new UserHeroCard
        {
            CardId = row.CardId,
            PlayerId = game.Player.Id,
            Level = 1,
            VisualType = VisualType.Stand,
            GetAtStr = JapanTime.ToText(game.Now),
        });
        return [reward];
    }

    private List<Reward> AddSidekick(Reward reward)
    {
        if (SidekickMaster.Find(reward.ObjectId) is not { } row)
        {
            return [reward];
        }

        if (FindSidekick(row.StockId) is { } owned)
        {
            return new Duplicates(game).Grant(owned);
        }

        game.Player.Sidekicks.Put(row.CardId, new UserSidekickCard
        {
            CardId = row.CardId,
            PlayerId = game.Player.Id,
            GetAtStr = JapanTime.ToText(game.Now),
        });
        return [reward];
    }

    /// <summary>A complete seal takes no more, and coins come instead.</summary>
    private List<Reward> RaiseSeal(UserHeroCard hero, int exp) => game.Growth.AddSealExp(hero, exp) is > 0 and var taken
        ? [new Reward(ResourceObjectType.SealExp, hero.CardId, taken)]
        : Add(new Reward(ResourceObjectType.Item, ItemIds.Coin, CoinsPerFullSeal));

    private void Set(int itemId, int value) => game.Player.Items.Put(itemId, new HeldItem { ItemId = itemId, Value = value });
}
