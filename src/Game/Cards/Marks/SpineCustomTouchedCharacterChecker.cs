using System.Globalization;

namespace Quillfen.Game.Character;

/// <summary>The items for a hero's battle model that the player has touched.</summary>
public sealed class SpineCustomTouchedCharacterChecker(int stockId)
    : SeenList(string.Create(CultureInfo.InvariantCulture, $"BattleModelCustom_{stockId}"))
{
    public void Add(int itemId) => Ids.Add(itemId);

    public bool IsNotTouched(int itemId) => !Ids.Contains(itemId);

    public bool ExistNotTouchedItem() => GetHavingItem().Exists(IsNotTouched);

    public List<int> GetHavingItem() => BattleModelCustomMaster.GetUsableItemIds(stockId, isHavingCheck: true);
}
