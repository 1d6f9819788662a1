namespace Quillfen.Engine;

/// <summary>Messages that the device shows at a given time, each with an id by which it can be called off.</summary>
public interface ILocalNotifications
{
    void Schedule(int id, string title, string text, DateTimeOffset at);

    void Cancel(int id);
}
