using Quillfen.Game.Battle;

namespace Quillfen.DevTools;

/// <summary>How one combatant did in one battle. A missing sidekick or skill is 0.</summary>
public sealed class DebugBattleCharacterResultEntity
{
    public DebugBattleCharacterResultEntity(
        BattleCharacter character, IEnumerable<DebugDamageMessage> damages, IEnumerable<DebugCalcView> views, bool isWin)
    {
        HeroStockId = character.StockId;
        SidekickStockId = character.Sidekick?.StockId ?? 0;
        EquipmentSkillId1 = character.Skill.EquipmentSkills.ElementAtOrDefault(0)?.SkillId ?? 0;
        EquipmentSkillId2 = character.Skill.EquipmentSkills.ElementAtOrDefault(1)?.SkillId ?? 0;
        Hp = character.Data.NowHp;
        IsWin = isWin;

        var ownViews = views.Where(view => view.Invoker == character).ToLookup(view => view.Use, view => view.ChangeView);
        EarnView = ownViews[false].Sum();
        ConsumeView = ownViews[true].Sum();

        var hits = damages.Where(hit => hit.Invoker == character).ToLookup(hit => hit.Damage > 0, hit => hit.Damage);
        EarnDamage = hits[true].Sum();
        EarnHeal = hits[false].Sum();
    }

    public int HeroStockId { get; }

    public int SidekickStockId { get; }

    public int EquipmentSkillId1 { get; }

    public int EquipmentSkillId2 { get; }

    /// <summary>At the end of the battle.</summary>
    public int Hp { get; }

    public int EarnView { get; }

    public int ConsumeView { get; }

    public int EarnDamage { get; }

    /// <summary>0 or less: the more was healed, the lower.</summary>
    public int EarnHeal { get; }

    /// <summary>Whether the combatant's own side has won.</summary>
    public bool IsWin { get; }

    public ScoreKey Key => new(HeroStockId, SidekickStockId, EquipmentSkillId1);
}
