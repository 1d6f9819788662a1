namespace Quillfen.Game.Framework;

/// <summary>Tap to skip: the first tap jumps past the timeline's opening, the next one to just before its end.</summary>
public sealed class TimelineOnClickObserver : Component
{
    private const float LastMoment = 0.1f;

    private readonly SerialDisposable _clicks = new();
    private TimelinePlayer? _player;

    [Fill(Optional = true)] public Button? TimelineButton { get; set; }

    /// <summary>The length of the opening, in seconds.</summary>
    public float SkipTime { get; set; } = 3;

    public float FullTime => _player?.Duration ?? 0;

    public void SetButton(Button button)
    {
        TimelineButton = button;
        _clicks.Disposable = button.OnTap(this, Skip);
    }

    public void Skip()
    {
        if (_player == null || _player.Time >= FullTime)
        {
            return;
        }

        _player.Time = _player.Time < SkipTime ? SkipTime : FullTime - LastMoment;
    }

    protected override void OnStarted()
    {
        _clicks.AddTo(this);
        _player = Object.Get<TimelinePlayer>();
        if (TimelineButton != null)
        {
            SetButton(TimelineButton);
        }
    }
}
