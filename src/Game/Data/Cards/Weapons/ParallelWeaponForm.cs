namespace Quillfen.Game.Data;

public enum ParallelWeaponForm
{
    Normal = 0,
    Attacker = 1,
    Physical = 2,
    Guard = 3,
}

/// <summary>How strongly a form raises a stat, as the weapon screens rate it.</summary>
public enum ParallelWeaponParameterFeature
{
    None = 0,
    Upper1 = 1,
    Upper2 = 2,
    Upper3 = 3,
    Upper4 = 4,
    Upper5 = 5,
}
