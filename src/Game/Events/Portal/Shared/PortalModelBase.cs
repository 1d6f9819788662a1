using Quillfen.Game.Event;

namespace Quillfen.Game.Questselect;

/// <summary>What every portal holds for one opening.</summary>
public abstract class PortalModelBase(PortalInfoBase portalInfo)
{
    public PortalInfoBase PortalInfo => portalInfo;

    /// <summary>The character of this opening; null for a portal without any.</summary>
    public PortalCharacterViewEntity? NowViewEntity { get; } = portalInfo.EventPortalCharacterViewEntities.GetRandom();

    public bool IsMissionInTerm =>
        UserMission.GetAllActiveMissions().Any(mission => portalInfo.MissionGroupIds.Contains(mission.MissionGroupId));

    public void OpenMission(string sceneName) => WindowMessage.CreateMissionWindowMessage(
        sceneName, portalInfo.MissionGroupIds, (int)MissionCategory.Event, portalInfo.MissionCategoryButtonLabels).Publish();

    public void PlayBGM()
    {
        if (portalInfo.BgmAddress.Length > 0)
        {
            Audio.PlayBGM(portalInfo.BgmAddress);
        }
    }
}
