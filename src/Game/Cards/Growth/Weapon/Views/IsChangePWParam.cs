/*
 * Compares a weapon's present level and values with those at a given level and form. The target
 * values are calculated once, on construction, while the weapon is read at each access.
 */
namespace Quillfen.Game.Powerup.ParallelWeapon;

public enum ParamChange
{
    None = 0,
    Up = 1,
    Down = 2,
}

/// <summary>How a weapon's values would change at another level or in another form.</summary>
public sealed class IsChangePWParam(UserParallelWeapon weapon, int nextLevel, ParallelWeaponForm form)
{
    private readonly ParallelWeaponParameter _next = new(form, nextLevel);

    public ParamChange LvIsChange => Compare(weapon.Level, nextLevel);

    public ParamChange HpIsChange => Compare(weapon.Hp, _next.Hp);

    public ParamChange AtkIsChange => Compare(weapon.Attack, _next.Attack);

    public ParamChange DefIsChange => Compare(weapon.DecreaseDamage, _next.DecreaseDamage);

    /// <summary>
    /// Equal numbers count as no change: 10 to 12 is Up, 12 to 10 is Down, 12 to 12 is None.
    /// </summary>
    private static ParamChange Compare(int now, int next) => next > now ? ParamChange.Up : next < now ? ParamChange.Down : ParamChange.None;
}
