namespace Quillfen.Engine;

/// <summary>Sorts its object and children as one unit in the draw order.</summary>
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
