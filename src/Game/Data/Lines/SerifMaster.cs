namespace Quillfen.Game.Data;

/// <summary>A line of a character for one situation.</summary>
public class SerifMaster : LineMaster<SerifMaster>
{
    static SerifMaster() => MasterDataFileName = "SerifMaster";

    [JsonProperty("cardType")]
    public CardType CardType { get; set; }

    /// <summary>The minimum card rarity for the line to be used on the home screen.</summary>
    [JsonProperty("rarity")]
    public int Rarity { get; set; }

    [JsonProperty("isInHome")]
    public bool IsInHome { get; set; }

    /// <summary>The character's line for a situation; empty when it has none.</summary>
    public static SerifData GetSerifData(int stockId, VoiceKind voiceKind, CardType cardType)
    {
        var line = Find(stockId).SortByCondition()
            .FirstOrDefault(row => row.VoiceKind == voiceKind && row.CardType == cardType);
        if (line is not null)
        {
            return line.GetSerifData(stockId);
        }

        Log.Info("not found serif master. stockId = {0}, cardType = {1}", stockId, cardType);
        return default;
    }

    /// <summary>A random home-screen line that a card of the rarity may say; empty when there is none.</summary>
    public static SerifData GetRandomSerifDataOnHome(int stockId, int rarity, CardType cardType, SerifData? prev)
    {
        var lines = Find(stockId)
            .FindAll(row => row.IsInHome && row.CardType == cardType && row.Rarity <= rarity)
            .ConvertAll(row => row.GetSerifData(stockId));
        if (lines.Count > 0)
        {
            return lines.Random(prev);
        }

        Log.Info("not found serif master. stockId = {0}, rarity = {1}", stockId, rarity);
        return default;
    }

    public static SerifData GetRandomSerifDataOnHome(UserHeroCard card, SerifData? prev) =>
        GetRandomSerifDataOnHome(card.StockId, card.Rarity, CardType.Hero, prev);

    public static SerifData GetRandomSerifDataOnHome(UserSidekickCard card, SerifData? prev) =>
        GetRandomSerifDataOnHome(card.StockId, card.Rarity, CardType.Sidekick, prev);

    public SerifData? GetOverwrite(int stockId) => SerifOverwriteMaster.GetSerifData(stockId, this);

    private SerifData GetSerifData(int stockId) => GetOverwrite(stockId) ?? ToSerifData();
}

public static class SerifMasterExtension
{
    /// <summary>The lines of the highest rarity first.</summary>
    public static IEnumerable<SerifMaster> SortByCondition(this IEnumerable<SerifMaster> rows) =>
        rows.OrderByDescending(row => row.Rarity);

    /// <summary>A random line other than the previous one if there is one, otherwise any.</summary>
    public static SerifData Random(this IReadOnlyList<SerifData> lines, SerifData? prev)
    {
        var others = lines.Where(line => line != prev).ToList();
        return others.Count > 0 ? others.GetRandom() : lines.GetRandom();
    }
}
