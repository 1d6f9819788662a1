namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Asks whether the form change is left although another form has been chosen.</summary>
public sealed class ConfirmPWFormChangeClosePopup : WindowBase
{
    /// <summary>The popup and the form change below it.</summary>
    private const int WindowsToClose = 2;

    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        OKButton.OnTap(this, () => Close(WindowsToClose));
        OpenWindowAction().Forget();
    }
}
