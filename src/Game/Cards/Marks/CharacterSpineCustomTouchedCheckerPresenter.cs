namespace Quillfen.Game.Character;

/// <summary>Marks a hero for whose battle model the player holds an untouched item.</summary>
public sealed class CharacterSpineCustomTouchedCheckerPresenter : CardSelectCheckerBase
{
    public override bool ExistCheck(int cardId) =>
        UserHeroCard.FindInAnyRank(cardId) is { } card && new SpineCustomTouchedCharacterChecker(card.StockId).ExistNotTouchedItem();
}
