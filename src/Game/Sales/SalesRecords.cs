namespace Quillfen.Game.Sales;

/// <summary>What a job gives.</summary>
public sealed class SalesReward : Reward
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
}

/// <summary>What is needed to start a job. The server judges it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SalesExecuteCondition
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
    [JsonProperty("conditionId")] public int ConditionId { get; set; }
    [JsonProperty("conditionJSON")] public string ConditionJSON { get; set; } = "";

    public bool CheckExecutable() => true;
}

/// <summary>Somebody at a job: a hero or a sidekick, the other id being 0.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SalesMember
{
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }
    [JsonProperty("sidekickCardId")] public int SidekickCardId { get; set; }
}
