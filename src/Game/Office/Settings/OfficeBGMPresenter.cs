/*
 * Applies the shared list, wallpaper and save-on-close steps to music unchanged.
 */
using Quillfen.Game.Office.Room;

namespace Quillfen.Game.Office.Setting;

public sealed class OfficeBGMPresenter : OfficeSelectPresenter<BgmData>;
