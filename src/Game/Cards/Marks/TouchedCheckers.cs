/*
 * Each check builds new checkers from the player's cards, so it reads the saved marks again on
 * every call, and it stops at the first untouched find.
 */
namespace Quillfen.Game.Character;

// Whether any of the player's characters has something that has not been touched yet.

public static class HeroSkinTouchedChecker
{
    /// <summary>
    /// Evaluated lazily: a hero's still figure is looked at only when its standing figure has
    /// nothing untouched.
    /// </summary>
    public static bool ExistNotTouched() =>
        UserHeroCard.GetAllValues().SelectMany(SkinTouchedCharacterChecker.Of).Any(checker => checker.ExistNotTouchedSkinGroup());
}

public static class SidekickSkinTouchedChecker
{
    public static bool ExistNotTouched() =>
        UserSidekickCard.GetAllValues().Exists(card => SkinTouchedCharacterChecker.OfSidekick(card.StockId).ExistNotTouchedSkinGroup());
}

public static class SpineCustomTouchedChecker
{
    public static bool ExistNotTouched() =>
        UserHeroCard.GetAllValues().Exists(card => new SpineCustomTouchedCharacterChecker(card.StockId).ExistNotTouchedItem());
}
