/*
 * Supplies the target, probability and optional effect by which `SkillDescriptionFactory` groups
 * effects.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Game.Data;

public interface ISkillEffectTiming
{
    Target GetTarget();

    float GetProb();

    string GetOverrideDescription();

    ISkillEffectMaster? GetSkillEffectMaster();
}
