/*
 * Sends the main camera along the way that TimelineTweener lays out.
 */
namespace Quillfen.Game.Battle;

public sealed class TimelineCameraTweener : TimelineTweener
{
    public const string TWEEN_STREAM_NAME = "CameraTweener";

    protected override void Bind(TimelinePlayer director) => director.Bind(TWEEN_STREAM_NAME, Camera.Main?.Place);
}
