namespace Quillfen.Game.Framework;

internal static class MissingAssets
{
    /// <summary>Goes on without a picture that cannot be loaded, so that its window still opens. The loader has logged it.</summary>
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
