namespace Quillfen.LocalServer.Rules;

/// <summary>What a character brings whom the player already has, however it comes: drawn, exchanged, earned or as a present.</summary>
public sealed class Duplicates(PlayerGame game)
{
    private const int PiecesPerHero = 10, HeartsPerSidekick = 1;

    /// <returns>Pieces, and the experience of the seal's present level.</returns>
    public List<Reward> Grant(UserHeroCard owned) =>
        game.Inventory.Add(
        [
            Item(ItemMaster.GetHeroPiece(owned.StockId)?.ItemId, PiecesPerHero),
            new Reward(ResourceObjectType.SealExp, owned.CardId, SealExpMaster.GetNextExp(owned.SealLevel)),
        ]);

    /// <returns>A heart.</returns>
    public List<Reward> Grant(UserSidekickCard owned) =>
        game.Inventory.Add([Item(ItemMaster.GetSidekickHeart(owned.StockId)?.ItemId, HeartsPerSidekick)]);

    private static Reward Item(int? itemId, int value) => new(ResourceObjectType.Item, itemId ?? 0, value);
}
