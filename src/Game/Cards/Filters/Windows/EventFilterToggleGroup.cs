using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A toggle for each item that quest bonuses give more of. They start off, and a tap flips only the tapped one.</summary>
public sealed class EventFilterToggleGroup : FilterToggleGroup
{
    private List<QuestBonusRewardBase> _bonuses = [];

    [Fill] public SceneObject EventInstantiateArea { get; set; } = null!;
    [Fill] public Template ItemToggle { get; set; } = null!;

    /// <summary>All bonuses of the items that are on.</summary>
    public List<QuestBonusRewardBase> ChosenBonuses => [.. OnValues.SelectMany(id => _bonuses.Where(bonus => bonus.ObjectId == id))];

    /// <summary>Hides the whole section when no bonus names an item.</summary>
    public void CreateQuestRewardBonusToggles(List<QuestBonusRewardBase> bonuses)
    {
        _bonuses = bonuses;
        ToggleGroup.AddRange(EventItemFilter.ItemIdsOf(bonuses).Select(CreateToggle));
        Object.ActiveSelf = ToggleGroup.Count > 0;
    }

    private Toggle CreateToggle(int itemId)
    {
        var view = ItemToggle.Create<ItemToggle>(EventInstantiateArea);
        view.Object.Get<ToggleValue>()!.Value = itemId;
        if ((ItemMaster.Find(itemId) ?? MissingData.Report<ItemMaster>(itemId)) is { } item)
        {
            view.SetImage(item.GetIconFilename()).Forget();
        }

        return view.Object.Get<Toggle>()!;
    }
}
