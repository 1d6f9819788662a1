namespace Quillfen.Engine;

/// <summary>
/// The root of a UI tree. On a root object it has the reference screen's size; nested in another canvas it only
/// overrides the sort order.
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
