using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Event;

public sealed class RoguePortalInfo : PortalInfoBase
{
    /// <summary>The story that plays when a player opens the portal for the first time; empty for none.</summary>
    [JsonProperty("startScenarioLabel")] public string StartScenarioLabel { get; set; } = "";

    public bool CanPlayStartScenario() =>
        StartScenarioLabel.Length > 0 && UserProfile.Instance?.TutorialFlags.HasFlag(TutorialType.RogueStartScenario) == false;

    public static void SetScenarioFlag() => UserProfile.Instance?.SetTutorialFlag(TutorialType.RogueStartScenario);
}
