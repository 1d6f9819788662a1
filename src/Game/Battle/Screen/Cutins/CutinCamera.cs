namespace Quillfen.Game.Battle;

/// <summary>Moves the main camera for the battle's timelines. A new move replaces the one under way.</summary>
public sealed class CutinCamera : Component
{
    public const float RestingSize = Screen.WorldHeight / 2;

    /// <summary>Seconds.</summary>
    public const float UsualDuration = 0.2f;

    private static readonly Vector2 ShakeStrength = new(4 / Screen.PixelsPerUnit);

    private Tween? _move, _zoom, _shake;

    /// <param name="position">In the world.</param>
    public void MoveTo(Vector2 position, float seconds) => Replace(ref _move, Camera.Main?.Place.MoveToWorld(position, seconds));

    /// <param name="position">From the place that the scene gives its camera.</param>
    public void ReturnTo(Vector2 position, float seconds) => Replace(ref _move, Camera.Main?.Place.MoveTo(position, seconds));

    public void ChangeSize(float size, float seconds) => Replace(ref _zoom, Camera.Main?.ZoomTo(size, seconds));

    /// <summary>Magnifies the resting view by a factor.</summary>
    public void Zoom(float scale) => Replace(ref _zoom, Camera.Main?.ZoomTo(RestingSize / scale, UsualDuration).With(Ease.InOutQuad));

    public void Shake() => Replace(ref _shake, Camera.Main?.Shake(ShakeStrength, UsualDuration));

    public void Rest()
    {
        ReturnTo(Vector2.Zero, UsualDuration);
        ChangeSize(RestingSize, UsualDuration);
    }

    private static void Replace(ref Tween? running, Tween? next)
    {
        running?.Cancel();
        running = next;
    }
}
