namespace Quillfen.Game.Data;

/// <summary>
/// A card that the player owns. It stores its progress; the rest is read from its master row on each access. The
/// server never deletes a card: it marks it as inactive, and every lookup skips it.
/// </summary>
public abstract partial class UserCard<TCard, TMaster> : UserData<int, TCard, TMaster>
    where TCard : UserCard<TCard, TMaster>
    where TMaster : CardMasterBase<TMaster>
{
    public abstract int CardId { get; set; }

    [JsonProperty("playerId")]
    public virtual int PlayerId { get; set; }

    [JsonProperty("owner")]
    public virtual CardOwnerType Owner { get; set; } = CardOwnerType.User;

    /// <summary>False for a card that the player no longer has, and while the tables don't know it.</summary>
    public bool IsActive
    {
        get => IsKept && Master is not null;
        set => IsKept = value;
    }

    /// <summary>0 is the default look.</summary>
    [JsonProperty("skinId")]
    public int SkinId { get; set; }

    [JsonProperty("limitBreakCount")]
    public int LimitBreakCount { get; set; }

    [JsonProperty("getAt")]
    public string? GetAtStr { get; set; }

    /// <summary>When the player got the card.</summary>
    public DateTimeOffset? GetAt => WallClock.ParseDateString(GetAtStr);

    [JsonProperty("isActive")]
    private bool IsKept { get; set; } = true;

    private static IEnumerable<TCard> ActiveCards => Datas.Values.Where(card => card.IsActive);

    /// <summary>The card of exactly this id, which a rank up ends. The game asks for <see cref="FindInAnyRank"/>.</summary>
    public static new TCard? Find(int cardId) => FindActive(cardId);

    public static new List<TCard> GetAllValues() => [.. ActiveCards];

    /// <summary>A new map of the cards by their ids.</summary>
    public static new Dictionary<int, TCard> GetAllDatas() =>
        ActiveCards.DistinctBy(card => card.CardId).ToDictionary(card => card.CardId);

    /// <summary>The character's card that the player got first, or null.</summary>
    public static TCard? FindByStock(int stockId) => ActiveCards.FirstOrDefault(card => card.StockId == stockId);

    /// <summary>The card or, once a rank up has replaced it, the player's present card of that character.</summary>
    public static TCard? FindInAnyRank(int cardId) =>
        FindActive(cardId) ?? (MasterData<int, TMaster>.Find(cardId) is { } card ? FindByStock(card.StockId) : null);

    /// <summary>What an icon shows of a card: the player's own if it has this very rank, otherwise the given one.</summary>
    public static ICard OwnedOr(ICard card) => FindActive(card.CardId) as ICard ?? card;

    public static bool IsGot(int stockId) => stockId != 0 && HasCardByStock(stockId);

    public static bool HasCardByStock(int stockId) => FindByStock(stockId) is not null;

    /// <summary>Whether the player has any rank of the character that the card shows.</summary>
    public static bool HasCard(int cardId) =>
        MasterData<int, TMaster>.Find(cardId) is { } card && HasCardByStock(card.StockId);

    public override int GetKey() => CardId;

    private static TCard? FindActive(int cardId) =>
        cardId != 0 && Datas.TryGetValue(cardId, out var card) && card.IsActive ? card : null;
}
