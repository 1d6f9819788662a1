/*
 * Fills a music row with the track's title; the base class handles the choosing.
 */
using Quillfen.Game.Office.Room;

namespace Quillfen.Game.Office.Setting;

public sealed class BgmPreviewableBanner : PreviewableBanner<BgmData>
{
    protected override void Draw(BgmData data) => Title.Value = data.BgmTitle;
}
