namespace Quillfen.Game.UI;

/// <summary>An object that can be zoomed about its pivot.</summary>
public sealed class PinchObject : Component
{
    public float MaxScale { get; set; } = 1;

    public float MinScale { get; set; } = 0.5f;

    public float BaseScale { get; set; } = 1;

    /// <summary>A step that would cross a limit is dropped whole.</summary>
    public void Pinch(float factor)
    {
        var scale = Place.Scale * factor;
        if (scale.X <= MaxScale && scale.Y >= MinScale)
        {
            Place.Scale = scale;
        }
    }

    public void Reset() => Place.Scale = new Vector2(BaseScale);

    protected override void OnStarted() => Reset();
}
