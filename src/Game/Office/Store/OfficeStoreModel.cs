namespace Quillfen.Game.Office.OfficeStore;

/// <summary>The store's tabs.</summary>
public enum OfficeStoreSelectType
{
    Extension = 0,
    Reward = 1,
}

/// <summary>The chosen tab and what it lists.</summary>
public sealed class OfficeStoreModel(OfficeStoreSelectType nowSelectType, IOfficeStore nowSelectStore)
{
    private readonly ReactiveProperty<OfficeStoreSelectType> _tab = new(nowSelectType);

    public ReadOnlyReactiveProperty<OfficeStoreSelectType> NowSelectType => _tab;

    public IOfficeStore NowSelectStore => nowSelectStore;

    public void ChangeNowSelectType(OfficeStoreSelectType type) => _tab.Value = type;

    /// <summary>As they stand now: what can be bought, then what is locked, then what is sold out.</summary>
    public List<OfficeProduct> GetDisplayableProduct() =>
    [
        .. nowSelectStore.GetOfficeProducts().Where(product => TabOf(product) == _tab.Value)
            .OrderBy(product => (!product.CanExchange, !product.IsClearCondition, product.SortWeight)),
    ];

    private static OfficeStoreSelectType TabOf(OfficeProduct product) =>
        product.OfficeProductType == OfficeProductType.Extension ? OfficeStoreSelectType.Extension : OfficeStoreSelectType.Reward;
}
