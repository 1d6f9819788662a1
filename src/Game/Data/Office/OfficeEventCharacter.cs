using Quillfen.Game.Spine;

namespace Quillfen.Game.Data;

/// <summary>A hero that an event places in the room, optionally with another name and appearance.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class OfficeEventCharacter
{
    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }
    [JsonProperty("selectItems")] public List<int>? SelectItems { get; set; }

    /// <summary>Empty for the card's own name.</summary>
    [JsonProperty("overrideName")] public string OverrideName { get; set; } = "";

    public List<SpineCustomBase> GetCustom() => SpineCustomFactory.CreateCustoms(SelectItems ?? []);
}
