/*
 * Ties each purchasable product to its identifier in the platform's store.
 * `PurchaseMaster.GetProductEnum` goes through the members and compares each alias with the pack's
 * `ProductName`, so a pack whose alias is missing here ends in an `ArgumentException`. The prefix
 * has to stay a constant, because attribute arguments are fixed at compile time.
 */
using static Quillfen.Purchase.StorePackage;

namespace Quillfen.Purchase;

/// <summary>Everything that can be bought with money, each with its identifier in the platform's store.</summary>
public enum PurchaseProduct
{
    [AliasName(PackageId + ".price001")] Price001 = 1,
    [AliasName(PackageId + ".price002")] Price002 = 2,
    [AliasName(PackageId + ".price003")] Price003 = 3,
    [AliasName(PackageId + ".price004")] Price004 = 4,
    [AliasName(PackageId + ".price005")] Price005 = 5,
    [AliasName(PackageId + ".price006")] Price006 = 6,
    /// <summary>
    /// From here on the value is the pack's number plus 6: pack038 is 44 and pack055 is 61. The
    /// values 7 to 43 have no member.
    /// </summary>
    [AliasName(PackageId + ".pack038")] Pack038 = 44,
    [AliasName(PackageId + ".pack039")] Pack039 = 45,
    [AliasName(PackageId + ".pack040")] Pack040 = 46,
    [AliasName(PackageId + ".pack041")] Pack041 = 47,
    [AliasName(PackageId + ".pack042")] Pack042 = 48,
    [AliasName(PackageId + ".pack043")] Pack043 = 49,
    [AliasName(PackageId + ".pack044")] Pack044 = 50,
    [AliasName(PackageId + ".pack045")] Pack045 = 51,
    [AliasName(PackageId + ".pack046")] Pack046 = 52,
    [AliasName(PackageId + ".pack047")] Pack047 = 53,
    [AliasName(PackageId + ".pack048")] Pack048 = 54,
    [AliasName(PackageId + ".pack049")] Pack049 = 55,
    [AliasName(PackageId + ".pack050")] Pack050 = 56,
    [AliasName(PackageId + ".pack051")] Pack051 = 57,
    [AliasName(PackageId + ".pack052")] Pack052 = 58,
    [AliasName(PackageId + ".pack053")] Pack053 = 59,
    [AliasName(PackageId + ".pack054")] Pack054 = 60,
    [AliasName(PackageId + ".pack055")] Pack055 = 61,
}
