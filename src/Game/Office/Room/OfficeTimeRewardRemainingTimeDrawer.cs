using System.Globalization;

namespace Quillfen.Game.Office.Room;

/// <summary>The time until the next present is ready.</summary>
public sealed class OfficeTimeRewardRemainingTimeDrawer : Component
{
    [Fill] public Text RemainingTime { get; set; } = null!;

    /// <summary>The key of a custom time span format.</summary>
    [Fill] public string FormatTextKey { get; set; } = "";

    public void Draw()
    {
        var remaining = UserOfficeTimeReward.Instance.FillAt - WallClock.Instance.NowUTC;
        Object.ActiveSelf = remaining is not null;
        RemainingTime.Value = remaining > TimeSpan.Zero
            ? remaining.Value.ToString(GameText.Get(FormatTextKey), CultureInfo.InvariantCulture)
            : "--";
    }
}
