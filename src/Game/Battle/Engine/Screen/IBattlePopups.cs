using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

public enum BattlePopupCategory
{
    Damage = 0,
    Heal = 1,
    Status = 2,
    General = 3,
}

/// <summary>
/// The short texts over the combatants. Numbers are shown at once; all others are queued per combatant and shown on request.
/// </summary>
public interface IBattlePopups
{
    /// <summary>Shows the effect's resulting number.</summary>
    void SetPopup(BattleCharacterData over, SkillEffectBase effect, BattlePopupCategory category);

    void SetHealPopup(BattleCharacterData over, int value);

    void SetPopup(BattleCharacterData over, IReadOnlyList<SkillEffectBase> statuses);

    /// <summary>Queues a popup with the name of a passive skill.</summary>
    void SetPopup(BattleCharacterData over, string skillName);

    void SetGeneralPopup(BattleCharacterData over, string textKey);

    /// <summary>Shows what has queued up, unless that is being shown already.</summary>
    void StartEmitPopup(int battleId);

    /// <summary>Shows the next one at once.</summary>
    void ForceEmitPopup(int battleId);
}
