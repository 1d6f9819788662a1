namespace Quillfen.Game.Spine;

/// <summary>Shows or hides one slot of the skeleton.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class CustomSpineParts : SpineCustomBase
{
    [JsonProperty("slotName")]
    public string SlotName { get; set; } = "";

    [JsonProperty("attachmentName")]
    public string AttachmentName { get; set; } = "";

    /// <summary>Whether choosing the part hides the slot instead of showing it.</summary>
    [JsonProperty("isRemove")]
    public bool IsRemove { get; set; }
}

/// <summary>An effect attached to the model for as long as it is shown.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class CustomSpineEffect : SpineCustomBase
{
    [JsonProperty("effectAddress")]
    public string EffectAddress { get; set; } = "";
}

/// <summary>An effect played whenever the character's turn begins.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class CustomPlayTurnEffect : SpineCustomBase
{
    [JsonProperty("effectAddress")]
    public string EffectAddress { get; set; } = "";
}

/// <summary>Replaces the asset of the character's turn-start effect.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class CustomGetTurnEffect : SpineCustomBase
{
    [JsonProperty("effectAddress")]
    public string EffectAddress { get; set; } = "";
}
