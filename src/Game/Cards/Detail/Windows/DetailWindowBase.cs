namespace Quillfen.Game.Character.Detail;

/// <summary>A character's figure on a backdrop of its element, above its name bar and pages.</summary>
public abstract class DetailWindowBase : WindowBase
{
    [Fill] public CharacterDicingImage DicingImage { get; set; } = null!;
    [Fill] public Panel Backdrop { get; set; } = null!;
    [Fill] public Sign BackdropSign { get; set; } = null!;

    protected void DrawBackdrop(Element element)
    {
        var name = element.ToString().ToLowerInvariant();
        Backdrop.Colors = [Theme.Current.Color($"element.{name}.main"), Theme.Current.Color($"element.{name}.pale")];
        BackdropSign.Name = name;
        BackdropSign.Color = Theme.Current.Color($"element.{name}.main/0.13");
    }

    /// <summary>Waits for all drawings. A missing picture leaves a gap, and the rest can still be read.</summary>
    protected static Task DrawAll(params Task[] drawings) => Task.WhenAll(drawings.Select(drawing => drawing.IgnoreMissing()));
}
