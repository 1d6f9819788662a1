namespace Quillfen.Game.Battle.SkillEffect;

// Parameter records that several effects share.

/// <summary>A percentage of what it is applied to; 100 changes nothing.</summary>
public sealed class MultProperties
{
    [JsonProperty("value")] public float Mult { get; init; }
}

/// <summary>An amount.</summary>
public sealed class ValueProperties
{
    [JsonProperty("value")] public int Value { get; init; }
}
