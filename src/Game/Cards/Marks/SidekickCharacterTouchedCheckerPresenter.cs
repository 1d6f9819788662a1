namespace Quillfen.Game.Character;

/// <summary>Marks a sidekick that has an untouched skin group.</summary>
public sealed class SidekickCharacterTouchedCheckerPresenter : CardSelectCheckerBase
{
    public override bool ExistCheck(int cardId) =>
        UserSidekickCard.Find(cardId) is { } card && SkinTouchedCharacterChecker.OfSidekick(card.StockId).ExistNotTouchedSkinGroup();
}
