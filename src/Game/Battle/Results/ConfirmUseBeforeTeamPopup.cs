namespace Quillfen.Game.Battle;

/// <summary>Asks whether to start from the team that played this quest last. The answer holds until the game is closed.</summary>
public sealed class ConfirmUseBeforeTeamPopup : WindowBase
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Toggle IsSkipSetting { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        OKButton.OnTap(this, () => Answer(useBeforeTeam: true));
        CancelButton.OnTap(this, () => Answer(useBeforeTeam: false));
        OpenWindowAction().Forget();
    }

    private void Answer(bool useBeforeTeam)
    {
        UserProfile.UseTemporaryBeforeTeam = useBeforeTeam;
        UserProfile.IsSkipTemporaryBeforeTeamConfirmWindow = IsSkipSetting.IsOn;
        Close(results: new JObject { ["useBeforeTeam"] = useBeforeTeam });
    }
}
