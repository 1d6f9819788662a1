namespace Quillfen.Game.TeamEdit;

/// <summary>
/// Which of a hero's equipment slots are locked, empty or filled. The first opens with the first learned skill; the
/// second also needs the highest rarity, the third a limit break.
/// </summary>
public static class EquipSkillConditionChecker
{
    public const int SlotCount = 3;
    public const int SecondSlotRarity = 6;

    public enum EquipSkillCondition
    {
        Lock = 0,
        Blank = 1,
        Full = 2,
    }

    public static EquipSkillCondition GetEquip1SlotCondition(UserHeroCard hero, IReadOnlyList<SkillMaster?>? equipped) =>
        GetSlotCondition(hero, equipped, 0);

    public static EquipSkillCondition GetEquip2SlotCondition(UserHeroCard hero, IReadOnlyList<SkillMaster?>? equipped) =>
        GetSlotCondition(hero, equipped, 1);

    public static EquipSkillCondition GetEquip3SlotCondition(UserHeroCard hero, IReadOnlyList<SkillMaster?>? equipped) =>
        GetSlotCondition(hero, equipped, 2);

    /// <param name="index">Counted from 0; slots beyond the third are locked.</param>
    public static EquipSkillCondition GetSlotCondition(UserHeroCard hero, IReadOnlyList<SkillMaster?>? equipped, int index) =>
        IsOpen(hero, index) ? SupportEquipSkillCondition(equipped, index) : EquipSkillCondition.Lock;

    /// <summary>The slots of another player's hero are never locked.</summary>
    public static EquipSkillCondition SupportEquipSkillCondition(IReadOnlyList<SkillMaster?>? equipped, int index) =>
        equipped?.ElementAtOrDefault(index) is null ? EquipSkillCondition.Blank : EquipSkillCondition.Full;

    public static bool IsOpen(UserHeroCard hero, int index) => hero.EquipableSkills is { Count: > 0 } && index switch
    {
        0 => true,
        1 => hero.Rarity >= SecondSlotRarity,
        2 => hero.LimitBreakCount >= 1,
        _ => false,
    };

    /// <summary>False for a character whose ranks end below the rarity that opens the second slot.</summary>
    public static bool HasSecondSlot(UserHeroCard hero) => CardMaster.GetFinalRankCard(hero.CardId)?.Rarity >= SecondSlotRarity;
}
