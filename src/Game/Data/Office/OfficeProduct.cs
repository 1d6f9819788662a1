namespace Quillfen.Game.Office;

/// <summary>A snapshot of an office store product for display; a later purchase does not change it.</summary>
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
