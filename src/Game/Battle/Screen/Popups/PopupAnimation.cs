namespace Quillfen.Game.Battle;

/// <summary>Whenever its object is shown, it goes from the scale that the template gives it to its natural size.</summary>
public sealed class PopupAnimation : Component
{
    private Vector2 _firstScale;

    public float Seconds { get; set; } = 0.5f;

    protected override void OnCreated() => _firstScale = Place.Scale;

    protected override void OnEnabled()
    {
        Place.Scale = _firstScale;
        Place.ScaleTo(1, Seconds);
    }
}
