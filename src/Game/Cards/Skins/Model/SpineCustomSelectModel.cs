using System.Collections.ObjectModel;
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Spine;

/// <summary>The items that are being chosen for a hero's battle model, in the order of their choosing.</summary>
public sealed class SpineCustomSelectModel(UserHeroCard hero) : IIdSelector
{
    private readonly ObservableCollection<int> _itemIds = [.. hero.GetCustomData().SelectItems];
    private readonly SpineCustomTouchedCharacterChecker _checker = new(hero.StockId);

    public int StockId => hero.StockId;

    public List<int> GetSelectIds() => [.. _itemIds];

    public ObservableCollection<int> GetSelectIdReactive() => _itemIds;

    public List<SpineCustomBase> GetNowSelectCustoms() => SpineCustomFactory.CreateCustoms(_itemIds);

    public List<SpineCustomBase> GetAllCustoms() => BattleModelCustomMaster.GetAllCustoms(StockId);

    public bool IsSelected(int itemId) => _itemIds.Contains(itemId);

    public void AddSelectItemId(int itemId)
    {
        MarkSeen(itemId);
        _itemIds.Add(itemId);
    }

    public void RemoveSelectItemId(int itemId)
    {
        MarkSeen(itemId);
        _itemIds.Remove(itemId);
    }

    public void AllRemove() => _itemIds.Clear();

    public Task SaveCustom() => CardAPIConnector.SaveSpineCustom(hero.CardId, _itemIds);

    // Before the selection changes: that is when the icons read their marks again.
    private void MarkSeen(int itemId)
    {
        if (_checker.IsNotTouched(itemId))
        {
            _checker.Add(itemId);
            _checker.Save();
        }
    }
}
