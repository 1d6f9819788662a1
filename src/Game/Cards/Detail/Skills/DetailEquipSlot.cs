namespace Quillfen.Game.Character.Detail;

/// <summary>One equipment slot of a detail window: a skill, a blank or a lock.</summary>
public sealed class DetailEquipSlot : Component
{
    [Fill] public SkillBlockView Block { get; set; } = null!;
    [Fill] public SceneObject Blank { get; set; } = null!;
    [Fill] public Button LockButton { get; set; } = null!;

    public Task Draw(SkillMaster? skill, bool isLocked)
    {
        LockButton.Object.ActiveSelf = isLocked;
        Blank.ActiveSelf = !isLocked && skill is null;
        Block.Object.ActiveSelf = !isLocked && skill is not null;
        return isLocked || skill is null ? Task.CompletedTask : Block.Draw(skill, null, 0);
    }
}
