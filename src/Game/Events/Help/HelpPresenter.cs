namespace Quillfen.Game.Event;

/// <summary>
/// A help button. The help is made below this component's object, which should fill the screen and lie above the menus.
/// It is no window of the stack: it closes itself, as a <c>tutorialbook</c> does.
/// </summary>
public sealed class HelpPresenter : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public AssetReference HelpWindow { get; set; } = null!;

    /// <summary>Shown in place of <see cref="HelpWindow"/> unless it is empty.</summary>
    public string OverrideHelpWindowAddress { get; private set; } = "";

    public void SetOverrideHelpWindow(string? address) => OverrideHelpWindowAddress = address ?? "";

    public async Task PlayTutorial()
    {
        var help = OverrideHelpWindowAddress.Length > 0 ? new AssetReference(OverrideHelpWindowAddress) : HelpWindow;
        (await ResourceLoader.Load<Template>(help, this)).Create(Object);
    }

    protected override void OnCreated() => Button.OnTap(this, PlayTutorial);
}
