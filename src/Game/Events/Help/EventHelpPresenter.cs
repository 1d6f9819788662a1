namespace Quillfen.Game.Event;

/// <summary>
/// A portal's help: it opens by itself the first time, and later by its button. Placed like a <see cref="HelpPresenter"/>.
/// </summary>
public sealed class EventHelpPresenter : Component
{
    [Fill] public Button Button { get; set; } = null!;

    /// <summary>A portal without a tutorial key has no help and no button.</summary>
    public void Initialization(PortalInfoBase portalInfo)
    {
        Button.Object.ActiveSelf = portalInfo.TutorialKey.Length > 0;
        if (!Button.Object.ActiveSelf)
        {
            return;
        }

        var help = new EventHelpModel(portalInfo.TutorialKey);
        Button.OnTap(this, () => PlayHelp(help));
        if (!help.IsDisplayed)
        {
            help.RegisterDisplay();
            PlayHelp(help).Forget();
        }
    }

    /// <summary>Takes no touches meanwhile: the help would wait for the way back from whatever they open.</summary>
    private async Task PlayHelp(EventHelpModel help)
    {
        using var block = GameHost.Current.Touches.Block();
        (await ResourceLoader.Load<Template>(help.GetAddress(), this)).Create(Object);
    }
}
