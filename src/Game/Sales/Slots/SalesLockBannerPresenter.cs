namespace Quillfen.Game.Sales.Slot;

/// <summary>A slot that is still locked. A tap opens its purchase, whether or not the condition holds.</summary>
public sealed class SalesLockBannerPresenter : Component
{
    /// <summary>Shown when the condition holds.</summary>
    [Fill] public SceneObject OpenObject { get; set; } = null!;
    [Fill] public SceneObject CloseObject { get; set; } = null!;
    [Fill] public Text ConditionText { get; set; } = null!;
    [Fill] public Button BannerButton { get; set; } = null!;

    public void Initialization(int salesSlotBuyId, BuyConditionBase condition)
    {
        var isClear = condition.IsClear();
        (OpenObject.ActiveSelf, CloseObject.ActiveSelf) = (isClear, !isClear);
        ConditionText.Value = condition.GetConditionText();
        BannerButton.OnTap(this, () => condition.GetOpenWindowMessage(SceneName, salesSlotBuyId).Publish());
    }
}
