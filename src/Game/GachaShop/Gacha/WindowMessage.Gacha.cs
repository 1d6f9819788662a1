/*
 * Builds the messages that open the gacha windows and the popups for a price that cannot be paid.
 * Each factory pairs a window address with arguments under string keys, and the receiving window
 * reads them back by the same names, so a key changed here must change there too. Records travel
 * as JSON text and ids as plain numbers. The factories only return the message; publishing it is
 * left to the caller.
 */
using Quillfen.Game.Gacha;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <summary>
    /// Carries the whole offer, unlike the continue messages, which carry only its id. A null offer
    /// or price is passed on to JsonText, not rejected here.
    /// </summary>
    public static WindowMessage CreateEtherGachaConfirmMessage(
        string sceneName, GachaData? data, GachaPrice? price) =>
        Front(sceneName, WindowAddressConstant.GachaEtherConfirmWindow, new()
        {
            ["gachaData"] = JsonText(data),
            ["price"] = JsonText(price),
        });

    /// <summary>
    /// Uses the same keys as the ether confirmation; only the address differs.
    /// </summary>
    public static WindowMessage CreateTicketGachaConfirmMessage(
        string sceneName, GachaData? data, GachaPrice? price) =>
        Front(sceneName, WindowAddressConstant.GachaTicketConfirmWindow, new()
        {
            ["gachaData"] = JsonText(data),
            ["price"] = JsonText(price),
        });

    public static WindowMessage CreateFriendGachaConfirmMessage(
        string sceneName, GachaData? data, GachaPrice? price) =>
        Front(sceneName, WindowAddressConstant.GachaFriendPointConfirmWindow, new()
        {
            ["gachaData"] = JsonText(data),
            ["price"] = JsonText(price),
        });

    /// <summary>
    /// A window opened by this message can read the id and the price, but no "gachaData".
    /// </summary>
    public static WindowMessage CreateGachaContinueConfirmMessage(string sceneName, int gachaId, GachaPrice? price) =>
        Front(sceneName, WindowAddressConstant.GachaContinueConfirmWindow, new()
        {
            ["gachaId"] = gachaId,
            ["price"] = JsonText(price),
        });

    public static WindowMessage CreateTicketGachaContinueConfirmMessage(
        string sceneName, int gachaId, GachaPrice? price) =>
        Front(sceneName, WindowAddressConstant.GachaTicketContinueConfirmWindow, new()
        {
            ["gachaId"] = gachaId,
            ["price"] = JsonText(price),
        });

    public static WindowMessage CreateFriendGachaContinueConfirmMessage(
        string sceneName, int gachaId, GachaPrice? price) =>
        Front(sceneName, WindowAddressConstant.GachaFriendPointContinueConfirmWindow, new()
        {
            ["gachaId"] = gachaId,
            ["price"] = JsonText(price),
        });

    /// <summary>
    /// Passes the price by its id, where the confirmations pass the record.
    /// </summary>
    public static WindowMessage CreateGachaTimelineWindow(string sceneName, int gachaId, int priceId) =>
        Open(sceneName, WindowAddressConstant.GachaTimelineWindow, new()
        {
            ["gachaId"] = gachaId,
            ["priceId"] = priceId,
        });

    /// <summary>
    /// GachaResultListWindow reads "result" back as a GachaResult in InitializationAsync.
    /// </summary>
    public static WindowMessage CreateGachaResultListWindow(string sceneName, GachaResult? result) =>
        Open(sceneName, WindowAddressConstant.GachaResultListWindow, new() { ["result"] = JsonText(result) });

    /// <summary>
    /// Takes the same payload under the same key as the result list, so one result can feed both
    /// windows.
    /// </summary>
    public static WindowMessage CreateGachaGreetingWindow(string sceneName, GachaResult? result) =>
        Open(sceneName, WindowAddressConstant.GachaGreetingWindow, new() { ["result"] = JsonText(result) });

    /// <summary>
    /// The id is read here, so the offer must not be null.
    /// </summary>
    public static WindowMessage CreateGachaCharacterExchangeWindow(string sceneName, GachaData gachaData) =>
        Front(sceneName, WindowAddressConstant.GachaCharacterExchangeWindow, new() { ["gachaId"] = gachaData.GachaId });

    /// <summary>
    /// The character's own members become the top-level arguments, not text under one key. The cast
    /// fails unless it serialises to a JSON object.
    /// </summary>
    public static WindowMessage CreateGachaCharacterExchangeConfirmWindow(
        string sceneName, GachaLimitCharacter character) =>
        Front(sceneName, WindowAddressConstant.GachaCharacterExchangeConfirmWindow, (JObject)DataJson.ToToken(character));

    /// <summary>The offer of what a price lacks; null when it names none. Paid ether alone counts as one item.</summary>
    public static WindowMessage? CreateGachaLackPopup(string sceneName, GachaPrice price) =>
        !price.HasLackWindow ? null
        : price.PriceType == GachaPriceType.AllStoneGacha ? CreateEtherPurchaseInducePopup(sceneName, price.OnCurrencyLackWindowAddress)
        : CreateItemPurchaseInducePopup(sceneName, price.OnCurrencyLackWindowAddress, price.CurrencyId);

    /// <summary>
    /// EtherPurchaseInducePopup counts the held ether itself, so it needs no arguments.
    /// </summary>
    public static WindowMessage CreateEtherPurchaseInducePopup(string sceneName, string windowAddress) =>
        Front(sceneName, windowAddress);

    /// <summary>
    /// ItemPurchaseInducePopup reads "itemId" as an int and throws for an id without a master row.
    /// </summary>
    public static WindowMessage CreateItemPurchaseInducePopup(string sceneName, string windowAddress, int itemId) =>
        Front(sceneName, windowAddress, new() { ["itemId"] = itemId });
}
