namespace Quillfen.Purchase;

internal static class StorePackage
{
    /// <summary>The game's id in the platform's store.</summary>
    public const string PackageId = "com.quillfen.starvale";
}
