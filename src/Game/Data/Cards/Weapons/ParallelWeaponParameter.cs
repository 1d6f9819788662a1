/*
 * Bundles the three stat gains of a weapon; given a form and a level, it takes each from
 * ParallelWeaponStatusCalculator, which yields 0 for a form without a row.
 */
namespace Quillfen.Game.Data;

/// <summary>What a parallel weapon adds to its hero.</summary>
public readonly record struct ParallelWeaponParameter(int Attack, int Hp, int DecreaseDamage)
{
    public ParallelWeaponParameter(ParallelWeaponForm form, int level)
        : this(
            ParallelWeaponStatusCalculator.CalcAttack(form, level),
            ParallelWeaponStatusCalculator.CalcHp(form, level),
            ParallelWeaponStatusCalculator.CalcDecreaseDamage(form, level))
    {
    }
}
