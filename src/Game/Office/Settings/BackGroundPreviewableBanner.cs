/*
 * Fills a wallpaper's row with its title and icon, while the base class keeps its toggle matching
 * the model's choice.
 */
using Quillfen.Game.Office.Room;

namespace Quillfen.Game.Office.Setting;

public sealed class BackGroundPreviewableBanner : PreviewableBanner<BackGroundData>
{
    [Fill] public Image Icon { get; set; } = null!;

    protected override void Draw(BackGroundData data)
    {
        Title.Value = data.BgTitle;
        UniUtility.SetFigure(Icon, data.GetBgIconAddress(), this).Forget();
    }
}
