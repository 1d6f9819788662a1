namespace Quillfen.Engine;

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
