/*
 * Creates one icon for each boost item of the quest and keeps them in a list, so that Redraw can
 * change their counts without building them again. Initialization adds to that list without
 * emptying it, so it is to be called once.
 */
namespace Quillfen.Game.Quest.BoostItem;

/// <summary>Shows the chosen boost items on the button that opens their window.</summary>
public sealed class BoostItemButtonPresenter : Component
{
    private readonly List<BoostItemIconIndicatorPresenter> _icons = [];

    [Fill] public Template UseIconIndicatorAsset { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;

    public void Initialization(int questId, IEnumerable<BoostItemUseSetting> settings)
    {
        foreach (var item in QuestMaster.Find(questId)?.BoostItems ?? [])
        {
            var icon = UseIconIndicatorAsset.Create<BoostItemIconIndicatorPresenter>(IconArea);
            icon.Initialization(item);
            _icons.Add(icon);
        }

        Redraw(settings);
    }

    /// <summary>
    /// An item without a setting shows 0, and the first of several settings for one item wins.
    /// </summary>
    public void Redraw(IEnumerable<BoostItemUseSetting> settings) =>
        _icons.ForEach(icon => icon.SetAmount(settings.FirstOrDefault(setting => setting.ItemId == icon.ItemId)?.UseValue ?? 0));
}
