namespace Quillfen.Game.Office.CharacterSelect;

/// <summary>Chooses the office's staff, and whether a guest may come.</summary>
public sealed class OfficeHeroSelectWindow : WindowBase
{
    [Fill] public OfficeHeroSelectPresenter OfficeHeroSelectPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => OfficeHeroSelectPresenter.Initialization();

    public override void OnEnableAction(WindowMessage message) => OfficeHeroSelectPresenter.ReDraw(message);
}
