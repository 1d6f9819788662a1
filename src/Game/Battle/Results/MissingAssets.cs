namespace Quillfen.Game.Battle;

internal static class MissingAssets
{
    /// <summary>
    /// Goes on without a picture that cannot be loaded; the loader has logged it. A result window is the only way out of its
    /// battle, so it must not fail to open.
    /// </summary>
    public static async Task IgnoreMissing(this Task load)
    {
        try
        {
            await load;
        }
        catch (AssetMissingException)
        {
        }
    }
}
