/*
 * Turns button taps and presses on the touch area into calls on the engine and its page. A press
 * records its start time, each frame compares that with the long-press limit, and release ends
 * fast-forward. A click turns to the page only if its press never became a long one. Messages that
 * bar skipping also stop a fast-forward under way.
 */
namespace Quillfen.Game.Adv;

/// <summary>The reader's controls: backlog, auto, skip, a tap to go on and a long press to fast-forward.</summary>
public sealed class AdvMessageWindowPresenter : Component
{
    private const float LongTapSeconds = 0.8f;

    /// <summary>When the finger went down; null while no press counts.</summary>
    private double? _pressedAt;

    /// <summary>
    /// Outlives EndLongTap, so that the click filter can still drop the click of a long press; the
    /// next press clears it.
    /// </summary>
    private bool _wasLongTap;

    [Fill] public Button LogButton { get; set; } = null!;
    [Fill] public Button AutoButton { get; set; } = null!;
    [Fill] public Button SkipButton { get; set; } = null!;
    [Fill] public TouchArea AllRay { get; set; } = null!;
    [Fill] public AdvEngine Engine { get; set; } = null!;

    /// <summary>Shown during fast-forward.</summary>
    [Fill] public SceneObject FastMark { get; set; } = null!;

    /// <summary>The auto button's control style while auto is on.</summary>
    public string PushedKind { get; set; } = "primary";

    public string NormalKind { get; set; } = "velvet";

    public bool CanSkip { get; private set; } = true;

    public void OnClickLog() => Engine.Backlog.Open();

    public void OnClickAuto()
    {
        AdvEngine.IsAuto = !AdvEngine.IsAuto;
        DrawAuto();
    }

    public void OnClickSkip() => Engine.End();

    public void OnClickLongTap() => FastMark.ActiveSelf = Engine.IsSkipping = _wasLongTap = true;

    public void EndLongTap()
    {
        _pressedAt = null;
        FastMark.ActiveSelf = Engine.IsSkipping = false;
    }

    protected override void OnCreated()
    {
        LogButton.OnTap(this, OnClickLog);
        AutoButton.OnTap(this, OnClickAuto);
        SkipButton.OnTap(this, OnClickSkip);
        AllRay.OnPointerDownAsObservable().Subscribe(_ => Press()).AddTo(this);
        AllRay.OnPointerUpAsObservable().Subscribe(_ => EndLongTap()).AddTo(this);
        AllRay.OnPointerClickAsObservable().Where(_ => !_wasLongTap).Subscribe(_ => Engine.Page.Tap()).AddTo(this);
        Messenger.Receive<VellumSkipStatusMessage>().Subscribe(message => AllowSkip(message.CanSkip)).AddTo(this);
    }

    protected override void OnEnabled() => DrawAuto();

    protected override void OnFrame()
    {
        // With no press counted, the subtraction gives null and the comparison is false.
        if (!Engine.IsSkipping && GameHost.Current.Time.Now - _pressedAt >= LongTapSeconds)
        {
            OnClickLongTap();
        }
    }

    protected override void OnDisabled() => EndLongTap();

    private void DrawAuto() => AutoButton.Kind = AdvEngine.IsAuto ? PushedKind : NormalKind;

    private void Press()
    {
        _wasLongTap = false;
        // While skipping is barred, a press gets no start time and cannot grow into a long one,
        // even if the bar lifts before release; its click still reaches the page.
        _pressedAt = CanSkip ? GameHost.Current.Time.Now : null;
    }

    private void AllowSkip(bool canSkip)
    {
        CanSkip = canSkip;
        if (!canSkip)
        {
            EndLongTap();
        }
    }
}
