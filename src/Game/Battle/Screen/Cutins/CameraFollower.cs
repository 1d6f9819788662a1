namespace Quillfen.Game.Battle;

/// <summary>Moves and scales a part of the interface with the main camera, so that it stays on its spots in the world.</summary>
public sealed class CameraFollower : Component
{
    protected override void OnFrame()
    {
        if (Camera.Main is { } camera)
        {
            var view = camera.View;
            Place.Position = view.Translation;
            Place.Scale = new Vector2(view.M11 / Screen.PixelsPerUnit);
        }
    }
}
