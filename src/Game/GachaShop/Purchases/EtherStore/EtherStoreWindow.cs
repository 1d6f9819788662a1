using Quillfen.Purchase;

namespace Quillfen.Game.Shop;

/// <summary>Chooses the panel of the paid-currency store by what the server and the platform's store have said.</summary>
public sealed class EtherStoreWindow : Component
{
    [Fill] public SceneObject PurchaseProducts { get; set; } = null!;
    [Fill] public AgeVerificationWindow AgeValidation { get; set; } = null!;
    [Fill] public SceneObject CanNotPayment { get; set; } = null!;
    [Fill] public SceneObject StoreInitializeError { get; set; } = null!;

    /// <param name="store">The simulated one when left out.</param>
    public async Task Open(IStore? store = null)
    {
        Show(null);
        Log.Info("start purchase initialize");
        ConnectingWindowMessage.SetActive(true);
        try
        {
            Show(await ReloadStatus()
                ? ChoosePanel(await PurchaseExecutor.Initialize(SceneName, store).EndWith(this))
                : StoreInitializeError);
        }
        finally
        {
            Log.Info("end purchase initialize");
            ConnectingWindowMessage.SetActive(false);
        }
    }

    protected override void OnCreated() => AgeValidation.Confirmed.Handle(this, RegisterBirthday);

    private async Task RegisterBirthday(DateTime birthday)
    {
        // A request that was given up may have arrived all the same, so the status is asked for either way.
        var isAccepted = !await UserAPIConnector.SetBirthday(birthday).EndWith(this).WasGivenUp();
        var isStatusKnown = await ReloadStatus() || isAccepted;
        Show(isStatusKnown ? PanelOfStatus : StoreInitializeError);
    }

    private SceneObject PanelOfStatus => UserPurchaseStatus.Instance.IsSetBirthday ? PurchaseProducts : AgeValidation.Object;

    private async Task<bool> ReloadStatus() => !await UserAPIConnector.GetPurchaseStatus().EndWith(this).WasGivenUp();

    private SceneObject ChoosePanel(PurchaseExecutor executor) => executor switch
    {
        { InitializeFailed: true } => StoreInitializeError,
        { CanMakePayment: false } => CanNotPayment,
        _ => PanelOfStatus,
    };

    private void Show(SceneObject? shown)
    {
        foreach (var panel in new[] { PurchaseProducts, AgeValidation.Object, CanNotPayment, StoreInitializeError })
        {
            panel.ActiveSelf = panel == shown;
        }
    }
}
