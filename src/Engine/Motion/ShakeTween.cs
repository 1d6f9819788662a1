/*
 * Draws all offsets in the constructor, and then Show moves the camera's Offset in straight lines
 * from one to the next as the tween advances.
 */
using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Shakes a camera's view with decaying strength, independently of the camera's position.</summary>
internal sealed class ShakeTween : Tween
{
    private readonly Camera _camera;
    private readonly Vector2[] _pushes;

    public ShakeTween(Camera camera, Vector2 strength, float seconds, int times)
        : base(camera, seconds)
    {
        _camera = camera;
        // The first and last entries stay zero, so the shake starts and ends at rest.
        _pushes = new Vector2[times + 2];
        var angle = GameHost.Current.Looks.NextSingle() * MathF.Tau;
        for (var i = 1; i <= times; i++)
        {
            // Roughly opposite to the previous offset, with some jitter.
            angle += MathF.PI + ((GameHost.Current.Looks.NextSingle() - 0.5f) * 1.5f);
            // With four times the strength falls through 1, 0.75, 0.5 and 0.25.
            _pushes[i] = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * strength * (1 - ((i - 1) / (float)times));
        }
    }

    private protected override void Start() { }

    private protected override void Show(float way)
    {
        var at = way * (_pushes.Length - 1);
        // At way 1 the cap keeps push + 1 inside the array.
        var push = Math.Min((int)at, _pushes.Length - 2);
        _camera.Offset = _pushes[push] + ((_pushes[push + 1] - _pushes[push]) * (at - push));
    }

    /// <summary>
    /// A cancelled shake would otherwise leave the view displaced.
    /// </summary>
    private protected override void Cancelled() => _camera.Offset = Vector2.Zero;
}
