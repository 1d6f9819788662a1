/*
 * Builds a fresh wallpaper choice from the player's room and hands it to the presenter; the room
 * must already exist.
 */
namespace Quillfen.Game.Office.Setting;

/// <summary>Chooses the office's wallpaper.</summary>
public sealed class OfficeBackGroundChangeWindow : WindowBase
{
    [Fill] public OfficeBackGroundChangePresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) =>
        Presenter.Initialization(new OfficeBackGroundSelectModel(UserOffice.Instance.Room!));
}
