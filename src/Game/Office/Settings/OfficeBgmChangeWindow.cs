/*
 * Builds a fresh music choice from the player's room for the presenter, so the room must already
 * exist.
 */
namespace Quillfen.Game.Office.Setting;

/// <summary>Chooses the office's music.</summary>
public sealed class OfficeBgmChangeWindow : WindowBase
{
    [Fill] public OfficeBGMPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) =>
        Presenter.Initialization(new OfficeBgmSelectModel(UserOffice.Instance.Room!));
}
