namespace Quillfen.Game.Sales;

/// <summary>The kinds of sales notification in the menu.</summary>
public enum NotificationType
{
    None = 0,
    SalesEmpty = 1,
    SalesCanAchieve = 2,
}
