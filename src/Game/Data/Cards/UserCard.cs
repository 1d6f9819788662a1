namespace Quillfen.Game.Data;

/// <summary>
/// A card that the player owns. The server never takes one away: it marks it as inactive, and every lookup passes
/// it over.
/// </summary>
public abstract class UserCard<TCard, TMaster> : UserData<int, TCard, TMaster>
    where TCard : UserCard<TCard, TMaster>
    where TMaster : ServerData<int, TMaster>
{
    public abstract int CardId { get; set; }

    /// <summary>
    /// The character, like all that the master row tells, can't be set on the player's own cards: the setters are
    /// for lent cards, which bring their own values.
    /// </summary>
    public abstract int StockId { get; protected set; }

    [JsonProperty("playerId")]
    public virtual int PlayerId { get; set; }

    [JsonProperty("owner")]
    public virtual CardOwnerType Owner { get; set; } = CardOwnerType.User;

    [JsonProperty("isActive")]
    public bool IsActive { get; set; } = true;

    /// <summary>0 is the default look.</summary>
    [JsonProperty("skinId")]
    public int SkinId { get; set; }

    [JsonProperty("limitBreakCount")]
    public int LimitBreakCount { get; set; }

    [JsonProperty("getAt")]
    public string? GetAtStr { get; set; }

    /// <summary>When the player got the card.</summary>
    public DateTimeOffset? GetAt => WallClock.ParseDateString(GetAtStr);

    /// <summary>The master row, whose lack is told once.</summary>
    protected TMaster? Row => Master ?? MissingData.Report<TMaster>(CardId);

    public static new TCard? Find(int cardId) =>
        cardId != 0 && Datas.TryGetValue(cardId, out var card) && card.IsActive ? card : null;

    public static new List<TCard> GetAllValues() => [.. ActiveCards];

    /// <summary>A new map of the cards by their ids.</summary>
    public static new Dictionary<int, TCard> GetAllDatas() =>
        ActiveCards.DistinctBy(card => card.CardId).ToDictionary(card => card.CardId);

    /// <summary>The character's card that the player got first, or null.</summary>
    public static TCard? FindByStock(int stockId) => ActiveCards.FirstOrDefault(card => card.StockId == stockId);

    public static bool IsGot(int stockId) => stockId != 0 && HasCardByStock(stockId);

    public static bool HasCardByStock(int stockId) => FindByStock(stockId) is not null;

    public override int GetKey() => CardId;

    /// <summary>The text that replaces an entry of the card's profile, or the entry itself.</summary>
    protected string GetProfileText(CardType cardType, CardProfileItem item, string? text) =>
        CardProfileOverrideMaster.GetOverrideText(StockId, cardType, item) is { Length: > 0 } other
            ? other
            : text ?? "";

    private static IEnumerable<TCard> ActiveCards => Datas.Values.Where(card => card.IsActive);
}
