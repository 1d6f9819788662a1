/*
 * Hands its image and an address to UniUtility.SetFigure and returns that task for the caller to
 * await.
 */
namespace Quillfen.Game.UI;

/// <summary>Shows one picture.</summary>
public sealed class IconDrawer : Component
{
    [Fill] public Image IconImage { get; set; } = null!;

    public Task DrawIcon(string iconAddress) => UniUtility.SetFigure(IconImage, iconAddress, this);
}
