namespace Quillfen.Game.UI;

/// <summary>A line of dialogue with the speaker's name.</summary>
public sealed class SerifView : Component
{
    [Fill] public Text Name { get; set; } = null!;
    [Fill] public Text SerifText { get; set; } = null!;

    public void SetText(string name, string serifKey) =>
        (Name.Value, SerifText.Value) = (name, GameText.Get(serifKey));
}
