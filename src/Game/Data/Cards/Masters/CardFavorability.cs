namespace Quillfen.Game.Data;

/// <summary>The relation of a hero and a sidekick as a table row. The player's own are <see cref="UserFavorability"/>.</summary>
public sealed class CardFavorability
{
    public static IReadOnlyDictionary<string, CardFavorability> Datas { get; private set; } =
        new Dictionary<string, CardFavorability>();

    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }

    [JsonProperty("sidekickCardId")] public int SidekickCardId { get; set; }

    [JsonProperty("favorability")] public int Favorability { get; set; }

    /// <summary>Replaces the whole table.</summary>
    public static void Load(string json) => Datas = DataJson.Read<Dictionary<string, CardFavorability>>(json);
}
