namespace Quillfen.Game.Data;

/// <summary>The profile entry that an override replaces.</summary>
public enum CardProfileItem
{
    None = 0,
    AffiliationOffice = 1,
    Job = 2,
    Illustrator = 3,
    CharacterVoice = 4,
    PersonalData01 = 5,
    PersonalData02 = 6,
    SideStory = 7,
}

/// <summary>A text that replaces one of a character's profile texts once its conditions hold.</summary>
public class CardProfileOverrideMaster : MasterData<int, CardProfileOverrideMaster>
{
    static CardProfileOverrideMaster() => MasterDataFileName = "CardProfileOverrideMaster";

    [JsonProperty("stockId")]
    public int StockId { get; set; }

    [JsonProperty("cardType")]
    public CardType CardType { get; set; }

    [JsonProperty("overrideItem")]
    public CardProfileItem OverrideItem { get; set; }

    /// <summary>Lower values are tried first.</summary>
    [JsonProperty("priority")]
    public int Priority { get; set; }

    [JsonProperty("textKey")]
    public string TextKey { get; set; } = "";

    [JsonProperty("conditions")]
    public List<CharacterDataConditionBase?> Conditions { get; set; } = [];

    /// <summary>The text key of the active override; empty when there is none.</summary>
    public static string GetOverrideTextKey(int stockId, CardType cardType, CardProfileItem targetItem) =>
        Datas.Values
            .Where(row => row.StockId == stockId && row.CardType == cardType && row.OverrideItem == targetItem)
            .OrderBy(row => row.Priority)
            .FirstOrDefault(row => row.Check())?.TextKey ?? "";

    /// <summary>The text of the active override; empty when there is none.</summary>
    public static string GetOverrideText(int stockId, CardType cardType, CardProfileItem targetItem) =>
        GetOverrideTextKey(stockId, cardType, targetItem) is { Length: > 0 } key
            ? GameText.Get(key)
            : "";

    public bool Check() => Conditions.CheckAll();

    /// <summary>The rows have no key of their own.</summary>
    public override int GetKey() => throw new NotSupportedException();
}
