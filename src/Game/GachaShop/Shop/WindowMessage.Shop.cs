/*
 * Builds the messages that open the shop's windows, each with a window address and the arguments
 * under string keys. Stores go through Open, while confirmations, popups and errors go through
 * Front. The receiving window reads its arguments by the same keys, so a key has to be changed on
 * both sides. Nothing opens until the caller publishes the message.
 */
namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <summary>
    /// StoreWindow looks the storeId up and throws when no such store exists.
    /// </summary>
    public static WindowMessage CreateStoreWindow(string sceneName, string? storeAddress, int storeId) =>
        Open(sceneName, Or(storeAddress, WindowAddressConstant.StoreWindow), new() { ["storeId"] = storeId });

    public static WindowMessage CreateRecordCubeExchangeWindow(string sceneName, int storeId) =>
        Open(sceneName, WindowAddressConstant.RecordCubeExchangeWindow, new() { ["storeId"] = storeId });

    public static WindowMessage CreateRecordCubePurchaseWindow(string sceneName, int storeId) =>
        Open(sceneName, WindowAddressConstant.RecordCubePurchaseWindow, new() { ["storeId"] = storeId });

    /// <summary>
    /// The product travels as JSON text, and StoreConfirmWindow reads it back as a StoreProduct.
    /// </summary>
    public static WindowMessage CreateStoreConfirmWindow(
        string sceneName, string? windowAddress, StoreProduct? product) =>
        Front(sceneName, Or(windowAddress, WindowAddressConstant.StoreConfirmWindow), new()
        {
            ["product"] = JsonText(product),
        });

    public static WindowMessage CreateItemTradeWindow(string sceneName, int itemId) =>
        Front(sceneName, WindowAddressConstant.ItemTradeWindow, new() { ["itemId"] = itemId });

    /// <summary>
    /// PurchaseItemDetailWindow reads these same five keys, with purchaseId as an int and the
    /// others as strings.
    /// </summary>
    public static WindowMessage CreatePurchaseItemConfirmWindow(
        string sceneName,
        int purchaseId,
        string? itemLabelKey,
        string? priceKey,
        string? descriptionKey,
        string? iconAddress) =>
        Front(sceneName, WindowAddressConstant.PurchaseItemConfirmWindow, new()
        {
            ["purchaseId"] = purchaseId,
            ["itemLabel"] = itemLabelKey,
            ["price"] = priceKey,
            ["description"] = descriptionKey,
            ["iconAddress"] = iconAddress,
        });

    public static WindowMessage CreateEtherPurchasePopup(string sceneName) =>
        Front(sceneName, WindowAddressConstant.EtherPurchasePopup);

    public static WindowMessage CreatePurchaseErrorMessage(string sceneName, string? errorTextKey, string? append) =>
        Front(sceneName, WindowAddressConstant.StorePurchaseErrorWindow, new()
        {
            ["errorTextKey"] = errorTextKey,
            ["append"] = append,
        });
}
