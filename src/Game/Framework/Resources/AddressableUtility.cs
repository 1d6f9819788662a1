namespace Quillfen.Game.Utility;

public static class AddressableUtility
{
    /// <summary>Null when no asset has the reference's address.</summary>
    public static string? GetAddress(AssetReference reference) => Exists(reference.Address) ? reference.Address : null;

    public static bool Exists(string address) => Assets.Current.Exists(address);
}
