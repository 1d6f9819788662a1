/*
 * Goes through the slots, not the skills, so that a slot without a skill is emptied and keeps
 * nothing of an earlier drawing.
 */
namespace Quillfen.Game.Battle;

/// <summary>A member's skills in the order of the command buttons.</summary>
public sealed class BattleSkillViewList : Component
{
    [Fill] public List<BattleSkillView> BattleSkillViews { get; set; } = [];

    public void Draw(BattleCharacter character)
    {
        for (var number = 0; number < BattleSkillViews.Count; number++)
        {
            if (character.Skill.GetSkillFromNumber(number) is { } skill)
            {
                // The cost is worked out for this member at each drawing, so a changed cost shows
                // only after another Draw.
                BattleSkillViews[number].Draw(skill.SkillName, skill.FileName, skill.GetModifiedNeedView(character));
            }
            else
            {
                BattleSkillViews[number].Clear();
            }
        }
    }
}
