/*
 * Publishes a close message when OK is tapped; the popup itself changes no team, so the message's
 * receiver must.
 */
namespace Quillfen.Game.TeamEdit;

/// <summary>Asks before a team is emptied.</summary>
public class TeamBreakupConfirmPopup : WindowBase
{
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        OKButton.OnTap(this, () => WindowMessage.CreateTeamBreakupConfirmWindowCloseMessage(SceneName).Publish());
        OpenWindowAction().Forget();
    }
}
