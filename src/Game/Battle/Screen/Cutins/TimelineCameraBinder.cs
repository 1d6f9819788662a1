namespace Quillfen.Game.Battle;

public sealed class TimelineCameraBinder : Component
{
    /// <summary>The track that moves the main camera.</summary>
    public string StreamName { get; set; } = NormalAttackPlayableProcessor.CAMERA_TRANSFORM_STREAM_NAME;

    public void BindCamera() => Object.Get<TimelinePlayer>()?.Bind(StreamName, Camera.Main?.Place);
}
