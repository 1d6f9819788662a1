namespace Quillfen.Game.Battle;

internal static class OptionalAssets
{
    /// <summary>Loads something that the battle can go on without. What cannot be loaded is logged and gives null.</summary>
    public static async Task<T?> LoadOrSkip<T>(this Component requester, string address)
        where T : class
    {
        try
        {
            return await ResourceLoader.Load<T>(address, requester);
        }
        catch (AssetMissingException failure)
        {
            Log.Error(failure, "{0}_is_missing", address);
            return null;
        }
    }
}
