namespace Quillfen.Game.Office.OfficeStore;

public interface IOfficeStore
{
    List<OfficeProduct> GetOfficeProducts();

    /// <summary>The items that the products cost, each once.</summary>
    IEnumerable<int> GetCurrencyItemIds();
}

/// <summary>The products that are on sale now, in the order of their table.</summary>
public sealed class OfficeStoreGetter : IOfficeStore
{
    public List<OfficeProduct> GetOfficeProducts() =>
    [
        .. OfficeProductMaster.GetAllValues().Where(row => row.IsShowProduct())
            .Select(OfficeProductFactory.CreateOfficeProduct).OfType<OfficeProduct>(),
    ];

    public IEnumerable<int> GetCurrencyItemIds() => GetOfficeProducts().SelectMany(product => product.Currency)
        .Where(price => price.Type == ResourceObjectType.Item).Select(price => price.ObjectId).Distinct();
}
