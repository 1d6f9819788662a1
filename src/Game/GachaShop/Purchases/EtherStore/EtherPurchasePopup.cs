namespace Quillfen.Game.Shop;

/// <summary>The paid-currency store: the frame around its panels, with what may still be spent this month.</summary>
public sealed class EtherPurchasePopup : WindowBase
{
    private UserPurchaseStatus? _shownStatus;

    [Fill] public EtherStoreWindow Store { get; set; } = null!;
    [Fill] public Text RestPurchaseValue { get; set; } = null!;

    public override void Initialization(WindowMessage message) => OpenWindowAction().Forget();

    public override Task InitializationAsync(WindowMessage message) => Store.Open();

    // Every answer that carries the status replaces the whole record.
    protected override void OnFrame()
    {
        if (_shownStatus != UserPurchaseStatus.Instance)
        {
            DrawRest(_shownStatus = UserPurchaseStatus.Instance);
        }
    }

    private void DrawRest(UserPurchaseStatus status)
    {
        var rest = status.RestPurchaseValue;
        var amount = rest == UserPurchaseStatus.NO_LIMIT ? GameText.Get("UI_BILLING_UNLIMITED") : PurchaseTexts.GetYen(rest);

        // Without a birthday there is no allowance yet, which is not the same as one that is used up.
        RestPurchaseValue.Value = status.IsSetBirthday ? GameText.Get("UI_AVAILABLE_BILLING_THIS_MONTH", amount) : "";
    }
}
