using Quillfen.Game.Battle;

namespace Quillfen.Game.Data;

// Positions and scales figures by the look in which they are shown: other clothes come with another pose.
// A figure without a placement row is left unchanged.
public partial class CardPositionMaster
{
    public static void SetRectParameter(UserHeroCard card, DisplayType displayType, Place figure) =>
        SetRectParameter(card, displayType, figure, card.VisualType);

    public static void SetRectParameter(
        UserHeroCard card, DisplayType displayType, Place figure, VisualType visualType) =>
        SetRectParameter(
            GetStockId(card.StockId, card.ResourceName), CardType.Hero, GetShownSkin(card), visualType, displayType, figure);

    public static void SetRectParameter(UserSidekickCard card, DisplayType displayType, Place figure) =>
        SetRectParameter(
            GetStockId(card.StockId, card.ResourceName),
            CardType.Sidekick,
            card.SkinId,
            VisualTypeExtension.GetVisualType(card.Rarity),
            displayType,
            figure);

    /// <summary>Positions a combatant's figure; in the detail view its own position, if any, overrides the table.</summary>
    public static void SetRectParameter(
        BattleCharacter character, Place figure, DisplayType displayType, bool isDamaged = false)
    {
        var hero = character.BattleHero;
        if (displayType == DisplayType.CharacterDetail && hero.Position is { } own)
        {
            figure.Scale = own.GetScale();
            figure.Position = own.GetPosition();
            return;
        }

        var stockId = GetStockId(hero.StockId, hero.ResourceName);
        if (stockId != 0)
        {
            var skinId = isDamaged ? hero.DamageSkinId : hero.SkinId;
            SetRectParameter(stockId, CardType.Hero, skinId, hero.VisualType, displayType, figure);
        }
    }

    public static void SetRectParameter(ImagePattern shown, DisplayType displayType, Place figure) =>
        Apply(FindPositionInfo(shown, displayType), figure);

    public static void SetRectParameter(
        int stockId, CardType cardType, int skinId, VisualType visualType, DisplayType displayType, Place figure) =>
        Apply(FindPositionInfo(stockId, cardType, skinId, visualType, displayType), figure);

    public void ApplyPosition(Place figure)
    {
        figure.Scale = new(Scale, Scale);
        figure.Position = GetPositionVector();
    }

    private static void Apply(CardPositionMaster? position, Place figure)
    {
        if (position is null)
        {
            Log.Info("not found position master.");
        }

        position?.ApplyPosition(figure);
    }

    /// <summary>A lent hero is always drawn in its usual clothes.</summary>
    private static int GetShownSkin(UserHeroCard card) => card is SupportHeroCard ? 0 : card.SkinId;
}
