namespace Quillfen.Game.Gacha;

/// <summary>The number of draws made in a gacha, less those that were exchanged.</summary>
public sealed class GachaPointPresenter : Component
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text GachaPointText { get; set; } = null!;

    public void DrawPointValue(int value) => GachaPointText.SetNumber(value);
}
