/*
 * Turns taps on the buttons below the map into window messages. Initialization takes the run's
 * save data from the mediator, shows the commands and loads the player's icon. OnStarted ties each
 * button to its action, and three of the four publish a message built from that save data. The
 * fourth only slides the node key in or out and needs no run.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>The commands below the map: support skills, team, the key to the nodes, and retiring. Hidden without a run.</summary>
public sealed class RogueMenuPresenter : Component
{
    private const float SlideSeconds = 0.2f;

    /// <summary>
    /// Set by Initialization and read when a button is tapped, so Initialization has to come before
    /// the first tap.
    /// </summary>
    private RogueSaveData _saveData = null!;
    private Tween? _slide;

    [Fill] public Button SkillButton { get; set; } = null!;
    [Fill] public Button TeamEditButton { get; set; } = null!;
    [Fill] public Button RetireButton { get; set; } = null!;

    /// <summary>The key to the nodes: a drawer at the screen's edge that is its own handle.</summary>
    [Fill] public Button RogueNodeDescriptionButton { get; set; } = null!;
    [Fill] public RoguelikeSupportSkillIconView SkillIconView { get; set; } = null!;
    [Fill] public Image PlayerIcon { get; set; } = null!;

    public float DisplayNodeDescriptionPosition { get; set; }
    /// <summary>
    /// With the defaults, the first tap slides the drawer from its closed place to x = 0 and the
    /// second sends it back to x = 280.
    /// </summary>
    public float HideNodeDescriptionPosition { get; set; } = 280;
    public bool IsOpenNodeDescription { get; private set; }

    public Task Initialization(RogueDataMediator mediator)
    {
        _saveData = mediator.RogueSaveData;
        Object.ActiveSelf = true;
        SkillIconView.Initialization(_saveData.ObserverSkillIds, canTouch: true);
        var icon = ResourceAddressBuilder.GetIconFilename(PlayerCharacter.BodyResourceName, ResourceCardType.Sidekick, VisualType.Stand, 0);
        return UniUtility.SetFigure(PlayerIcon, icon, this).IgnoreMissing();
    }

    public void OpenSkillMenu() => WindowMessage.CreateRogueSkillListWindow(SceneName, _saveData.ObserverSkillIds).Publish();

    public void OpenTeamEditMenu() => RogueWindowMessage.CreateRoguelikeMapTeamEditMessage(SceneName, _saveData).Publish();

    protected override void OnStarted()
    {
        SkillButton.OnTap(this, OpenSkillMenu);
        TeamEditButton.OnTap(this, OpenTeamEditMenu);
        RetireButton.OnTap(this, () => RogueWindowMessage.CreateRoguelikeRetireConfirmWindow(SceneName, _saveData).Publish());
        RogueNodeDescriptionButton.OnTap(this, ToggleNodeDescription);
    }

    private void ToggleNodeDescription()
    {
        IsOpenNodeDescription = !IsOpenNodeDescription;
        // Stops a slide still under way, so that two quick taps don't leave two tweens moving the
        // same x towards different ends.
        _slide?.Cancel();
        _slide = RogueNodeDescriptionButton.Place.MoveToX(
            IsOpenNodeDescription ? DisplayNodeDescriptionPosition : HideNodeDescriptionPosition, SlideSeconds);
    }
}
