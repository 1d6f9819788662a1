using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Powerup.EquipGet;

/// <summary>Chooses the hero who learns an equipment skill.</summary>
public sealed class EquipGetCharacterSelectWindow : PowerUpHeroSelectWindowBase
{
    protected override ISelectorFilter CreateFilter() => new EquipGetFilter();

    protected override void SelectCardAct(int cardId) => WindowMessage.CreateEquipGetWindow(SceneName, cardId).Publish();

    /// <summary>Every hero can learn.</summary>
    public sealed class EquipGetFilter() : SelectorFilter(FilterKind.DefaultPowerUpHeroFilter);
}
