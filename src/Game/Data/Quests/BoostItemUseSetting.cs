namespace Quillfen.Game.Quest.BoostItem;

/// <summary>One item chosen to strengthen the team before a quest.</summary>
public class BoostItemUseSetting
{
    [JsonProperty("itemId")]
    public int ItemId { get; set; }

    [JsonProperty("useValue")]
    public int UseValue { get; set; }
}
