namespace Quillfen.Game.Event.Roguelike;

/// <summary>How often each character was chosen during a run.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueCharacterStatus
{
    [JsonProperty("characterStatus")] public List<RogueCharacterStatusEntity> CharacterStatus { get; set; } = [];

    /// <summary>Only the player's own heroes are counted.</summary>
    public RogueCharacterStatusEntity? SearchEntity(ICard card) => card is UserHeroCard hero ? SearchEntity(hero.StockId) : null;

    public RogueCharacterStatusEntity? SearchEntity(int stockId) => CharacterStatus.Find(entity => entity.StockId == stockId);

    public int GetSelectCount(int stockId) => SearchEntity(stockId)?.SelectCount ?? 0;

    /// <summary>Returns the new count. Stock id 0 is an empty position and is not counted.</summary>
    public int AddSelectCount(int stockId, int addValue)
    {
        if (stockId == 0)
        {
            return 0;
        }

        if (SearchEntity(stockId) is { } entity)
        {
            return entity.AddSelectCount(addValue);
        }

        CharacterStatus.Add(new RogueCharacterStatusEntity(stockId, addValue));
        return addValue;
    }

    /// <summary>The most-chosen character, a random one among equals; 0 when nobody was chosen.</summary>
    public int GetMVPCharacterStockId()
    {
        var most = CharacterStatus.MaxBy(entity => entity.SelectCount)?.SelectCount ?? 0;
        return most == 0 ? 0 : CharacterStatus.Where(entity => entity.SelectCount == most).Random()!.StockId;
    }
}

[JsonObject(MemberSerialization.OptIn)]
[method: JsonConstructor]
public sealed class RogueCharacterStatusEntity(int stockId, int selectCount)
{
    /// <summary>Empty for any card but a hero of the player.</summary>
    public RogueCharacterStatusEntity(ICard card, int selectCount)
        : this((card as UserHeroCard)?.StockId ?? 0, card is UserHeroCard ? selectCount : 0)
    {
    }

    [JsonProperty("stockId")] public int StockId { get; } = stockId;
    [JsonProperty("selectCount")] public int SelectCount { get; private set; } = selectCount;

    public int AddSelectCount(int addValue) => SelectCount += addValue;
}
