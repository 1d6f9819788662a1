using Quillfen.Engine.Skeletons;

namespace Quillfen.Game.Office.Spine;

public interface ISpineCreator
{
    Task<SceneObject> CreateSpine(string address, Vector2 point, int order);
}

/// <summary>Stands models on the office's floor: facing its middle, and larger the nearer they are.</summary>
public sealed class OfficeSpineDrawer : Component, ISpineCreator
{
    private const float GrowthPerUnit = 0.05f;

    /// <summary>The model of this sorting order always faces right.</summary>
    [Fill] public int FixedOrder { get; set; }

    /// <summary>The middle of the floor.</summary>
    [Fill] public SceneObject Parent { get; set; } = null!;

    /// <summary>A canvas with an empty skeleton: inside a window only a canvas has a sorting order of its own.</summary>
    [Fill] public Template Stand { get; set; } = null!;

    public async Task<SceneObject> CreateSpine(string address, Vector2 point, int order)
    {
        var model = await ResourceLoader.Load<SkeletonModel>(address, this);
        var (stand, window) = (Stand.Create<Canvas>(Parent), Parent.FindAbove<Canvas>()!);
        (stand.Layer, stand.Order) = (window.Layer, window.Order + order);
        stand.Object.Find<Skeleton>(includeHidden: true)!.Model = model;

        var facing = order != FixedOrder && point.X > 0 ? 1 : -1;
        var depth = 1 + ((OfficeSpineRandomPosition.MaxVector2.Y - point.Y) * GrowthPerUnit);
        stand.Place.Position = point * Screen.PixelsPerUnit;
        stand.Place.Scale = new Vector2(depth * facing, depth);
        return stand.Object;
    }
}
