using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Looks at the world. The main camera is the one whose object is tagged "MainCamera".</summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    /// <summary>Half the visible height, in world units.</summary>
    public float Size
    {
        get;
        set
        {
            field = value;
            GameHost.Current.Picture.Changed();
        }
    } = Screen.WorldHeight / 2;

    /// <summary>Offset of the view from the camera's position, in world units: for shaking.</summary>
    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            GameHost.Current.Picture.Changed();
        }
    }

    public static Camera? Main => GameHost.Current.Picture.MainCamera;

    /// <summary>Transforms world coordinates to reference pixels, with the origin at the screen's centre.</summary>
    public Matrix3x2 View
    {
        get
        {
            Matrix3x2.Invert(Place.World, out var toCamera);
            return toCamera * Matrix3x2.CreateTranslation(-Offset) * Matrix3x2.CreateScale(Screen.Height / 2 / Size);
        }
    }

    /// <summary>The view used when there is no camera.</summary>
    internal static Matrix3x2 RestingView => Matrix3x2.CreateScale(Screen.PixelsPerUnit);

    public Vector2 WorldToScreen(Vector2 world) => Screen.FromCanvas(Vector2.Transform(world, View));

    public Vector2 ScreenToWorld(Vector2 screen) =>
        Matrix3x2.Invert(View, out var inverse) ? Vector2.Transform(Screen.ToCanvas(screen), inverse) : Vector2.Zero;
}
