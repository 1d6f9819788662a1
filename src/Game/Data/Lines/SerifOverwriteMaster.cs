namespace Quillfen.Game.Data;

/// <summary>A line that replaces one of the character's lines once its conditions hold.</summary>
public class SerifOverwriteMaster : LineMaster<SerifOverwriteMaster>
{
    static SerifOverwriteMaster() => MasterDataFileName = "SerifOverwriteMaster";

    [JsonProperty("originalCardType")]
    public CardType OriginalCardType { get; set; }

    [JsonProperty("originalRarity")]
    public int OriginalRarity { get; set; }

    [JsonProperty("originalVoiceKind")]
    public VoiceKind OriginalVoiceKind { get; set; }

    [JsonProperty("conditions")]
    public List<CharacterDataConditionBase?> Conditions { get; set; } = [];

    /// <summary>The override of a line, or null. Only the first matching row is checked, even if its conditions fail.</summary>
    public static SerifData? GetSerifData(int stockId, SerifMaster line)
    {
        var overwrite = Find(stockId).Find(row =>
            row.OriginalVoiceKind == line.VoiceKind
            && row.OriginalCardType == line.CardType
            && row.OriginalRarity == line.Rarity);
        return overwrite?.Check() == true ? overwrite.ToSerifData() : null;
    }

    /// <summary>The first row for a situation, whatever its conditions, or null.</summary>
    public static SerifOverwriteMaster? FindOverwrite(int stockId, VoiceKind voiceKind) =>
        Find(stockId).Find(row => row.OriginalVoiceKind == voiceKind);

    public bool Check() => Conditions.CheckAll();
}
