namespace Quillfen.Game.Battle;

/// <summary>Tells what the held skill costs and does.</summary>
public sealed class SkillDescriptionView : Component
{
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text SkillCost { get; set; } = null!;

    /// <summary>Why the skill cannot be used now; hidden when it can.</summary>
    [Fill] public Text Reason { get; set; } = null!;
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
        Reason.Value = GetReason(skill, invoker);
        Reason.Object.ActiveSelf = Reason.Value.Length > 0;
        SkillDescription.Value = skill.Description;
        Object.ActiveSelf = true;
        KeepOffFaces();
    }

    /// <summary>The fighters' faces begin below the room that the parent has. A longer text is pushed up instead, over the header.</summary>
    private void KeepOffFaces()
    {
        var height = Object.Get<IMeasured>()!.Measure(Place.Extent.X).Y;
        Place.Position = new Vector2(0, Math.Max(0, height - Object.Parent!.Place.Extent.Y));
    }

    private static string GetReason(BattleSkill skill, BattleCharacter invoker)
    {
        if (!skill.IsActive)
        {
            return GameText.Get("UI_BATTLE_SKILL_PASSIVE");
        }

        var lack = skill.GetModifiedNeedView(invoker) - BattleDataHolder.Instance.GetUsableView(invoker);
        return lack > 0 ? GameText.Get("UI_BATTLE_SKILL_LACKS", lack)
            : skill.IsUsable(invoker) ? "" : GameText.Get("UI_BATTLE_SKILL_SEALED");
    }
}
