namespace Quillfen.Game.Home;

/// <summary>A decorative overlay on the home background.</summary>
public interface IOverBackGround
{
    Task Setting(HomeOverBackGroundData data);

    Task DoFade(float endValue, float seconds);

    void SetTransparent(float alpha);
}

/// <summary>Shows the seasonal overlays on the background during the season, and the default ones otherwise.</summary>
public sealed class HomeOverBackGroundPresenter : Component
{
    [Fill] public SceneObject Area { get; set; } = null!;

    /// <summary>Holds one overlay and fills the area.</summary>
    [Fill] public Template Slot { get; set; } = null!;
    [Fill] public HomeWindowFadeAnimation HomeWindowFadeAnimation { get; set; } = null!;

    /// <summary>Text keys that hold the season's start and end times.</summary>
    [Fill] public string StartTextKey { get; set; } = "";
    [Fill] public string EndTextKey { get; set; } = "";
    [Fill] public List<HomeOverBackGroundData> DefaultData { get; set; } = [];
    [Fill] public List<HomeOverBackGroundData> TermData { get; set; } = [];

    public async Task Init()
    {
        var isSeason = new TermChecker(StartTextKey, EndTextKey).IsInPlayableTerm;
        var overlays = await Task.WhenAll((isSeason ? TermData : DefaultData).Select(CreateOverBackGround)).EndWith(this);
        Messenger.Publish(new BaseBackGroundMessage(true));
        HomeWindowFadeAnimation.SetBackGround(overlays);
    }

    /// <summary>An overlay that fails to load is left out, so that the window does not wait for it for ever.</summary>
    private async Task<IOverBackGround> CreateOverBackGround(HomeOverBackGroundData data)
    {
        // Made before the load, so that the overlays lie in the order of their list, whichever template arrives first.
        var slot = Slot.Create(Area);
        try
        {
            var template = await ResourceLoader.Load<Template>(data.PrefabAddress, this);
            var overlay = template.Create(slot).Get<IOverBackGround>()!;
            await overlay.Setting(data);
            return overlay;
        }
        catch (AssetMissingException)
        {
            return new NoOverBackGround();
        }
    }

    private sealed class NoOverBackGround : IOverBackGround
    {
        public Task Setting(HomeOverBackGroundData data) => Task.CompletedTask;

        public Task DoFade(float endValue, float seconds) => Task.CompletedTask;

        public void SetTransparent(float alpha) { }
    }
}
