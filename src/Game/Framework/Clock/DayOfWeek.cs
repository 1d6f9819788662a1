namespace Quillfen.Game.Data;

/// <summary>Bit flags, so that a quest can be open on several days of the week.</summary>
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
