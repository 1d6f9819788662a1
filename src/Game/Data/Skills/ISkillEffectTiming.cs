using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Data;

public interface ISkillEffectTiming
{
    Target GetTarget();

    float GetProb();

    string GetOverrideDescription();

    ISkillEffectMaster? GetSkillEffectMaster();
}
