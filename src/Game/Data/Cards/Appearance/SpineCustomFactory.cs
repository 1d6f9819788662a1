namespace Quillfen.Game.Spine;

public static class SpineCustomFactory
{
    /// <summary>The customisations of all items, item by item.</summary>
    public static List<SpineCustomBase> CreateCustoms(IEnumerable<int> itemIds) => [.. itemIds.SelectMany(CreateCustom)];

    public static List<SpineCustomBase> CreateCustom(int itemId) =>
        BattleModelCustomMaster.GetCustomInformations(itemId);
}
