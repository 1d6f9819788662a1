namespace Quillfen.Game.Framework;

/// <summary>Schedules or cancels one local notification.</summary>
public sealed class PushNotificationMessage
{
    /// <param name="fireSeconds">Seconds from now.</param>
    /// <param name="id">A later notification with the same id replaces the earlier one.</param>
    public PushNotificationMessage(string title, string text, int fireSeconds, int id)
    {
        Title = title;
        Text = text;
        FireSeconds = fireSeconds;
        Id = id;
    }

    public PushNotificationMessage(int id)
    {
        CancelMessage = true;
        Id = id;
    }

    public bool CancelMessage { get; }

    public string Title { get; } = "";

    public string Text { get; } = "";

    public int FireSeconds { get; }

    public int Id { get; }
}
