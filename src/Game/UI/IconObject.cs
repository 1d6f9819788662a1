namespace Quillfen.Game.UI;

/// <summary>The picture of a card, an item or a skill in a list.</summary>
public class IconObject : Component
{
    /// <summary>The mark of what is chosen already.</summary>
    public SceneObject? Selected { get; set; }
}
