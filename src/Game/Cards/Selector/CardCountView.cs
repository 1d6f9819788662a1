namespace Quillfen.Game.TeamEdit;

/// <summary>How many of the player's cards a list shows.</summary>
public sealed class CardCountView : Component
{
    [Fill] public Text Shown { get; set; } = null!;
    [Fill] public Text Total { get; set; } = null!;

    public void Show(int shown, int total) => (Shown.Value, Total.Value) = ($"{shown}", $"/{total}");
}
