using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Battle;

/// <summary>Asks whether to start from the team that played this quest last. The answer holds until the game is closed.</summary>
public sealed class ConfirmUseBeforeTeamPopup : WindowBase
{
    private const string Address = "ConfirmUseBeforeTeamPopup";

    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Toggle IsSkipSetting { get; set; } = null!;

    /// <summary>Opens the popup if the team screen has such a team to offer, and has not asked yet.</summary>
    public static void AskOnce(string sceneName, TeamEditStateModel stateModel)
    {
        var hasChoice = stateModel.QuestEvent is { HasConstraints: false } step && step.ExistTemporaryInitialTeam();
        if (hasChoice && !UserProfile.IsSkipTemporaryBeforeTeamConfirmWindow && !stateModel.TemporaryIsOpenBeforeTeamWindow)
        {
            stateModel.TemporaryIsOpenBeforeTeamWindow = true;
            WindowMessage.CreateOpenFrontWindow(sceneName, Address).Publish();
        }
    }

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
