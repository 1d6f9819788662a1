namespace Quillfen.Game.TeamEdit;

/// <summary>Its button opens the heroes that the player lends to others.</summary>
public class SupportTeamEditButtonPresenter : Component
{
    /// <summary>Defaults to the button on the same object.</summary>
    [Fill(Optional = true)] public Button? Button { get; set; }

    protected override void OnStarted() =>
        (Button ?? Object.Get<Button>()!).OnTap(this, () => WindowMessage.CreatePlayerSupportEditWindow(SceneName).Publish());
}
