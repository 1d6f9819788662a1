using Quillfen.Game.Character.Detail;
using static Quillfen.Game.TeamEdit.EquipSkillConditionChecker;

namespace Quillfen.Game.TeamEdit;

/// <summary>One equipment slot in full size: its skill, or a cover that says that it is empty or locked.</summary>
public class SkillBlockAreaView : Component
{
    /// <summary>Chooses the slot's skill.</summary>
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public SceneObject Blank { get; set; } = null!;

    /// <summary>Covers a locked slot and tells how it opens.</summary>
    [Fill] public Button Lock { get; set; } = null!;
    [Fill] public SkillBlockView SkillBlockView { get; set; } = null!;

    public EquipSkillCondition NowCondition { get; private set; }

    public void Draw(EquipSkillCondition condition)
    {
        NowCondition = condition;
        Lock.Object.ActiveSelf = condition == EquipSkillCondition.Lock;
        Blank.ActiveSelf = condition == EquipSkillCondition.Blank;
        SkillBlockView.Object.ActiveSelf = condition == EquipSkillCondition.Full;
    }

    public Task Draw(EquipSkillCondition condition, SkillMaster? skill)
    {
        Draw(condition);
        return condition == EquipSkillCondition.Full && skill is not null ? SkillBlockView.Draw(skill, null, 0) : Task.CompletedTask;
    }
}
