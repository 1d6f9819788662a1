/*
 * Leads through three panels: a toggle unlocks the first button, a typed phrase unlocks the last
 * one, and the third panel reports the deletion. Only ExecuteLastConfirm sends the request. Up to
 * then the player can cancel the second step or leave; afterwards the leave button is hidden and
 * DoneButton quits the application.
 */
namespace Quillfen.Game.Startup;

/// <summary>Deletes the player's account after two confirmations. It can still be restored at the next login.</summary>
public sealed class AccountDeleteWindow : CommonPopupMessageWindow
{
    [Fill] public Button LeaveButton { get; set; } = null!;
    [Fill] public Toggle FirstConfirmToggle { get; set; } = null!;
    [Fill] public Button FirstConfirmButton { get; set; } = null!;
    [Fill] public SceneObject FirstWindowPanel { get; set; } = null!;
    [Fill] public TextField LastConfirmTextBox { get; set; } = null!;
    [Fill] public Button LastConfirmButton { get; set; } = null!;
    [Fill] public Button LastConfirmCancelButton { get; set; } = null!;

    /// <summary>Shows the phrase that the player must type.</summary>
    [Fill] public Text PassPhrase { get; set; } = null!;
    [Fill] public SceneObject LastConfirmWindowPanel { get; set; } = null!;
    [Fill] public Button DoneButton { get; set; } = null!;
    [Fill] public SceneObject DoneWindowPanel { get; set; } = null!;

    public void ExecuteFirstConfirm()
    {
        // Starts with an empty box, so the phrase has to be typed anew for each attempt.
        LastConfirmTextBox.Text = "";
        LastConfirmWindowPanel.ActiveSelf = true;
    }

    public void CancelLastConfirm()
    {
        FirstWindowPanel.ActiveSelf = true;
        LastConfirmWindowPanel.ActiveSelf = false;
        LastConfirmTextBox.Text = "";
    }

    public async Task ExecuteLastConfirm()
    {
        // If this throws, the lines below do not run: the done panel appears and the leave button
        // goes only after the request has completed.
        await UserAPIConnector.DeleteAccount().EndWith(this);
        DoneWindowPanel.ActiveSelf = true;
        LeaveButton.Object.ActiveSelf = false; // The server answers the game below no longer.
    }

    public void ExitApplication() => Device.Quit();

    protected override void OnStarted()
    {
        FirstWindowPanel.ActiveSelf = true;
        LastConfirmWindowPanel.ActiveSelf = false;
        DoneWindowPanel.ActiveSelf = false;
        FirstConfirmToggle.OnValueChangedAsObservable()
            .Subscribe(isOn => FirstConfirmButton.Interactable = isOn).AddTo(this);
        // The comparison is exact, so upper and lower case and spaces at either end count.
        LastConfirmTextBox.OnTextChanged
            .Subscribe(text => LastConfirmButton.Interactable = text == PassPhrase.Value).AddTo(this);
        LeaveButton.OnTap(this, () => Close());
        FirstConfirmButton.OnTap(this, ExecuteFirstConfirm);
        LastConfirmCancelButton.OnTap(this, CancelLastConfirm);
        LastConfirmButton.OnTap(this, ExecuteLastConfirm);
        DoneButton.OnTap(this, ExitApplication);
    }
}
