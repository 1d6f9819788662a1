using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>Chooses the hero whose fans are raised.</summary>
public sealed class BaseViewUpCharacterSelectWindow : PowerUpHeroSelectWindowBase
{
    protected override ISelectorFilter CreateFilter() => new BaseViewUpFilter();

    protected override void SelectCardAct(int cardId) => WindowMessage.CreateBaseViewUpWindow(SceneName, cardId).Publish();

    /// <summary>Covers the heroes who have all their fans, or for whom the player holds no piece.</summary>
    public sealed class BaseViewUpFilter() : GrowthHeroFilter(FilterKind.DefaultViewUpHeroFilter)
    {
        protected override bool CanGrow(UserHeroCard hero) =>
            hero.Fan < CardMaster.MaxFan && (IsHeld(ItemMaster.GetHeroPiece(hero)) || IsHeld(ItemMaster.GetGeneralHeroPiece(hero)));

        private static bool IsHeld(ItemMaster? piece) => piece is not null && UserItem.IsHaving(piece.ItemId);
    }
}
