namespace Quillfen.Game.Data.Playable.Condition;

/// <summary>One thing that a quest asks of the player.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(ExecuteConditionConverter))]
public abstract class ExecuteConditionBase
{
    /// <summary>The quest is shown although this isn't met, and the player is told what is missing.</summary>
    [JsonProperty("isBannerDisplay")] public bool IsBannerDisplay { get; set; }

    public abstract bool CheckPlayable();
}

public sealed class ExecuteConditionConverter() : FamilyConverter<ExecuteConditionBase>(Classes)
{
    // A quest can't ask for a sidekick's card: only these kinds are read.
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["QuestClear"] = typeof(QuestClear),
        ["SalesClear"] = typeof(SalesClear),
        ["Stamina"] = typeof(Stamina),
        ["ItemConsume"] = typeof(ItemConsume),
        ["HavingStockCard"] = typeof(HavingStockCard),
        ["TutorialClear"] = typeof(TutorialClear),
        ["HavingHeroCard"] = typeof(HavingHeroCard),
        ["IsLimitBreakCard"] = typeof(IsLimitBreakCard),
    };
}
