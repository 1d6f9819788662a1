using System.Numerics;

namespace Quillfen.Engine;

/// <summary>How large the window opens. Not every desktop shortens one that is higher than its screen.</summary>
public static class WindowSize
{
    private const float UsualHeight = 900;

    /// <summary>How much of the free area it takes at most, which leaves room for its title bar.</summary>
    private const float MostOfArea = 0.9f;

    /// <param name="area">What the desktop's own bars leave free, in the window's units.</param>
    /// <param name="scale">The desktop's scale: 2 where everything is shown at 200 %.</param>
    public static (int Width, int Height) For(Vector2 area, float scale)
    {
        var room = area * MostOfArea;
        var height = Math.Min(UsualHeight * scale, Screen.Letterbox(room.X, room.Y).Height);
        return ((int)MathF.Round(height * Screen.Width / Screen.Height), (int)MathF.Round(height));
    }
}
