/*
 * Draws a sidekick card by setting its stars and handing the base class a frame chosen by rarity.
 * The base class reaches the id, the card lookup and the background through the overrides here.
 * After Copy, the same drawing goes into the parts of another icon.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>The round icon of a sidekick card.</summary>
public partial class SidekickIconObject() : CardIconObject(Type, CardType)
{
    public const IconType Type = IconType.Sidekick;
    public const CardType CardType = Data.CardType.Sidekick;

    public int SidekickId { get; set; }

    /// <summary>The icon whose parts <see cref="Copy"/> takes over.</summary>
    public SidekickIconObject? CopyBase { get; set; }

    /// <summary>
    /// Forwards to SidekickId, so the two can't hold different ids.
    /// </summary>
    protected override int ShownId { get => SidekickId; set => SidekickId = value; }

    public override void CreateIcon(ICard card)
    {
        Prepare(card);
        Stars.Count = card.Rarity;
        Draw(card, CardFrames.OfSidekick(card.Rarity));
    }

    public override Task CreateIconAsync(ICard card)
    {
        Prepare(card);
        Stars.Count = card.Rarity;
        return DrawAsync(card, CardFrames.OfSidekick(card.Rarity), () => Task.CompletedTask);
    }

    /// <summary>Draws into the parts of <see cref="CopyBase"/> from now on; id, flags and badge stay its own.</summary>
    public void Copy()
    {
        // Without a base the icon keeps its own parts. With one, both icons refer to the same
        // parts, so a later draw by either replaces what the other showed.
        if (CopyBase is not { } from)
        {
            return;
        }

        (BlackOut, Selected, RemoveObject, Button) = (from.BlackOut, from.Selected, from.RemoveObject, from.Button);
        (Frame, BackGround, Drawer, Stars) = (from.Frame, from.BackGround, from.Drawer, from.Stars);
        (CardBonusDrawer, RankDetail) = (from.CardBonusDrawer, from.RankDetail);
        (DetailArea, DetailTitle, DetailText) = (from.DetailArea, from.DetailTitle, from.DetailText);
    }

    protected override ICard? Find(int id) =>
        (SidekickMaster.Find(id) ?? MissingData.Report<SidekickMaster>(id)) is { } card ? UserSidekickCard.OwnedOr(card) : null;

    protected override string BackOf(ICard card) => CardFrames.BackOfSidekick(card.Rarity);

    protected override void ShowRemoveCell()
    {
        base.ShowRemoveCell();
        // The icon may have shown a card before, so its stars and detail line have to be cleared.
        Stars.Count = 0;
        HideDetail();
    }
}
