namespace Quillfen.Game.Sales;

/// <summary>A sales notification for the menu to show.</summary>
public sealed record MenuNotificationMessage(NotificationType NotificationType);
