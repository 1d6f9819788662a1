/*
 * Follows the model's choice and draws each newly chosen wallpaper behind the list, before
 * anything is saved.
 */
using Quillfen.Game.Office.Room;

namespace Quillfen.Game.Office.Setting;

/// <summary>Shows the chosen wallpaper at once, over the whole screen.</summary>
public sealed class OfficeBackGroundChangePresenter : OfficeSelectPresenter<BackGroundData>
{
    public override void Initialization(OfficeSelectModel<BackGroundData> model)
    {
        base.Initialization(model);
        Messenger.Publish(new BaseBackGroundMessage(false));
        // A null choice is skipped, so the room's saved wallpaper, drawn by the base call, stays.
        model.NowSelectData.WhereNotNull().Subscribe(data => ShowWallpaper(data.BgAddress)).AddTo(this);
    }

    protected override void OnDestroyed() => Messenger.Publish(new BaseBackGroundMessage(true));
}
