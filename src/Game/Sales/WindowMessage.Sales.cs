/*
 * Builds the messages that open the sales windows; the callers publish them. Each method pairs a
 * window address with arguments under string keys, which the window reads back by the same names.
 * SalesStatusWindow reads firstRegionIds, ConfirmSalesCloseWindow reads allocationId and
 * SalesSlotBuyWindow reads salesSlotBuyId, so a key renamed here but not there still compiles and
 * fails only at run time. The status, job selection and character selection windows go through
 * Open, the others through Front.
 */
using Quillfen.Game.Sales;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <summary>
    /// SalesStatusWindow reads the list only once the sales tutorial is finished, and takes an
    /// empty list in place of null.
    /// </summary>
    public static WindowMessage CreateSalesStatusWindow(string sceneName, IReadOnlyList<int>? firstRegionIds) =>
        Open(sceneName, WindowAddressConstant.SalesStatusWindow, new()
        {
            ["firstRegionIds"] = JsonText(firstRegionIds),
        });

    /// <summary>
    /// Published by the tap on an empty slot's banner: allocationId is that slot, and the regions
    /// are those that SalesStatusPresenter holds at that moment.
    /// </summary>
    public static WindowMessage CreateSalesSelectWindow(
        string sceneName, int allocationId, IReadOnlyList<int>? firstRegionIds) =>
        Open(sceneName, WindowAddressConstant.SalesSelectWindow, new()
        {
            ["allocationId"] = allocationId,
            ["firstRegionIds"] = JsonText(firstRegionIds),
        });

    /// <summary>
    /// Both IDs are plain integers, so swapping them would compile: the slot comes first, the job
    /// second.
    /// </summary>
    public static WindowMessage CreateSalesCharacterSelectWindow(string sceneName, int allocationId, int salesId) =>
        Open(sceneName, WindowAddressConstant.SalesCharacterSelectWindow, new()
        {
            ["allocationId"] = allocationId,
            ["salesId"] = salesId,
        });

    /// <summary>
    /// The arrays are filled here, so a lazy sequence is enumerated when the message is built, and
    /// later changes to the source do not reach the window.
    /// </summary>
    public static WindowMessage CreateSalesConfirmWindow(
        string sceneName,
        int allocationId,
        int salesId,
        IEnumerable<int> characterIds,
        IEnumerable<int> sidekickIds) =>
        Front(sceneName, WindowAddressConstant.SalesConfirmWindow, new()
        {
            ["allocationId"] = allocationId,
            ["salesId"] = salesId,
            ["characters"] = new JArray(characterIds),
            ["sidekicks"] = new JArray(sidekickIds),
        });

    /// <summary>
    /// Null is accepted, but ReceivedSalesBannerView calls this only with a result that is not
    /// null.
    /// </summary>
    public static WindowMessage CreateSalesResultWindow(string sceneName, SalesResult? result) =>
        Front(sceneName, WindowAddressConstant.SalesResultWindow, new() { ["result"] = JsonText(result) });

    public static WindowMessage CreateSalesItemWindow(string sceneName, int allocationId) =>
        Front(sceneName, WindowAddressConstant.SalesItemWindow, new() { ["allocationId"] = allocationId });

    public static WindowMessage CreateConfirmSalesCloseWindow(string sceneName, int allocationId) =>
        Front(sceneName, WindowAddressConstant.SalesCloseWindow, new() { ["allocationId"] = allocationId });

    public static WindowMessage CreateSalesReportWindow(string sceneName, string? report) =>
        Front(sceneName, WindowAddressConstant.SalesReportWindow, new() { ["report"] = report });

    /// <summary>
    /// The hero key is "heroes" here but "characters" in CreateSalesConfirmWindow; the two messages
    /// are not interchangeable.
    /// </summary>
    public static WindowMessage CreateSalesMemberConfirmWindow(
        string sceneName, IReadOnlyList<int>? heroIds, IReadOnlyList<int>? sidekickIds) =>
        Front(sceneName, WindowAddressConstant.SalesMemberConfirmWindow, new()
        {
            ["heroes"] = JsonText(heroIds),
            ["sidekicks"] = JsonText(sidekickIds),
        });

    public static WindowMessage CreateSalesRelationGetPairWindow(string sceneName, SalesRelationGetPair? pair) =>
        Front(sceneName, WindowAddressConstant.SalesRelationGetPairWindow, new() { ["pair"] = JsonText(pair) });

    /// <summary>
    /// Carries no arguments. SalesStatusPresenter enables the button for it only while
    /// EndSalesModel finds at least one ended job.
    /// </summary>
    public static WindowMessage CreateSalesAllReceiveConfirmWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.SalesAllReceiveConfirmWindow, []);

    public static WindowMessage CreateSalesAllResultWindow(string sceneName, IReadOnlyList<SalesResult>? rewards) =>
        Front(sceneName, WindowAddressConstant.SalesAllResultWindow, new() { ["rewards"] = JsonText(rewards) });

    public static WindowMessage CreateSalesAllRetryWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.SalesAllRetryWindow, []);

    /// <summary>
    /// The ID travels as text although SalesSlotBuyWindow reads it as an int, so it must remain
    /// convertible to one.
    /// </summary>
    public static WindowMessage CreateSalesSlotBuyWindow(string sceneName, int salesSlotBuyId) =>
        Front(sceneName, WindowAddressConstant.SalesSlotBuyWindow, new()
        {
            ["salesSlotBuyId"] = Text(salesSlotBuyId),
        });

    public static WindowMessage CreateSalesOutOfTermWindow(string sceneName) =>
        Front(sceneName, WindowAddressConstant.SalesOutOfTermWindow);
}
