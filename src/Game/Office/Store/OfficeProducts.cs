namespace Quillfen.Game.Office;

/// <summary>What the office's store shows of a product: a copy that a later purchase does not change.</summary>
public class OfficeProduct
{
    public string Title = "";
    public string BannerDescription = "";
    public string Description = "";
    public int ProductId;
    public int SortWeight;
    public List<Currency> Currency = [];
    public OfficeProductType OfficeProductType;
}

/// <summary>An upgrade of the office, bought once.</summary>
public class OfficeExtension : OfficeProduct;

/// <summary>Things for the office, bought in a chosen number.</summary>
public class OfficeReward : OfficeProduct
{
    public List<Reward> Rewards = [];
}
