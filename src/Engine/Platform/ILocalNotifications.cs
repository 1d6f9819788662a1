namespace Quillfen.Engine;

/// <summary>Scheduled notifications, each with an id by which it can be cancelled.</summary>
public interface ILocalNotifications
{
    void Schedule(int id, string title, string text, DateTimeOffset at);

    void Cancel(int id);
}
