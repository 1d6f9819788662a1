namespace Quillfen.Game.Sales;

/// <summary>The job of a slot has changed.</summary>
public sealed record SalesChangeMessage(int AllocationId)
{
    public UserSales? GetSales() => UserSales.Find(AllocationId);
}

/// <summary>Something about the jobs that the menu may tell.</summary>
public sealed record MenuNotificationMessage(NotificationType NotificationType);

/// <summary>The player has tapped what the menu tells.</summary>
public sealed record MenuNotificationTouchMessage;
