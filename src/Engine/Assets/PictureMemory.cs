namespace Quillfen.Engine;

/// <summary>
/// The garbage collector sees only the small managed handle of a decoded picture, so gigabytes of unused native memory
/// could pile up. This triggers a collection now and then while pictures are decoded, and gives back what the one before has freed.
/// </summary>
internal static class PictureMemory
{
    /// <summary>Bytes of newly decoded pictures between two collections.</summary>
    private const long Most = 128 << 20;

    private static long _read;

    public static void Add(long bytes)
    {
        if (Interlocked.Add(ref _read, bytes) > Most)
        {
            Interlocked.Exchange(ref _read, 0);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            NativeHeap.GiveBackFreed();
        }
    }
}
