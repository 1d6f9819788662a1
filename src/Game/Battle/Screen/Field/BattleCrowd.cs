namespace Quillfen.Game.Battle;

/// <summary>
/// The crowd, which hops while the View rises. At rest it is part of the background's one picture; only while it hops is the
/// strip of the stands drawn over that picture, layer by layer.
/// </summary>
public sealed class BattleCrowd : Component, IBattleView
{
    private const string PicturePrefix = "bg_", PlacePrefix = "place_", CrowdSuffix = "_crowd";
    private const int LayerOrder = -99;
    private const int HopsPerRise = 3;
    private const float HopSeconds = 0.26f;

    /// <summary>In world units.</summary>
    private const float HopHeight = 0.08f;

    private int _hopsLeft;

    [Fill] public SceneObject Stands { get; set; } = null!;
    [Fill] public SceneObject Layers { get; set; } = null!;

    /// <summary>Null in a place that has no crowd.</summary>
    public Place? Crowd { get; private set; }

    public async Task Prepare(BattleDataHolder battle)
    {
        var address = battle.BattleQuestEvent!.Background.Replace(PicturePrefix, PlacePrefix, StringComparison.Ordinal);
        if (await this.LoadOrSkip<PlaceLayers>(address) is not { } place || !place.Behind.Any(IsCrowd))
        {
            return;
        }

        await Task.WhenAll(place.Behind.Concat(place.Before).Select(AddLayer));
        battle.ViewHolder.ViewStatus.Pairwise().Where(view => view.Current > view.Previous).Subscribe(_ => Cheer()).AddTo(this);
    }

    private static bool IsCrowd(string layer) => layer.EndsWith(CrowdSuffix, StringComparison.Ordinal);

    private async Task AddLayer(string address)
    {
        var layer = new SceneObject(address, Layers);
        var image = new WorldImage { Order = LayerOrder, IsTouchable = false };
        layer.Add(image);
        Crowd = IsCrowd(address) ? layer.Place : Crowd;
        image.Sprite = await this.LoadOrSkip<Sprite>(address);
    }

    private void Cheer()
    {
        _hopsLeft = HopsPerRise;
        if (!Stands.ActiveSelf)
        {
            Hop();
        }
    }

    private void Hop()
    {
        Stands.ActiveSelf = _hopsLeft-- > 0;
        if (Stands.ActiveSelf)
        {
            Crowd!.JumpTo(Vector2.Zero, HopHeight, HopSeconds).Then(Hop);
        }
    }

    /// <summary>The pictures of a place from back to front: those behind its figures, and those before them.</summary>
    private sealed record PlaceLayers(string[] Behind, string[] Before);
}
