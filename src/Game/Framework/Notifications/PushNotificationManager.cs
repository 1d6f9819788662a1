using Quillfen.Game.Sales;

namespace Quillfen.Game.Framework;

/// <summary>
/// Schedules local notifications for finished sales, and stores the player's notification settings.
/// Desktops have no push service: the chosen topics are stored, but nothing is subscribed.
/// </summary>
public sealed class PushNotificationManager : SingletonBehaviour<PushNotificationManager>
{
    public const string SalesPushNotificationKey = "SalesPushNotification";

    private const int HighestSlot = 6;

    public static readonly IReadOnlyList<Topic> Topics = [new("/topics/information", "お知らせ通知")];

    /// <summary>A push notification topic; its name is also the key of the player's setting.</summary>
    public sealed record Topic(string Name, string ViewName);

    private IDisposable? _requests;

    /// <summary>The device's notification backend.</summary>
    public ILocalNotifications Notifier { get; set; } = new DesktopNotifications();

    protected override bool IsDontDestroyOnLoad => false;

    /// <summary>Called by the title screen; only the first call has an effect.</summary>
    public void Initialize()
    {
        if (_requests == null)
        {
            Log.Info("Push messages are not available on this device.");
            _requests = Messenger.Receive<PushNotificationMessage>().Subscribe(Receive).AddTo(this);
        }
    }

    public bool GetInformationNotificationEnable() => GetTopicSubscribePrefs(Topics[0].Name);

    public bool GetTopicSubscribePrefs(string topic) => IsOn(topic);

    public void SetTopicSubscribePrefs(string topic, bool isOn) => Preferences.Set(topic, isOn ? 1 : 0);

    public bool GetSalesNotificationEnable() => IsOn(SalesPushNotificationKey);

    public void SetSalesNotificationPrefs(bool isOn)
    {
        Preferences.Set(SalesPushNotificationKey, isOn ? 1 : 0);
        InitializeSalesPushNotification(isOn);
    }

    /// <summary>After a login: what an earlier run scheduled is lost, and what is scheduled now may be another account's.</summary>
    public void RestoreSalesNotifications()
    {
        InitializeSalesPushNotification(isOn: false);
        InitializeSalesPushNotification(GetSalesNotificationEnable());
    }

    /// <summary>Schedules a notification for the end of every running sales job, or cancels them all.</summary>
    public void InitializeSalesPushNotification(bool isOn)
    {
        if (isOn)
        {
            foreach (var sales in UserSales.GetAllValues())
            {
                Announce(sales);
            }

            return;
        }

        for (var slot = 0; slot <= HighestSlot; slot++)
        {
            CancelSalesNotification(SalesPushNotificationIdCenter.GetSalesPushNotificationId(slot));
        }
    }

    public void SetSalesNotification(PushNotificationMessage message)
    {
        if (!GetSalesNotificationEnable())
        {
            return;
        }

        Notifier.Schedule(message.Id, message.Title, message.Text, DateTimeOffset.Now.AddSeconds(message.FireSeconds));
    }

    public void CancelSalesNotification(int id) => Notifier.Cancel(id);

    protected override void OnDestroyed() => (Notifier as IDisposable)?.Dispose();

    private static bool IsOn(string key) => Preferences.GetInt(key, 1) == 1;

    private static void Announce(UserSales sales)
    {
        if (sales.EndTime == null || sales.IsEnd() || sales.NowHeroes.GetRandom() is not { } hero)
        {
            return;
        }

        SalesNotification.Schedule(sales.AllocationId, hero.Name, (int)sales.GetRemainingTime().TotalSeconds);
    }

    private void Receive(PushNotificationMessage message)
    {
        if (message.CancelMessage)
        {
            CancelSalesNotification(message.Id);
        }
        else
        {
            SetSalesNotification(message);
        }
    }
}
