namespace Quillfen.Game.UI;

/// <summary>A number between two bounds with a plus and a minus button.</summary>
public sealed class CountableButton : Component
{
    [Fill] public LongTapIntervalButton PlusButton { get; set; } = null!;
    [Fill] public LongTapIntervalButton MinusButton { get; set; } = null!;
    [Fill] public Text Count { get; set; } = null!;

    public ReactiveProperty<int> NowCountReact { get; } = new(0);

    /// <summary>The count to submit: the displayed count, clamped to a maximum that may have been lowered since.</summary>
    public int NowCount => Math.Min(NowCountReact.Value, MaxValue);

    public int InitialMaxValue { get; private set; }

    public int InitialMinValue { get; private set; }

    public int MaxValue { get; private set; }

    public int MinValue { get; private set; }

    public void InitButton(int maxValue, int minValue, int initialValue)
    {
        MaxValue = InitialMaxValue = maxValue;
        MinValue = InitialMinValue = minValue;
        NowCountReact.Value = Math.Min(maxValue, initialValue);
    }

    /// <summary>Sets the maximum, up to the initial one. The displayed count is unchanged until the next step.</summary>
    public void UpdateMaxValue(int maxValue) => MaxValue = Math.Min(InitialMaxValue, maxValue);

    public void PlusButtonInteractable(bool interactable) => PlusButton.Interactable = interactable;

    public void Plus(int value)
    {
        if (NowCountReact.Value != MaxValue && PlusButton.Interactable)
        {
            NowCountReact.Value = (int)Math.Min((long)NowCountReact.Value + value, MaxValue);
        }
    }

    public void Minus(int value)
    {
        if (NowCountReact.Value != MinValue && MinusButton.Interactable)
        {
            NowCountReact.Value = Math.Max(MinValue, NowCountReact.Value - value);
        }
    }

    public void ButtonInteraction(int nowCount) => MinusButton.Interactable = nowCount != 0;

    protected override void OnStarted()
    {
        Bind(PlusButton, Plus);
        Bind(MinusButton, Minus);
        NowCountReact.Subscribe(count =>
        {
            Count.Value = $"{count}";
            ButtonInteraction(count);
        }).AddTo(this);
    }

    private void Bind(LongTapIntervalButton button, Action<int> step)
    {
        button.OnPointerDownAsObservable().Subscribe(_ => step(1)).AddTo(this);
        button.LongTapIntervalEvent(() => step(button.Value)).AddTo(this);
    }
}
