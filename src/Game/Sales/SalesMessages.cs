namespace Quillfen.Game.Sales;

/// <summary>The job of a sales slot has changed.</summary>
public sealed record SalesChangeMessage(int AllocationId)
{
    public UserSales? GetSales() => UserSales.Find(AllocationId);
}

/// <summary>A sales notification for the menu to show.</summary>
public sealed record MenuNotificationMessage(NotificationType NotificationType);

/// <summary>The player has tapped the menu's notification.</summary>
public sealed record MenuNotificationTouchMessage;
