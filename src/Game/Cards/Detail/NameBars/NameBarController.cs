/*
 * Shows one card's name, stars, element and type on a shared plate. Calls by stock id, card id or
 * card, as well as taps received as IconSelectMessage, all end in the private Draw, which first
 * clears the plate and then lets the hero's or the sidekick's bar fill it. A null card, such as
 * from Remove, hides the plate.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>The name bar of whichever hero or sidekick was tapped last. Its two bars share one name and one row of stars.</summary>
public sealed class NameBarController : Component
{
    [Fill] public DetailHeroNameBar DetailHeroNameBar { get; set; } = null!;
    [Fill] public DetailSidekickNameBar DetailSidekickNameBar { get; set; } = null!;

    /// <summary>All that is seen of the bar.</summary>
    [Fill] public SceneObject Plate { get; set; } = null!;
    [Fill] public Text NameText { get; set; } = null!;
    [Fill] public Stars StarArea { get; set; } = null!;
    [Fill] public SceneObject ElementIconBlank { get; set; } = null!;
    [Fill] public SceneObject CharaTypeHero { get; set; } = null!;
    [Fill] public SceneObject CharaTypeAntiHero { get; set; } = null!;
    [Fill] public SceneObject CharaTypeSidekick { get; set; } = null!;

    /// <summary>
    /// The drawing is not awaited, so the element icon may appear after this returns. A type other
    /// than hero or sidekick clears the bar.
    /// </summary>
    public void SetInitCharacter(int stockId, CardType type) => (type switch
    {
        CardType.Hero => DrawHeroNameFromStockId(stockId),
        CardType.Sidekick => DrawSidekickNameFromStockId(stockId),
        _ => Draw(null),
    }).Forget();

    public Task DrawHeroName(UserHeroCard? card) => Draw(card);

    public Task DrawSidekickName(UserSidekickCard? card) => Draw(card);

    public Task DrawHeroNameFromStockId(int stockId) => DrawHeroName(UserHeroCard.FindByStock(stockId));

    public Task DrawSidekickNameFromStockId(int stockId) => DrawSidekickName(UserSidekickCard.FindByStock(stockId));

    public Task DrawHeroNameFromCardId(int cardId) => DrawHeroName(UserHeroCard.FindInAnyRank(cardId));

    public Task DrawSidekickNameFromCardId(int cardId) => DrawSidekickName(UserSidekickCard.FindInAnyRank(cardId));

    public void Remove() => Draw(null).Forget();

    public void DestroyStars() => (StarArea.Count, StarArea.Of) = (0, 0);

    /// <summary>
    /// Taps are ignored while this object is inactive, and long taps at any time. The icon's id is
    /// looked up as a card id, not a stock id.
    /// </summary>
    protected override void OnStarted() => Messenger.Receive<IconSelectMessage>()
        .Where(icon => Object.IsActive && !icon.LongTap && icon.Type is (IconType.Hero or IconType.Sidekick))
        .Select(icon => icon.Type == IconType.Hero ? UserHeroCard.FindInAnyRank(icon.Id) : (ICard?)UserSidekickCard.FindInAnyRank(icon.Id))
        .Subscribe(card => Draw(card).Forget()).AddTo(this);

    /// <summary>
    /// Name, stars and marks are set before the first wait, as just the element icon loads
    /// asynchronously. The last call therefore decides what is shown.
    /// </summary>
    private Task Draw(ICard? card)
    {
        // Also drops an element icon that is still loading.
        DetailHeroNameBar.ElementIconView.Hide();
        DestroyStars();
        Plate.ActiveSelf = card is not null;
        NameText.Value = "";
        // The blank stands in for the element, which sidekicks do not show.
        ElementIconBlank.ActiveSelf = card is not UserHeroCard;
        CharaTypeHero.ActiveSelf = card is UserHeroCard { HeroType: HeroType.Normal };
        CharaTypeAntiHero.ActiveSelf = card is UserHeroCard { HeroType: HeroType.AntiHero };
        CharaTypeSidekick.ActiveSelf = card is UserSidekickCard;
        // The two bars count stars differently: with rarity 4 a hero lights 4 of
        // UserHeroCard.MaxRarity, while a sidekick shows 4 of 4.
        return card switch
        {
            UserHeroCard => DetailHeroNameBar.Draw(card),
            UserSidekickCard => DetailSidekickNameBar.Draw(card),
            _ => Task.CompletedTask,
        };
    }
}
