using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Powerup.SkillUpgrade;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A row of the skill upgrade list: heroes with their level, each under the frame of its skill tree's state.</summary>
public sealed class SkillUpgradeGridCellView : GridCellView
{
    /// <summary>One for each icon, in their order.</summary>
    [Fill] public List<SkillUpgradeCellViewFrame> Frames { get; set; } = [];

    public override void SetData(List<int>? ids, Dictionary<FilterKind, ISelectorFilter> filters, IconInfoType iconInfoType)
    {
        if (ids is null)
        {
            return;
        }

        base.SetData(ids, filters, IconInfoType.Lv);
        foreach (var (index, frame) in Frames.Index())
        {
            var id = ids.ElementAtOrDefault(index);
            frame.Object.ActiveSelf = id != 0;
            frame.Draw(id);
        }
    }
}
