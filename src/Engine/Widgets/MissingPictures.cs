/*
 * Remembers the addresses already reported, so that only the first failure for each one reaches
 * the log.
 */
namespace Quillfen.Engine;

/// <summary>Logs each missing picture once.</summary>
internal static class MissingPictures
{
    private static readonly HashSet<string> Told = [];

    public static void Tell(AssetMissingException failure)
    {
        if (Told.Add(failure.Address))
        {
            Log.Error("{0}", failure.Message);
        }
    }
}
