/*
 * Builds the messages that open the roguelike portal and skill windows; the skill ids travel as
 * JSON arrays under string keys, which the receiving window has to read by the same names.
 */
namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <summary>
    /// The event's own portal address is null when it has no RoguePortalInfo; the common portal
    /// window's address goes along with it.
    /// </summary>
    public static WindowMessage CreateRoguePortalWindow(string sceneName, int eventId, bool isBack) =>
        OpenPortal(sceneName, EventOf(eventId).RoguePortalInfo?.PortalWindowAddress,
            WindowAddressConstant.RoguelikePortalWindow, eventId, isBack);

    public static WindowMessage CreateRogueSkillSelectWindow(
        string sceneName, IEnumerable<int> skillMasters, IEnumerable<int> ownSkillMasters, int nodeId) =>
        Front(sceneName, WindowAddressConstant.RoguelikeSkillSelectWindow, new()
        {
            ["getSkillIds"] = new JArray(skillMasters),
            ["ownSkillIds"] = new JArray(ownSkillMasters),
            ["nodeId"] = nodeId,
        });

    public static WindowMessage CreateRogueSkillListWindow(string sceneName, IEnumerable<int> skillMasters) =>
        Front(sceneName, WindowAddressConstant.RoguelikeSkillListWindow, new()
        {
            ["skillIds"] = new JArray(skillMasters),
        });
}
