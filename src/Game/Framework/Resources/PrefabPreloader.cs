namespace Quillfen.Game.Framework;

/// <summary>Loads the templates that its scene will need soon.</summary>
public sealed class PrefabPreloader : Component
{
    [Fill] public List<AssetReference> PreLoadAssets { get; set; } = [];

    public Task ResourcePreLoad() => ResourceLoader.PreLoad(PreLoadAssets, this);

    protected override void OnStarted() => ResourcePreLoad().Forget();
}
