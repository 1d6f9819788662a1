namespace Quillfen.Game.Home;

/// <summary>A picture over the background.</summary>
public sealed class HomeOverBackGroundSprite : Component, IOverBackGround
{
    [Fill] public Image Picture { get; set; } = null!;

    public async Task Setting(HomeOverBackGroundData data)
    {
        Place.Scale = data.Scale;
        Place.Position = data.Position;
        Picture.Sprite = await ResourceLoader.Load<Sprite>(data.ResourceAddress, this);
        Picture.Order = data.SortOrder;
    }

    public Task DoFade(float endValue, float seconds) => Picture.FadeTo(endValue, seconds).Task;

    public void SetTransparent(float alpha) => Picture.Alpha = alpha;
}
