using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>A row of skill icons. Many skills share a picture, so each has its name below it.</summary>
public sealed class EquipSkillGridCellView : GridCellView
{
    [Fill] public List<Text> Names { get; set; } = [];

    public void SetData(List<int> ids, List<int> selectedIds)
    {
        foreach (var (index, icon) in Objects.Cast<SkillIconObject>().Index())
        {
            icon.Object.ActiveSelf = Names[index].Object.ActiveSelf = index < ids.Count;
            if (index < ids.Count)
            {
                icon.SetModel(selectedIds);
                icon.CreateIcon(ids[index]);
                Names[index].Value = SkillMaster.Find(ids[index])?.Name ?? "";
            }
        }
    }
}
