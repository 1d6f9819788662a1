using Quillfen.SceneManagement;
using static Quillfen.Game.Data.UserMission;

namespace Quillfen.Game.Mission.EventMission;

/// <summary>A mission on a sheet. It may have a picture, and while it is in progress its button leads to where it is played.</summary>
public sealed class EventMissionBannerPresenter : MissionBannerPresenter
{
    [Fill] public Image BannerBackGround { get; set; } = null!;
    [Fill] public Text ButtonText { get; set; } = null!;

    /// <summary>The picture of missions that have none of their own; empty for plain paper.</summary>
    public string BaseBannerBackGround { get; set; } = "";

    protected override string CreateAchieve(int nowValue, int needValue) => $"{nowValue:N0}/{needValue:N0}";

    protected override void DrawBanner(MissionMaster master) =>
        BannerBackGround.Picture = master.BannerAddress == "" ? BaseBannerBackGround : master.BannerAddress;

    protected override void DrawMissionAchieveButton(UserMission mission)
    {
        var status = mission.GetMissionStatus();
        var (kind, textKey) = status switch
        {
            MissionStatus.Progress => ("plain", "UI_MISSION_GO"),
            MissionStatus.Achieve => ("primary", "UI_RECEIVE"),
            _ => ("plain", "UI_RECEIVED"),
        };
        MissionButton.Kind = kind;
        ButtonText.Value = GameText.Get(textKey);
        MissionButton.Interactable = status != MissionStatus.Completed;

        // What is done already waits on a locked page, with nothing left to try.
        MissionButton.Object.ActiveSelf = status != MissionStatus.Progress
            || (!mission.IsClearedOnServer && mission.SceneCategory != SceneCategory.Other);
    }

    protected override async Task OnClickButton(UserMission mission)
    {
        if (mission.GetMissionStatus() == MissionStatus.Progress)
        {
            await new SceneChangeModel(mission.SceneCategory).Move();
            return;
        }

        await base.OnClickButton(mission);
        Messenger.Publish(new EventMissionProgressMessage());
    }
}
