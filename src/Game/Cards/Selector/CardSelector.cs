using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>
/// Drives a grid of the player's cards: the screen's own filters together with the player's, one order and its direction.
/// What the player chooses is remembered for all lists of the same type.
/// </summary>
public partial class CardSelector : Component
{
    public static TemporaryFilterSaveData FilterSaveData => RememberedChoices.Instance.Filters;

    public static TemporarySortSaveData SortSaveData => RememberedChoices.Instance.Sort;

    [Fill] public GridScrollerController Controller { get; set; } = null!;

    /// <summary>Used until the player has chosen an order.</summary>
    public HeroSortType HeroCardDefaultSort { get; set; } = HeroSortType.Id;

    /// <inheritdoc cref="HeroCardDefaultSort"/>
    public SidekickSortType SidekickCardDefaultSort { get; set; } = SidekickSortType.Id;

    public IconType IconType { get; set; }

    /// <summary>Whether the list starts with the "remove" cell.</summary>
    public bool IsRemovable { get; set; }

    /// <summary>The kinds of filter that never reach this screen's grid.</summary>
    public List<FilterKind> RemoveFilterKind { get; set; } = [];

    public Dictionary<FilterKind, ISelectorFilter> Filters { get; protected set; } = [];

    /// <summary>Null leaves the cards in the order of their table.</summary>
    public ISelectorSort? Sort { get; protected set; }

    public bool IsAscend { get; protected set; } = true;

    /// <summary>The ids to list, before filtering.</summary>
    public List<int> Datas { get; protected set; } = [];

    /// <summary>The bonuses that the filter window offers.</summary>
    public List<QuestBonusRewardBase> QuestBonusRewardBases { get; protected set; } = [];

    public virtual void OpenHeroSelector(ISelectorFilter filter, List<QuestBonusRewardBase>? bonuses) =>
        OpenHeroSelector(FiltersWith(filter), bonuses, null);

    /// <param name="filters">The screen's filters. The table is kept and receives the player's.</param>
    public virtual void OpenHeroSelector(
        Dictionary<FilterKind, ISelectorFilter> filters, List<QuestBonusRewardBase>? bonuses, HeroSelectorOption? option) =>
        Open(IconType.Hero, filters, bonuses);

    public virtual void OpenSidekickSelector(ISelectorFilter filter, List<QuestBonusRewardBase>? bonuses) =>
        OpenSidekickSelector(FiltersWith(filter), bonuses, null);

    /// <inheritdoc cref="OpenHeroSelector(Dictionary{FilterKind, ISelectorFilter}, List{QuestBonusRewardBase}, HeroSelectorOption)"/>
    public virtual void OpenSidekickSelector(
        Dictionary<FilterKind, ISelectorFilter> filters, List<QuestBonusRewardBase>? bonuses, SidekickSelectorOption? option) =>
        Open(IconType.Sidekick, filters, bonuses);

    public void AddFilter(ISelectorFilter filter)
    {
        Filters[filter.FilterKind] = filter;
        FilterSaveData.SaveFilter(filter);
    }

    public void RemoveFilter(FilterKind kind)
    {
        Filters.Remove(kind);
        FilterSaveData.RemoveFilter(kind);
    }

    public void ChangeSort(ISelectorSort? sort)
    {
        Sort = sort;
        SortSaveData.SaveSort(sort);
    }

    public void ChangeSortOrder()
    {
        IsAscend = !IsAscend;
        SortSaveData.SetAscend(IconType, IsAscend);
        SetDatas();
    }

    /// <summary>Lists the player's cards of that type as they are now.</summary>
    public void Redraw(IconType type)
    {
        ReadCards(type);
        SetDatas();
    }

    /// <summary>Hands the list to the grid, which keeps its scroll position.</summary>
    public virtual void SetDatas()
    {
        Object.ActiveSelf = true;
        var filters = Filters.Where(entry => !RemoveFilterKind.Contains(entry.Key)).ToDictionary();
        Controller.SetData(Datas, IconType, filters, Sort, IsAscend, IsRemovable, displayBonus: false);
    }

    /// <summary>Drops the bonuses of other items from the remembered filter: the player could no longer switch them off.</summary>
    public void RemoveNotContainItemIdRewardFilter(List<int> itemIds)
    {
        foreach (var filter in FilterSaveData.LoadFilter(IconType).Values.OfType<EventItemFilter>())
        {
            filter.ExceptBonus(itemIds);
            AddFilter(filter);
        }
    }

    protected override void OnCreated()
    {
        Filters = FilterSaveData.LoadFilter(IconType);
        Sort = SortSaveData.LoadSort(IconType, HeroCardDefaultSort, SidekickCardDefaultSort, null);
        IsAscend = SortSaveData.LoadAscend(IconType);
        ConnectControls();
    }

    /// <summary>The order that a list opens with.</summary>
    protected virtual ISelectorSort? LoadSort() => SortSaveData.LoadSort(IconType, HeroCardDefaultSort, SidekickCardDefaultSort, null);

    /// <summary>Takes the bonuses of a filter window's reply; without any, the filter of that kind goes.</summary>
    protected void ApplyEventFilter(WindowMessage reply, Func<List<QuestBonusRewardBase>, EventItemFilter> create)
    {
        var filter = create(reply.Read<List<QuestBonusRewardBase>>("event", []));
        if (filter.QuestBonusBases.Count > 0)
        {
            AddFilter(filter);
        }
        else
        {
            RemoveFilter(filter.FilterKind);
        }
    }

    private Dictionary<FilterKind, ISelectorFilter> FiltersWith(ISelectorFilter filter)
    {
        Filters[filter.FilterKind] = filter;
        return Filters;
    }

    private void Open(IconType type, Dictionary<FilterKind, ISelectorFilter> filters, List<QuestBonusRewardBase>? bonuses)
    {
        (Filters, QuestBonusRewardBases) = (filters, bonuses ?? []);
        ReadCards(type);
        if (bonuses is not null)
        {
            RemoveNotContainItemIdRewardFilter(EventItemFilter.ItemIdsOf(bonuses));
        }

        foreach (var (kind, remembered) in FilterSaveData.LoadFilter(type))
        {
            Filters.TryAdd(kind, remembered);
        }

        (Sort, IsAscend) = (LoadSort(), SortSaveData.LoadAscend(type));
        SetDatas();
    }

    private void ReadCards(IconType type) => (IconType, Datas) = type switch
    {
        IconType.Hero => (type, [.. UserHeroCard.GetAllDatas().Keys]),
        IconType.Sidekick => (type, [.. UserSidekickCard.GetAllDatas().Keys]),
        _ => (IconType, Datas),
    };
}
