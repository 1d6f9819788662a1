namespace Quillfen.Game.Data;

/// <summary>The character that the player has chosen for the home screen.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UserHomeCharacter
{
    public static UserHomeCharacter Instance { get; private set; } = new();

    [JsonProperty("cardType")] public CardType CardType { get; set; }
    [JsonProperty("stockId")] public int StockId { get; set; }

    /// <summary>Always replaces the single record; the reload flag is ignored.</summary>
    public static void Reload(string json, bool reload) => Instance = DataJson.Read<UserHomeCharacter>(json);

    /// <summary>Null when nobody was chosen or the player doesn't own the character any more.</summary>
    public HomeDisplayInfo? GetDisplayInfo()
    {
        if (StockId == 0)
        {
            return null;
        }

        return CardType switch
        {
            CardType.Hero when UserHeroCard.FindByStock(StockId) is { } card => new HomeDisplayInfo(card),
            CardType.Sidekick when UserSidekickCard.FindByStock(StockId) is { } card => new HomeDisplayInfo(card),
            _ => null,
        };
    }
}
