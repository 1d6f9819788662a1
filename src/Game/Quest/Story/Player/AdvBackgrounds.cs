namespace Quillfen.Game.Adv;

/// <summary>The pictures behind the figures, one on each layer. The layers are this object's children, by name.</summary>
public sealed class AdvBackgrounds : Component
{
    /// <summary>Takes the pictures that name no layer.</summary>
    [Fill] public SceneObject DefaultLayer { get; set; } = null!;

    [Fill] public Template Picture { get; set; } = null!;

    public SceneObject? FindLayer(string name) => name.Length == 0 ? DefaultLayer : Object.FindChild(name);

    /// <summary>The new picture fades in over the layer's old one; the first one is there when the screen before the story goes.</summary>
    public void Show(Sprite sprite, SceneObject layer, float seconds)
    {
        var old = layer.Children.ToList();
        var image = Picture.Create<Image>(layer);
        (image.Sprite, image.Alpha) = (sprite, 0);
        image.FadeTo(1, seconds).InRealTime().Then(() => UniUtility.AllDestroy(old));
    }

    public void Clear() => Object.FindAll<Image>(includeHidden: true).ForEach(image => image.Object.Destroy());
}
