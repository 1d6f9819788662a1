namespace Quillfen.Game.Character;

/// <summary>Marks a hero that has an untouched skin group.</summary>
public sealed class HeroCharacterTouchedCheckerPresenter : CardSelectCheckerBase
{
    public override bool ExistCheck(int cardId) =>
        UserHeroCard.FindInAnyRank(cardId) is { } card
        && SkinTouchedCharacterChecker.Of(card).Any(checker => checker.ExistNotTouchedSkinGroup());
}
