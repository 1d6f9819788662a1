namespace Quillfen.Game.UI;

/// <summary>A line with the name of who says it.</summary>
public sealed class SerifView : Component
{
    [Fill]
    public Text Name { get; set; } = null!;

    [Fill]
    public Text SerifText { get; set; } = null!;

    public void SetText(string name, string serifKey) =>
        (Name.Value, SerifText.Value) = (name, TextBundle.Instance.GetText(serifKey));
}
