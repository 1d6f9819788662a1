namespace Quillfen.Game.Sales;

/// <summary>A requirement for starting a sales job. The server checks it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SalesExecuteCondition
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
    [JsonProperty("conditionId")] public int ConditionId { get; set; }
    [JsonProperty("conditionJSON")] public string ConditionJSON { get; set; } = "";

    public bool CheckExecutable() => true;
}
