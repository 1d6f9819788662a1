/*
 * Plays banner requests one at a time. Messages wait in a queue until a change of the wall clock
 * lets PlayNext take one, and Play hands its banner to SalesNotificationTweener, which slides it
 * in, waits and slides it out. A tap travels from MenuNotificationButton over the messenger to the
 * presenter, which cancels the token that the wait listens to. Kinds that have played to the end
 * are kept in UserProfile, and later messages of those kinds are dropped.
 */
using Quillfen.Game.Sales;

namespace Quillfen.Game.Menu;

/// <summary>Header banners for finished sales and for free sales slots; each kind is shown once per header instance.</summary>
public sealed class MenuNotificationPresenter : Component
{
    private readonly Queue<MenuNotificationMessage> _messages = new();
    private bool _isPlaying;
    /// <summary>
    /// Replaced for each play. Cancelling it cuts only the stay short: a tap during the slide-in
    /// lets that finish, then the banner leaves without waiting.
    /// </summary>
    private CancellationTokenSource? _stay;

    [Fill]
    public CanvasGroup SalesEmptyObject { get; set; } = null!;

    [Fill]
    public CanvasGroup SalesAchievedObject { get; set; } = null!;

    [Fill]
    public SalesNotificationTweener SalesNotificationTweener { get; set; } = null!;

    protected override void OnCreated()
    {
        Messenger.Receive<MenuNotificationMessage>().Subscribe(_messages.Enqueue).AddTo(this);
        Messenger.Receive<MenuNotificationTouchMessage>().Subscribe(_ => _stay?.Cancel()).AddTo(this);
    }

    protected override void OnStarted() => WallClock.Instance.NowReactive.Subscribe(_ => PlayNext()).AddTo(this);

    private void PlayNext()
    {
        // The order matters: _isPlaying is tested before the queue is touched, so messages keep
        // waiting during a play, whereas one without a banner or of a completed kind has already
        // been taken out and is discarded.
        if (!_isPlaying && _messages.TryDequeue(out var message) && BannerOf(message.NotificationType) is { } banner
            && !UserProfile.CompletedNotificationType.Contains(message.NotificationType))
        {
            Play(message.NotificationType, banner).Forget();
        }
    }

    private CanvasGroup? BannerOf(NotificationType type) => type switch
    {
        NotificationType.SalesEmpty => SalesEmptyObject,
        NotificationType.SalesCanAchieve => SalesAchievedObject,
        _ => null,
    };

    private async Task Play(NotificationType type, CanvasGroup banner)
    {
        _isPlaying = true;
        _stay = new CancellationTokenSource();
        try
        {
            await SalesNotificationTweener.PlayNotification(banner, _stay.Token);
            // Reached only after a complete play; if the animation throws, the kind stays unmarked
            // and a later message can show it.
            UserProfile.CompletedNotificationType.Add(type);
        }
        finally
        {
            _isPlaying = false;
        }
    }
}

/// <summary>Slides a banner in from the right edge, holds it, then slides it out upwards.</summary>
public sealed class SalesNotificationTweener : Component
{
    private const float OutsideX = 480;
    private const float InsideX = 160;
    private const float GoneY = 500;
    private const float LeaveSeconds = 0.3f;

    /// <summary>Duration of the slide-in, in seconds.</summary>
    [Fill(Optional = true)]
    public float SwipeTime { get; set; } = 0.3f;

    /// <summary>How long the banner stays, in seconds.</summary>
    [Fill(Optional = true)]
    public float RemainTime { get; set; } = 3;

    public async Task PlayNotification(CanvasGroup banner, CancellationToken leave)
    {
        var place = banner.Place;
        // Keeps the banner's own y, which the slide-out changes; restoring it at the end gives the
        // next play the same start.
        var resting = new Vector2(OutsideX, place.Position.Y);
        PlaySound("se_picon");
        (place.Position, banner.Opacity) = (resting, 0);
        _ = banner.FadeTo(1, SwipeTime);
        await place.MoveToX(InsideX, SwipeTime).Task.EndWith(this);
        await Stay(leave);
        PlaySound("se_swipe");
        _ = place.MoveToY(GoneY, LeaveSeconds);
        await banner.FadeTo(0, LeaveSeconds).Task.EndWith(this);
        (place.Position, banner.Opacity) = (resting, 0);
    }

    private async Task Stay(CancellationToken leave)
    {
        // A tap or the end of this component stops the delay. The catch swallows the cancellation
        // only while the component is alive, so a tap leads on to the slide-out.
        using var either = CancellationTokenSource.CreateLinkedTokenSource(leave, Ended);
        try
        {
            await Frames.Delay(RemainTime, either.Token);
        }
        catch (OperationCanceledException) when (IsAlive)
        {
        }
    }

    private void PlaySound(string address)
    {
        if (Object.IsActive)
        {
            Messenger.Publish(SoundManagementRequest.CreateSERequest(address));
        }
    }
}

/// <summary>Dismisses a banner when it is tapped.</summary>
public sealed class MenuNotificationButton : Component
{
    protected override void OnStarted() => Object.Get<Button>()!.OnClickAsObservable()
        .Subscribe(_ => Messenger.Publish(new MenuNotificationTouchMessage())).AddTo(this);
}
