namespace Quillfen.Game.Event;

/// <summary>The settings of an event's portal screen.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class PortalInfoBase
{
    /// <summary>The window to open; empty for the common one.</summary>
    [JsonProperty("portalWindow")] public string PortalWindowAddress { get; set; } = "";

    /// <summary>Part of the addresses of the event's help panels; empty for an event without help.</summary>
    [JsonProperty("tutorialKey")] public string TutorialKey { get; set; } = "";
}
