namespace Quillfen.Game.Gacha;

/// <summary>One gacha that the server offers.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class GachaData
{
    private TimeText _startAt;
    private TimeText _endAt;

    [JsonProperty("gachaId")]
    public int GachaId { get; set; }

    [JsonProperty("gachaName")]
    public string GachaName { get; set; } = "";

    [JsonProperty("gachaType")]
    public GachaType GachaType { get; set; }

    [JsonProperty("isShowProbs")]
    public bool IsShowProbs { get; set; }

    [JsonProperty("characterDetailUrl")]
    public string InfoUrl { get; set; } = "";

    [JsonProperty("startAt")]
    public string StartTime { get; set; } = "";

    [JsonProperty("endAt")]
    public string EndTime { get; set; } = "";

    [JsonProperty("sortWeight")]
    public int SortWeight { get; set; }

    [JsonProperty("gachaBanner")]
    public string GachaBanner { get; set; } = "";

    /// <summary>Every price row as it was sent.</summary>
    [JsonProperty("prices")]
    public List<GachaPrice> OriginalPrices { get; set; } = [];

    [JsonProperty("limitCharacters")]
    public List<GachaLimitCharacter> LimitCharacters { get; set; } = [];

    /// <summary>Draws made so far, which can also be exchanged for the limited characters.</summary>
    [JsonProperty("drawCount")]
    public int DrawCount { get; set; }

    [JsonProperty("tutorialAddress")]
    public string TutorialAddress { get; set; } = "";

    public bool HavingLimit => LimitCharacters.Count > 0;

    public DateTimeOffset? StartAt => _startAt.InJapan(StartTime);

    public DateTimeOffset? EndAt => _endAt.InJapan(EndTime);

    /// <summary>The row of each price id that applies now, by ascending id.</summary>
    public List<GachaPrice> Prices => [.. OriginalPrices.GroupBy(price => price.PriceId).OrderBy(rows => rows.Key).Select(rows =>
        rows.OrderByDescending(price => price.PricePriority).FirstOrDefault(price => price.IsActive())
        ?? rows.MinBy(price => price.PricePriority)!)];

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    /// <summary>The end in Japan time; empty without one.</summary>
    public string GetEndTermString() => Term.GetEndText(EndAt);
}
