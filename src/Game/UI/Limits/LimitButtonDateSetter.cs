namespace Quillfen.Game.UI;

/// <summary>Gives a button a fixed deadline, in Japan time.</summary>
public sealed class LimitButtonDateSetter : Component
{
    /// <summary>Defaults to the component on the same object.</summary>
    [Fill(Optional = true)] public LimitButton? LimitButton { get; set; }

    public string Date { get; set; } = "";

    protected override void OnStarted()
    {
        if (Date.Length == 0 || (LimitButton ?? Object.Get<LimitButton>()) is not { } button)
        {
            return;
        }

        if (WallClock.ParseJSTDateString(Date) is { } end)
        {
            button.DrawSimpleLimit(WallClock.Instance.DifferenceWithCurrent(end));
        }
        else
        {
            Log.Error("'{0}' is no date. object = {1}", Date, Object.Name);
        }
    }
}
