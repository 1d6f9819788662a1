namespace Quillfen.Game.UI;

/// <summary>A button that repeats while it is held, with an increasing step size.</summary>
public sealed class LongTapIntervalButton : Button
{
    /// <summary>Caps the step size well below overflow.</summary>
    private const int LargestValue = 1 << 20;

    private const float Pause = 0.2f;

    /// <summary>The size of one step.</summary>
    public int Value { get; private set; } = 1;

    public int LongTapCoefficient { get; set; } = 2;

    /// <summary>Milliseconds after which the step grows again.</summary>
    public int LongTapValueIncreaseInterval { get; set; } = 250;

    /// <summary>Milliseconds between two steps.</summary>
    public int LongTapEventExecuteInterval { get; set; } = 20;

    /// <summary>Repeats an action while the button is held; the caller disposes the subscription.</summary>
    public IDisposable LongTapIntervalEvent(Action action)
    {
        var interval = LongTapEventExecuteInterval / 1000f;
        var repeat = Repeat(Pause + interval, interval);
        repeat.Repeated += action;
        return Disposable.Create(() =>
        {
            repeat.Repeated -= action;
            repeat.Destroy();
        });
    }

    /// <summary>
    /// Moves a slider by one for a press, and by growing steps while held. At the slider's end the button is off. The caller disposes
    /// the subscription.
    /// </summary>
    /// <param name="direction">1 or -1.</param>
    public IDisposable Steps(Slider slider, int direction) => Disposable.Combine(
        this.OnPointerDownAsObservable().Subscribe(_ => slider.Value += direction),
        LongTapIntervalEvent(() => slider.Value += direction * Value),
        slider.OnMovedAsObservable().Subscribe(_ => Interactable = direction > 0 ? slider.Value < slider.Max : slider.Value > slider.Min));

    protected override void OnStarted()
    {
        var interval = LongTapValueIncreaseInterval / 1000f;
        var growth = Repeat(interval, interval);
        growth.Repeated += () => Value = (int)Math.Min((long)Value * LongTapCoefficient, LargestValue);
        growth.Released += () => Value = 1;
    }

    private RepeatPress Repeat(float first, float interval) =>
        (RepeatPress)Object.Add(new RepeatPress { First = first, Interval = interval });
}
