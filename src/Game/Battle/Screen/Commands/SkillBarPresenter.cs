namespace Quillfen.Game.Battle;

/// <summary>A combatant's skill in one line: icon, what it does and what it costs.</summary>
public sealed class SkillBarPresenter : Component
{
    [Fill] public Image SkillIcon { get; set; } = null!;
    [Fill] public Text Effect { get; set; } = null!;
    [Fill] public Text View { get; set; } = null!;

    public async Task SetSkill(BattleSkill skill, BattleCharacter character)
    {
        await UniUtility.SetFigure(SkillIcon, skill.FileName, this);
        Effect.Value = skill.Description;
        View.SetNumber(skill.GetModifiedNeedView(character), "D");
    }
}
