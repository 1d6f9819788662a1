namespace Quillfen.Game.Office.OfficeStore;

/// <summary>A product that can be bought was tapped.</summary>
public sealed record OfficeProductSelectMessage(OfficeProduct SelectProduct);

/// <summary>A product's row. One that is sold out or locked says so and takes no taps.</summary>
public class OfficeProductCellView : CellView
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public List<OfficePriceBar> OfficePriceBars { get; set; } = [];

    /// <summary>Sold out.</summary>
    [Fill] public SceneObject BlackOut { get; set; } = null!;

    /// <summary>Locked; holds the <see cref="ConditionText"/>.</summary>
    [Fill] public SceneObject NotConditionClear { get; set; } = null!;
    [Fill] public Text ConditionText { get; set; } = null!;

    /// <summary>What an extension adds to the room.</summary>
    [Fill(Optional = true)] public Image? Extension { get; set; }

    public OfficeProduct? NowProduct { get; private set; }

    public virtual void SetData(OfficeProduct product)
    {
        NowProduct = product;
        Title.Value = product.Title;
        Description.Value = product.BannerDescription;
        BlackOut.ActiveSelf = !product.CanExchange;
        NotConditionClear.ActiveSelf = product is { CanExchange: true, IsClearCondition: false };
        ConditionText.Value = product.ConditionText;
        OfficePriceBar.DrawPrices(OfficePriceBars, product.Currency).Forget();
        if (Extension is not null && product is OfficeExtension extension)
        {
            ResourceLoader.AsyncSpriteLoad(Extension, extension.GetPictureAddress(), this);
        }
    }

    protected override void OnCreated() => Button.OnTap(this, Select);

    private void Select()
    {
        if (NowProduct is { CanExchange: true, IsClearCondition: true })
        {
            Messenger.Publish(new OfficeProductSelectMessage(NowProduct));
        }
    }
}
