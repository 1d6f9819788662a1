namespace Quillfen.Game.Gacha;

/// <summary>A draw button: how many it draws, and what that costs.</summary>
public sealed class GachaButtonPresenter : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public StackLayout Layout { get; set; } = null!;
    [Fill] public Text DrawLabelText { get; set; } = null!;
    [Fill] public Image ButtonItemIcon { get; set; } = null!;
    [Fill] public Text ConsumeItemValueText { get; set; } = null!;

    /// <summary>The text key of the label, which takes the number of draws.</summary>
    public string LabelKey { get; set; } = "UI_TIMES_SEARCH";

    /// <summary>The price that is shown.</summary>
    public GachaPrice? Price { get; private set; }

    public void Initialization(GachaPrice price)
    {
        Price = price;
        DrawLabelText.Value = GameText.Get(LabelKey, price.DrawCount);
        ConsumeItemValueText.SetNumber(price.Price);
        ButtonItemIcon.Object.ActiveSelf = price.Currency is not null;
        if (price.Currency is { } currency)
        {
            UniUtility.SetFigure(ButtonItemIcon, currency.GetIconFilename(), this).Forget();
        }
    }

    /// <summary>A price that can't be paid leaves the button on if it has a window to offer what is missing.</summary>
    public void DrawEnabled(bool isPaid = false) =>
        Button.Interactable = Price is { } price && (isPaid || price.CanPay() || price.HasLackWindow);
}
