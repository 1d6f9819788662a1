namespace Quillfen.Game.Data;

/// <summary>Days as bits, so that a quest can name several on which it is open.</summary>
[Flags]
public enum DayOfWeek
{
    None = 0,
    Sunday = 1,
    Monday = 2,
    Tuesday = 4,
    Wednesday = 8,
    Thursday = 16,
    Friday = 32,
    Saturday = 64,
}
