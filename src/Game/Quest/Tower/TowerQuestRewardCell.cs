/*
 * Sets up one cell for a QuestMaster and assigns the text and the on/off marks anew on each call,
 * so that a cell drawn again for another floor keeps none of the earlier floor's marks.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>A floor's first reward in the strip below the tower, joined to its neighbours by bars.</summary>
public sealed class TowerQuestRewardCell : Component
{
    [Fill] public ItemIconObject ItemIconObject { get; set; } = null!;
    [Fill] public SceneObject IsReceivedMark { get; set; } = null!;
    [Fill] public SceneObject High { get; set; } = null!;
    [Fill] public SceneObject LeftBar { get; set; } = null!;
    [Fill] public SceneObject RightBar { get; set; } = null!;
    [Fill] public Text FloorName { get; set; } = null!;

    public void SetData(QuestMaster floor, bool isLeftBar, bool isRightBar, bool isHighReward)
    {
        FloorName.Value = floor.SubName;
        LeftBar.ActiveSelf = isLeftBar;
        RightBar.ActiveSelf = isRightBar;
        High.ActiveSelf = isHighReward;
        IsReceivedMark.ActiveSelf = UserQuestLog.IsClearedQuest(floor.QuestId);
        // Without rewards the icon object is hidden and the pattern below does not match, so its
        // old contents stay unseen. With three rewards only the first is drawn.
        ItemIconObject.Object.ActiveSelf = floor.OriginalRewards.Count > 0;
        if (floor.OriginalRewards is [var reward, ..])
        {
            ItemIconObject.CreateIcon(reward.ObjectId);
            ItemIconObject.SetValue(reward.Value);
        }
    }
}
