namespace Quillfen.Game.Battle;

/// <summary>Tells what the held skill costs and does.</summary>
public sealed class SkillDescriptionView : Component
{
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text SkillCost { get; set; } = null!;
    [Fill] public Text SkillDescription { get; set; } = null!;

    protected override void OnCreated() => Messenger.Subscribe<DraggingSkillMessage>(Draw, Object);

    private void Draw(DraggingSkillMessage message)
    {
        if (message is not { IsDragging: true, DraggingSkill: { } skill, Invoker: { } invoker })
        {
            Object.ActiveSelf = false;
            return;
        }

        SkillName.Value = skill.SkillName;
        SkillCost.Value = GameText.Get("UI_BATTLE_SKILL_COST", skill.GetModifiedNeedView(invoker));
        SkillDescription.Value = skill.Description;
        Object.ActiveSelf = true;
    }
}
