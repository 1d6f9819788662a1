/*
 * Compares the touch state of each frame with that of the frame before: a new press emits one
 * spark, and a press that lasts emits the trail on each later frame. Both appear at the current
 * touch position, converted to canvas coordinates.
 */
namespace Quillfen.Game.UI;

/// <summary>Sparks where a finger touches the screen, and a trail while it stays.</summary>
public sealed class TapEffect : SingletonBehaviour<TapEffect>
{
    private bool _wasDown;

    [Fill] public ParticleEmitter Effect { get; set; } = null!;
    [Fill] public ParticleEmitter LongTapEffect { get; set; } = null!;

    protected override bool IsDontDestroyOnLoad => false;

    private static Vector2 Point => Screen.ToCanvas(GameHost.Current.Touches.Position);

    public void EmitEffect() => Effect.EmitAt(Point);

    public void EmitLongTapEffect() => LongTapEffect.EmitAt(Point);

    public void StopLongTapEffect() => LongTapEffect.Stop();

    protected override void OnFrame()
    {
        var isDown = GameHost.Current.Touches.PressedCount > 0;
        if (isDown && _wasDown)
        {
            EmitLongTapEffect();
        }
        else if (isDown)
        {
            EmitEffect();
        }

        // Stored last, because the branches above need the previous frame's state.
        _wasDown = isDown;
    }
}
