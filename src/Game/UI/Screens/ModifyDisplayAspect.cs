namespace Quillfen.Game.UI;

/// <summary>Correction factors for screens whose aspect ratio differs from the reference resolution.</summary>
public static class ModifyDisplayAspect
{
    public const float Width = Screen.Width;
    public const float Height = Screen.Height;

    private const float HeightToWidth = Height / Width;
    private const float WidthToHeight = Width / Height;

    /// <summary>At least 1.</summary>
    public static float GetModifyAspectValue() => GetModifyAspectValue(Screen.Width, Screen.Height);

    /// <summary>Reference pixels per screen pixel.</summary>
    public static float GetModifyScreenScale() => GetModifyScreenScale(Screen.Width, Screen.Height);

    /// <summary>Whether the screen is wider than the reference aspect ratio.</summary>
    public static bool IsModifyHorizontal() => IsModifyHorizontal(Screen.Width, Screen.Height);

    /// <summary>At most 1.</summary>
    public static float GetFixRatio() => GetFixRatio(Screen.Width, Screen.Height);

    public static float GetModifyAspectValue(float width, float height)
    {
        var shape = width / height;
        return shape < WidthToHeight ? WidthToHeight / shape : shape / WidthToHeight;
    }

    public static float GetModifyScreenScale(float width, float height) =>
        IsModifyHorizontal(width, height) ? Height / height : Width / width;

    public static bool IsModifyHorizontal(float width, float height) => height / width < HeightToWidth;

    public static float GetFixRatio(float width, float height)
    {
        var shape = height / width;
        return shape < HeightToWidth ? shape / HeightToWidth : HeightToWidth / shape;
    }
}
