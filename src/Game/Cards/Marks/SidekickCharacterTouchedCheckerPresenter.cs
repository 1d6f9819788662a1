namespace Quillfen.Game.Character;

/// <summary>Marks a sidekick that has an untouched skin group.</summary>
public sealed class SidekickCharacterTouchedCheckerPresenter : CardSelectCheckerBase
{
    public override bool ExistCheck(int cardId) =>
        UserSidekickCard.FindInAnyRank(cardId) is { } card
        && SkinTouchedCharacterChecker.OfSidekick(card.StockId).ExistNotTouchedSkinGroup();
}
