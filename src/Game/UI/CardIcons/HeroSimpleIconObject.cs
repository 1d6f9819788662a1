/*
 * Draws a hero icon from three inputs: an icon filename, an element and an optional rarity. The
 * other overloads take these from a card id, a player's card, a battle hero or a stock id, and
 * they end in the three-argument CreateIconAsync, which sets the stars at once and then loads four
 * pictures side by side. The CreateIcon methods start that work without waiting for it, while the
 * async ones return a task that covers all four pictures.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>A non-interactive hero icon: picture, frame, element and stars.</summary>
public sealed class HeroSimpleIconObject : Component
{
    [Fill] public Image ElementIcon { get; set; } = null!;
    [Fill] public IconDrawer Drawer { get; set; } = null!;
    [Fill] public Image Frame { get; set; } = null!;
    [Fill] public Image BackGround { get; set; } = null!;
    [Fill] public SceneObject RankArea { get; set; } = null!;
    [Fill] public Stars Stars { get; set; } = null!;

    /// <summary>
    /// Looks the id up in the master data, whereas CreateIconAsync(int) looks among the player's
    /// own cards. When no card comes back, the icon keeps what it showed before.
    /// </summary>
    public void CreateIcon(int cardId)
    {
        if ((CardMaster.Find(cardId) ?? MissingData.Report<CardMaster>(cardId)) is { } card)
        {
            CreateIcon(card.GetIconFilename(), card.Element, card.Rarity);
        }
    }

    public void CreateIcon(UserHeroCard hero) => CreateIcon(hero.GetIconFilename(), hero.Element, hero.Rarity);

    /// <summary>
    /// A stock id is drawn without a rarity, so the frame is that of rarity 1 and the star area is
    /// hidden.
    /// </summary>
    public void CreateIconFromStockId(int stockId) =>
        CreateIcon(CardMaster.GetIconFilename(stockId), CardMaster.GetElement(stockId), null);

    /// <summary>Draws the player's own card with this id.</summary>
    public Task CreateIconAsync(int cardId) =>
        (UserHeroCard.FindInAnyRank(cardId) ?? MissingData.Report<UserHeroCard>(cardId)) is { } hero
            ? CreateIconAsync(hero.GetIconFilename(), hero.Element, hero.Rarity)
            : Task.CompletedTask;

    public Task CreateIconAsync(UserBattleHero hero) =>
        CreateIconAsync(hero.GetIconFilename(), hero.Element, hero.Rarity);

    public Task CreateIconAsyncFromStockId(int stockId) =>
        CreateIconAsync(CardMaster.GetIconFilename(stockId), CardMaster.GetElement(stockId), null);

    public void CreateIcon(string iconFilename, Element element, int? rarity) =>
        CreateIconAsync(iconFilename, element, rarity).Forget();

    /// <summary>With a null rarity it shows the plainest frame and no stars.</summary>
    public Task CreateIconAsync(string iconFilename, Element element, int? rarity)
    {
        RankArea.ActiveSelf = rarity != null;
        if (rarity is { } stars)
        {
            DrawRankDetail(stars);
        }

        return Task.WhenAll(
            UniUtility.SetFigure(Frame, CardFrames.OfHero(rarity ?? 1), this, neverUnload: true),
            UniUtility.SetFigure(Drawer.IconImage, iconFilename, this, neverUnload: true),
            UniUtility.SetFigure(ElementIcon, element.GetIconAddress(), this, neverUnload: true),
            UniUtility.SetFigure(BackGround, element.GetFrameAddress(), this, neverUnload: true));
    }

    /// <summary>
    /// Turns the star area on by itself, so it can also add stars after a draw that had no rarity.
    /// </summary>
    public void DrawRankDetail(int rarity)
    {
        RankArea.ActiveSelf = true;
        (Stars.Count, Stars.Of) = (rarity, UserHeroCard.MaxRarity);
    }
}
