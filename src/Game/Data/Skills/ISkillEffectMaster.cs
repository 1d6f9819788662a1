/*
 * Exposes an effect's data for descriptions; `SkillDescriptionFactory` groups effects by its
 * status id.
 */
namespace Quillfen.Game.Data;

public interface ISkillEffectMaster
{
    int GetStatusId();

    int GetTurn();

    bool GetIsTemporary();

    bool GetIsCountDownEffect();

    bool GetCanDispel();

    string GetStatusName();

    string GetTemporaryEffectDescription();
}
