/*
 * Queues sales notifications and plays them one at a time, driven by the clock: each tick takes at
 * most one message while no banner is playing. Play hands the banner to the tweener with a token
 * that a tap cancels, then records the type in UserProfile.CompletedNotificationType, which
 * OverMenuPresenter empties when it is created.
 */
using Quillfen.Game.Sales;

namespace Quillfen.Game.Menu;

/// <summary>Header banners for finished sales and for free sales slots; each kind is shown once per header instance.</summary>
public sealed class MenuNotificationPresenter : Component
{
    private readonly Queue<MenuNotificationMessage> _messages = new();
    private bool _isPlaying;
    private CancellationTokenSource? _stay;

    [Fill] public CanvasGroup SalesEmptyObject { get; set; } = null!;
    [Fill] public CanvasGroup SalesAchievedObject { get; set; } = null!;
    [Fill] public SalesNotificationTweener SalesNotificationTweener { get; set; } = null!;

    protected override void OnCreated()
    {
        Messenger.Receive<MenuNotificationMessage>().Subscribe(_messages.Enqueue).AddTo(this);
        Messenger.Receive<MenuNotificationTouchMessage>().Subscribe(_ => _stay?.Cancel()).AddTo(this);
    }

    protected override void OnStarted() => WallClock.Instance.NowReactive.Subscribe(_ => PlayNext()).AddTo(this);

    private void PlayNext()
    {
        // The order matters: while a banner plays, nothing is dequeued. A message taken here whose
        // state has passed or whose type was already shown is dropped, not put back.
        if (!_isPlaying && _messages.TryDequeue(out var message) && BannerOf(message.NotificationType) is { } banner
            && !UserProfile.CompletedNotificationType.Contains(message.NotificationType))
        {
            Play(message.NotificationType, banner).Forget();
        }
    }

    /// <summary>Null for what has changed while the message waited for the one before it.</summary>
    private CanvasGroup? BannerOf(NotificationType type) => type switch
    {
        NotificationType.SalesEmpty when SalesChecker.IsEmptySales() => SalesEmptyObject,
        NotificationType.SalesCanAchieve when SalesChecker.IsAchievedSales() => SalesAchievedObject,
        _ => null,
    };

    private async Task Play(NotificationType type, CanvasGroup banner)
    {
        _isPlaying = true;
        // Each banner needs its own source, since a cancelled one stays cancelled and would cut
        // the next stay short.
        _stay = new CancellationTokenSource();
        try
        {
            await SalesNotificationTweener.PlayNotification(banner, _stay.Token);
            // A tap only ends the stay, so a dismissed banner counts as shown. If playing throws,
            // this is skipped and a later message may show the type again.
            UserProfile.CompletedNotificationType.Add(type);
        }
        finally
        {
            _isPlaying = false;
        }
    }
}
