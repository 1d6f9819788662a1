/*
 * Shows an overlay as one picture with an optional gradation above it. Setting places and loads
 * it; DoFade and SetTransparent then treat both layers alike.
 */
namespace Quillfen.Game.Home;

/// <summary>A picture over the background.</summary>
public sealed class HomeOverBackGroundSprite : Component, IOverBackGround
{
    [Fill] public Image Picture { get; set; } = null!;

    /// <summary>Lies over the picture and fades with it.</summary>
    [Fill(Optional = true)] public Graphic? Gradation { get; set; }

    public async Task Setting(HomeOverBackGroundData data)
    {
        Place.Scale = data.Scale;
        Place.Position = data.Position;
        Picture.Sprite = await ResourceLoader.Load<Sprite>(data.ResourceAddress, this);
        Picture.Order = data.SortOrder;
        Gradation?.Order = data.SortOrder;
    }

    public Task DoFade(float endValue, float seconds)
    {
        Gradation?.FadeTo(endValue, seconds);
        // Only the picture's fade is awaited. The gradation was given the same end value and
        // duration just before.
        return Picture.FadeTo(endValue, seconds).Task;
    }

    public void SetTransparent(float alpha)
    {
        Gradation?.Alpha = alpha;
        Picture.Alpha = alpha;
    }
}
