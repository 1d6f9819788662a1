namespace Quillfen.Game.Battle.SkillEffect;

// Effects that are read by quests, sales jobs or skills. The battle holds them but does not run them.

public sealed class IncreaseExp : EffectDecorator;

public sealed class IncreaseCoin : EffectDecorator;

public sealed class IncreaseRelation : EffectDecorator;

public sealed class AddDropItem : EffectDecorator
{
    public sealed class Properties
    {
        [JsonProperty("questIds")] public List<int> QuestIds { get; init; } = [];

        [JsonProperty("itemId")] public int ItemId { get; init; }

        /// <summary>The number of items.</summary>
        [JsonProperty("value")] public int IncreaseValue { get; init; }

        [JsonProperty("baseProb")] public float BaseProb { get; init; }
    }
}

public sealed class SalesBonusCheat : EffectDecorator
{
    public sealed class Properties
    {
        [JsonProperty("value")] public int IncreaseValue { get; init; }

        [JsonProperty("isCheat")] public bool IsCheat { get; init; }
    }
}

/// <summary>Changes the base cost of its skill, which is read before the battle.</summary>
public sealed class ChangeSkillBaseView : StatusEffect;

/// <summary>The parameters of a bonus to a quest's reward.</summary>
public sealed class RewardProperties
{
    [JsonProperty("questIds")] public List<int> QuestIds { get; init; } = [];

    [JsonProperty("value")] public int IncreaseValue { get; init; }

    /// <summary>Whether the value is a percentage rather than an amount.</summary>
    [JsonProperty("isPercent")] public bool IsPercent { get; init; }
}
