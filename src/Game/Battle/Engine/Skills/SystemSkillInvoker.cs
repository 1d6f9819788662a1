/*
 * Sends each effect of a system skill whose trigger holds to the fixed targets given at
 * construction, bypassing SkillInvoker and its costs and target choice.
 */
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>Applies the effects of a system skill, which has no sender.</summary>
public sealed class SystemSkillInvoker(int skillId, IReadOnlyList<BattleCharacter> targets)
{
    public void ExecSkill()
    {
        if (SkillMaster.Find(skillId) is not { } skill)
        {
            Log.Error("There is no system skill {0}", skillId);
            return;
        }

        // Created once per use, outside the loop, so that effects of one probability group share
        // their roll at each receiver.
        var rolls = new SkillRolls();
        foreach (var entity in SkillEffectBaseFactory.CreateSkillEffects(skill, null, null))
        {
            if (entity.CheckTrigger(null, null))
            {
                BattleDataHolder.Instance.Send(
                    new SkillMessage(targets, entity.SkillEffectBase, null, null, IsActiveSkill: false, rolls));
            }
        }
    }
}
