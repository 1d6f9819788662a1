namespace Quillfen.Game.Mission.EventMission;

/// <summary>How many of some missions were received, as a bar and in figures.</summary>
public sealed class EventMissionBoardView : Component
{
    [Fill] public Text ValueText { get; set; } = null!;
    [Fill] public Slider Slider { get; set; } = null!;

    public void DrawNowStateSlider(int max, int now)
    {
        ValueText.Value = $"{now:N0}/{max:N0}";
        Slider.Max = max;
        Slider.Value = now;
    }
}
