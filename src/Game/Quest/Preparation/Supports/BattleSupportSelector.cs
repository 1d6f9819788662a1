using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Support;

/// <summary>The element whose support slot the list shows; None is the slot for any hero.</summary>
public sealed class ElementSelectModel
{
    public ReactiveProperty<Element> SupportElement { get; } = new(Element.None);
}

/// <summary>The controls of the support list. Filters, order and direction are remembered for all support lists of this run.</summary>
public class BattleSupportSelector : Component
{
    private List<SupportUserData> _datas = [];
    private List<QuestBonusBase> _bonuses = [];
    private string _bannerAddress = "";

    public static TemporarySupportFilterSaveData FilterSaveData => RememberedChoices.Instance.SupportFilters;

    public static TemporarySupportSortSaveData SortSaveData => RememberedChoices.Instance.SupportSort;

    [Fill] public BattleSupportScrollerController ScrollerController { get; set; } = null!;

    /// <summary>Each of its toggles has an element as its <see cref="ToggleValue"/>.</summary>
    [Fill] public ToggleGroup ElementSelector { get; set; } = null!;
    [Fill(Optional = true)] public Button? FilterButton { get; set; }
    [Fill(Optional = true)] public Button? SortButton { get; set; }
    [Fill(Optional = true)] public Text? SortName { get; set; }
    [Fill(Optional = true)] public Button? AscendButton { get; set; }
    [Fill(Optional = true)] public SortOrderButtonView? AscendButtonView { get; set; }

    /// <summary>Shown in place of the rows when there are none.</summary>
    [Fill(Optional = true)] public SceneObject? NoCards { get; set; }

    /// <summary>
    /// The preferences that hide NPCs, as <see cref="NPCFilterKeyList.Parse"/> reads them. Without any, no NPC is listed.
    /// </summary>
    public string? NPCFilterKeys { get; set; }

    public ElementSelectModel ElementSelectModel { get; } = new();
    public Dictionary<FilterKind, ISelectorFilter> Filters { get; private set; } = [];
    public ISupportSelectorSort? Sort { get; private set; }
    public bool IsAscend { get; private set; } = true;

    /// <param name="bannerAddress">The template of the rows; empty for the list's own.</param>
    public Task Initialization(List<SupportUserData> data, List<QuestBonusBase> questBonusBases, string bannerAddress)
    {
        (_datas, _bonuses, _bannerAddress) = (data, questBonusBases, bannerAddress);
        (Filters, Sort, IsAscend) = (FilterSaveData.LoadFilter(), SortSaveData.LoadSort(), SortSaveData.SortAsc);
        if (NPCFilterKeys is not null)
        {
            Filters[FilterKind.NPCCardFilter] = new NPCCardFilter(NPCFilterKeyList.Parse(NPCFilterKeys).Keys);
        }

        return SetDatas();
    }

    public void Redraw() => SetDatas().Forget();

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

    /// <summary>Drops the bonuses of other items from the remembered filters: the player could no longer switch them off.</summary>
    public void RemoveNotContainItemIdRewardFilter(List<int> itemIds)
    {
        foreach (var filter in FilterSaveData.LoadFilter().Values.OfType<EventItemFilter>())
        {
            filter.ExceptBonus(itemIds);
            AddFilter(filter);
        }
    }

    public void ChangeSort(ISupportSelectorSort? sort)
    {
        Sort = sort;
        SortSaveData.SaveSort(sort);
    }

    public void ChangeSortOrder()
    {
        SortSaveData.SortAsc = IsAscend = !IsAscend;
        Redraw();
    }

    public virtual void OpenFilterWindow(List<QuestBonusBase> bonuses) =>
        WindowMessage.CreateSupportFilterWindow(SceneName, bonuses).Publish();

    public void OpenSortWindow() => WindowMessage.CreateOpenFrontWindow(SceneName, nameof(SupportSortWindow)).Publish();

    protected override void OnStarted()
    {
        FilterButton?.OnTap(this, () => OpenFilterWindow(_bonuses));
        SortButton?.OnTap(this, OpenSortWindow);
        AscendButton?.OnTap(this, ChangeSortOrder);
        ElementSelectModel.SupportElement.Skip(1).Subscribe(_ => Redraw()).AddTo(this);
        foreach (var toggle in ElementSelector.Toggles)
        {
            var element = (Element)(toggle.Object.Get<ToggleValue>()?.Value ?? 0);
            toggle.OnValueChangedAsObservable().Where(isOn => isOn).Subscribe(_ => ElementSelectModel.SupportElement.Value = element)
                .AddTo(this);
        }
    }

    private async Task SetDatas()
    {
        var element = ElementSelectModel.SupportElement.Value;
        var shown = SupportListRules.Arrange(_datas, element, Filters, Sort, IsAscend);
        SortName?.Value = GameText.Get(Sort is IHeroSort sort ? "UI_SORT_" + sort.HeroSortType.ToString().ToUpperInvariant() : "UI_SORT");
        AscendButtonView?.ChangeOrderView(IsAscend);
        FilterButton?.Kind = SupportListRules.IsNarrowed(_datas, element, Filters) ? "primary" : "plain";
        NoCards?.ActiveSelf = shown.Count == 0;
        await ScrollerController.SetData(shown, element, _bonuses, Sort, _bannerAddress);
    }
}
