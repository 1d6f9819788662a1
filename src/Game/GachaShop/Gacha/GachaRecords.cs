namespace Quillfen.Game.Gacha;

public enum GachaType { None = 0, Constant = 1, Limited = 2, LuckyBag = 3 }

/// <summary>What a draw is paid with.</summary>
public enum GachaPriceType
{
    None = 0,
    PayStoneOnly = 1,
    AllStoneGacha = 2,
    TicketGacha = 3,
    FriendPoint = 4,
    OtherItem = 5,
}

/// <summary>One gacha that the server offers.</summary>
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

    public bool IsInTerm() => Term.IsOpen(_startAt.InJapan(StartTime), _endAt.InJapan(EndTime));
}

/// <summary>One way of paying for a draw.</summary>
public class GachaPrice
{
    [JsonProperty("gachaPriceId")]
    public int PriceId { get; set; }

    [JsonProperty("gachaPriceIdPriority")]
    public int PricePriority { get; set; }

    [JsonProperty("gachaPriceType")]
    public GachaPriceType PriceType { get; set; }

    [JsonProperty("currencyObjectType")]
    public ResourceObjectType ObjectType { get; set; }

    [JsonProperty("objectId")]
    public int ObjectId { get; set; }

    [JsonProperty("objectValue")]
    public int Price { get; set; }

    [JsonProperty("drawCount")]
    public int DrawCount { get; set; }

    /// <summary>The window to open when the player can't afford the draw; empty for none.</summary>
    [JsonProperty("onCurrencyLack")]
    public string OnCurrencyLackWindowAddress { get; set; } = "";
}

/// <summary>A character that can be exchanged for accumulated draws.</summary>
public class GachaLimitCharacter : Reward
{
    [JsonProperty("gachaId")]
    public int GachaId { get; set; }

    [JsonProperty("price")]
    public int Price { get; set; }
}

/// <summary>The server's response to one draw.</summary>
public class GachaResult
{
    public List<GachaResultEntity> Results { get; set; } = [];

    public bool IsTenGacha { get; set; }

    /// <summary>What drawing again costs.</summary>
    public GachaPrice? Price { get; set; }

    public int GachaId { get; set; }
}

/// <summary>One thing that was drawn.</summary>
public class GachaResultEntity
{
    public CardType Type { get; set; }

    public int Id { get; set; }

    public int Value { get; set; }

    public string IconAddress { get; set; } = "";

    public bool IsDuplicate { get; set; } = true;

    /// <summary>What a duplicate was turned into.</summary>
    public GachaResultEntity? DuplicateEntity { get; set; }
}
