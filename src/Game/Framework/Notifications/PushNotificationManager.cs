using Quillfen.Game.Sales;

namespace Quillfen.Game.Framework;

/// <summary>
/// Announces finished jobs through the device's own notifications, and keeps the player's choice of what may be announced.
/// A desktop has no push service: the choice of topics is kept and subscribes to nothing.
/// </summary>
public sealed class PushNotificationManager : SingletonBehaviour<PushNotificationManager>
{
    public const string SalesPushNotificationKey = "SalesPushNotification";

    private const int HighestSlot = 6;

    public static readonly IReadOnlyList<Topic> Topics = [new("/topics/information", "お知らせ通知")];

    /// <summary>A subject of push messages; its name is also the key of the player's choice.</summary>
    public sealed record Topic(string Name, string ViewName);

    private IDisposable? _requests;

    /// <summary>What shows notifications on this device.</summary>
    public ILocalNotifications Notifier { get; set; } = new DesktopNotifications();

    protected override bool IsDontDestroyOnLoad => false;

    /// <summary>Called by the title screen; only its first visit counts.</summary>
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

    /// <summary>Announces the end of every running job, or calls all of these notifications off.</summary>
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

        Messenger.Publish(new PushNotificationMessage(
            TextBundle.Instance.GetText("UI_SALES_CLOSING_NOTICE"),
            string.Format(TextBundle.Instance.GetText("UI_HAVE_RETURNED_FROM_SALES"), hero.Name),
            (int)sales.GetRemainingTime().TotalSeconds,
            SalesPushNotificationIdCenter.GetSalesPushNotificationId(sales.AllocationId)));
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
