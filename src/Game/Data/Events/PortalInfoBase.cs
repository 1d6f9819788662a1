namespace Quillfen.Game.Event;

/// <summary>The settings of an event's portal screen.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class PortalInfoBase
{
    /// <summary>The window to open; empty for the common one.</summary>
    [JsonProperty("portalWindow")] public string PortalWindowAddress { get; set; } = "";

    [JsonProperty("logo")] public string LogoAddress { get; set; } = "";

    /// <summary>Part of the addresses of the event's help panels; empty for an event without help.</summary>
    [JsonProperty("tutorialKey")] public string TutorialKey { get; set; } = "";

    [JsonProperty("bgm")] public string BgmAddress { get; set; } = "";
    [JsonProperty("bg")] public string BackGroundAddress { get; set; } = "";
    [JsonProperty("terms")] public List<PortalDisplayTerm> EventPortalDisplayTerms { get; set; } = [];

    /// <summary>One of them is picked each time the portal opens.</summary>
    [JsonProperty("characterViews")] public List<PortalCharacterViewEntity> EventPortalCharacterViewEntities { get; set; } = [];

    [JsonProperty("missionGroupIds")] public List<int> MissionGroupIds { get; set; } = [];

    /// <summary>Text keys for the tabs of the mission window.</summary>
    [JsonProperty("missionCategoryButtonLabels")] public Dictionary<MissionCategory, string>? MissionCategoryButtonLabels { get; set; }
}
