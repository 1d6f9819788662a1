/*
 * Draws a sidekick icon from a rarity and an icon filename. The methods above DrawIcon find these
 * two values for a stock id, a player's card or a battle sidekick, and DrawIcon sets the stars and
 * returns a task for all the pictures.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>A non-interactive sidekick icon: picture, frame and stars.</summary>
public sealed class SidekickSimpleIconObject : Component
{
    [Fill] public Image Frame { get; set; } = null!;
    [Fill(Optional = true)] public Image? BackGround { get; set; }
    [Fill] public IconDrawer Drawer { get; set; } = null!;
    [Fill] public Stars Stars { get; set; } = null!;

    /// <summary>Draws the character at its base rarity.</summary>
    public Task CreateIconAsync(int stockId) =>
        DrawIcon(SidekickMaster.GetBaseRarity(stockId), SidekickMaster.GetIconFilename(stockId));

    /// <summary>Draws the player's own card with this id.</summary>
    public Task CreateIcon(int sidekickId) =>
        (UserSidekickCard.FindInAnyRank(sidekickId) ?? MissingData.Report<UserSidekickCard>(sidekickId)) is { } card
            ? CreateIconAsync(card)
            : Task.CompletedTask;

    /// <summary>
    /// The rarity comes from the master data; an unknown card counts as rarity 0 and is still
    /// drawn.
    /// </summary>
    public Task CreateIcon(UserBattleSidekick sidekick) =>
        DrawIcon(SidekickMaster.Find(sidekick.CardId)?.Rarity ?? 0, sidekick.GetIconFilename());

    public Task CreateIconAsync(UserSidekickCard sidekick) => DrawIcon(sidekick.Rarity, sidekick.GetIconFilename());

    /// <summary>
    /// The rarity picks the star count, frame and background alike. Despite its name, baseRarity is
    /// the card's own rarity when a player's card is drawn.
    /// </summary>
    public Task DrawIcon(int baseRarity, string iconFilename)
    {
        Stars.Count = baseRarity;
        return Task.WhenAll(
            BackGround == null
                ? Task.CompletedTask
                : UniUtility.SetFigure(BackGround, CardFrames.BackOfSidekick(baseRarity), this, neverUnload: true),
            Drawer.DrawIcon(iconFilename),
            UniUtility.SetFigure(Frame, CardFrames.OfSidekick(baseRarity), this, neverUnload: true));
    }
}
