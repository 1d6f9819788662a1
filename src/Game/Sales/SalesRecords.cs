namespace Quillfen.Game.Sales;

/// <summary>A reward of a sales job.</summary>
public sealed class SalesReward : Reward
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
}

/// <summary>A requirement for starting a sales job. The server checks it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SalesExecuteCondition
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
    [JsonProperty("conditionId")] public int ConditionId { get; set; }
    [JsonProperty("conditionJSON")] public string ConditionJSON { get; set; } = "";

    public bool CheckExecutable() => true;
}

/// <summary>A member of a sales job: a hero or a sidekick, the other id being 0.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SalesMember
{
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }
    [JsonProperty("sidekickCardId")] public int SidekickCardId { get; set; }
}
