/*
 * Stands for one group in the board's row of tabs. A tap only publishes the group's id; the board
 * listens, changes the selection and calls Draw on its tabs.
 */
namespace Quillfen.Game.Mission.EventMission;

/// <summary>The tab of one mission group.</summary>
public sealed class EventMissionTab : Component
{
    [Fill] public Button Tab { get; set; } = null!;
    [Fill] public Text TabName { get; set; } = null!;

    /// <summary>Shown when all of the group's missions were received.</summary>
    [Fill] public SceneObject ClearObject { get; set; } = null!;

    public int GroupId { get; private set; }

    public void Initialization(int groupId, string tabName)
    {
        GroupId = groupId;
        TabName.Value = tabName;
        Tab.OnTap(this, () => Messenger.Publish(new EventMissionTabSelectMessage(GroupId)));
    }

    public void Draw(bool isClear, bool nowSelect)
    {
        ClearObject.ActiveSelf = isClear;
        // Selection goes before completion: the shown group is "velvet" even when all is received.
        Tab.Kind = nowSelect ? "velvet" : isClear ? "soft" : "plain";
    }
}
