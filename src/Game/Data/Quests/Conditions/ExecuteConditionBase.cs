namespace Quillfen.Game.Data.Playable.Condition;

/// <summary>One requirement for playing a quest.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(ExecuteConditionConverter))]
public abstract class ExecuteConditionBase
{
    /// <summary>Show the quest even when this is unmet, and tell the player what is missing.</summary>
    [JsonProperty("isBannerDisplay")] public bool IsBannerDisplay { get; set; }

    public abstract bool CheckPlayable();
}

public sealed class ExecuteConditionConverter() : FamilyConverter<ExecuteConditionBase>(Classes)
{
    // A quest can't require a sidekick card: only these classes are deserialised.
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
