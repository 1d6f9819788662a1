/*
 * Draws a hero's picture, frame and element badge, leaving sprite loading to CardIconObject. Each
 * draw calls Prepare first, which records the id and hides the remove cell, and then draws the
 * sprites and badge from one card.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>The icon of a hero card.</summary>
public partial class HeroIconObject() : CardIconObject(Type, CardType)
{
    public const IconType Type = IconType.Hero;
    public const CardType CardType = Data.CardType.Hero;

    public int CardId { get; set; }

    [Fill] public ElementIconView ElementIconView { get; set; } = null!;

    protected override int ShownId { get => CardId; set => CardId = value; }

    public override void CreateIcon(ICard card)
    {
        Prepare(card);
        var shown = UserHeroCard.OwnedOr(card);
        Draw(shown, CardFrames.OfHero(shown.Rarity));
        ElementIconView.Draw(shown);
    }

    public override Task CreateIconAsync(ICard card)
    {
        Prepare(card);
        var shown = UserHeroCard.OwnedOr(card);
        // The badge is drawn only after the sprites have loaded, so the old card's element is
        // hidden right away.
        ElementIconView.Hide();
        return DrawAsync(shown, CardFrames.OfHero(shown.Rarity), () => ElementIconView.DrawAsync(shown));
    }

    /// <summary>
    /// Uses the given card as it is, without the OwnedOr lookup of the other draws.
    /// </summary>
    public void DrawSupportHeroIcon(SupportHeroCard card)
    {
        Prepare(card);
        Draw(card, CardFrames.OfSupportHero(card.Rarity));
        ElementIconView.Draw(card);
    }

    public void Reset()
    {
    }

    protected override ICard? Find(int id) => CardMaster.Find(id) ?? MissingData.Report<CardMaster>(id);
}
