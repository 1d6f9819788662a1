namespace Quillfen.Engine;

/// <summary>Sorts everything below it as one.</summary>
public abstract class DrawGroup : Component
{
    public string Layer { get; set => Set(ref field, value); } = DrawLayers.Default;

    public int Order { get; set => Set(ref field, value); }

    private static void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            GameHost.Current.Picture.StructureChanged();
        }
    }
}

/// <summary>
/// A sheet of the interface. On a root object it has the reference screen's size; inside another canvas it only gives its
/// part an order of its own.
/// </summary>
[Element("canvas")]
public sealed class Canvas : DrawGroup
{
    protected override void OnCreated()
    {
        if (Object.Parent?.FindAbove<Canvas>() is null)
        {
            Place.AnchorMin = Place.AnchorMax = Place.Pivot = new(0.5f, 0.5f);
            Place.Size = Screen.Size;
        }
    }
}
