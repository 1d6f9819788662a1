namespace Quillfen.Game.Sales;

/// <summary>The player has tapped the menu's notification.</summary>
public sealed record MenuNotificationTouchMessage;
