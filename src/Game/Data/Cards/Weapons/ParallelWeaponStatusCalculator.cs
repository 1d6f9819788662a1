namespace Quillfen.Game.Data;

/// <summary>The stats of a form at a level; 0 for a form without a row.</summary>
public static class ParallelWeaponStatusCalculator
{
    public static int CalcAttack(ParallelWeaponForm form, int level) =>
        Calculate(ParallelWeaponFormMaster.Find(form)?.AttackBase, level);

    public static int CalcHp(ParallelWeaponForm form, int level) =>
        Calculate(ParallelWeaponFormMaster.Find(form)?.HpBase, level);

    public static int CalcDecreaseDamage(ParallelWeaponForm form, int level) =>
        Calculate(ParallelWeaponFormMaster.Find(form)?.DecreaseDamageBase, level);

    // The product is rounded to single precision first: 0.29 at level 100 is 29.
    private static int Calculate(float? valuePerLevel, int level) =>
        CardGrowthCalculator.Truncate((valuePerLevel ?? 0) * level);
}
