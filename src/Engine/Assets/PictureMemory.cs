namespace Quillfen.Engine;

/// <summary>
/// The garbage collector sees only the small handle of a decoded picture and would leave gigabytes of them lying that nobody
/// shows any more. So it is called now and then while pictures are read.
/// </summary>
internal static class PictureMemory
{
    /// <summary>Bytes of new pictures from one call to the next.</summary>
    private const long Most = 128 << 20;

    private static long _read;

    public static void Add(long bytes)
    {
        if (Interlocked.Add(ref _read, bytes) > Most)
        {
            Interlocked.Exchange(ref _read, 0);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
    }
}
