namespace Quillfen.Game.Sales;

/// <summary>What the menu can tell about the jobs.</summary>
public enum NotificationType
{
    None = 0,
    SalesEmpty = 1,
    SalesCanAchieve = 2,
}
