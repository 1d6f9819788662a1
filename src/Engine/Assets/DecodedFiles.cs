using System.Collections.Concurrent;

namespace Quillfen.Engine;

/// <summary>Decodes a file once for all threads that ask for it, and remembers the result for as long as somebody holds it.</summary>
internal sealed class DecodedFiles<T>
    where T : class
{
    private readonly ConcurrentDictionary<(AssetBundle, string), Lazy<WeakReference<T>>> _known = new();

    public T Get(AssetBundle bundle, string file, Func<byte[], T> decode)
    {
        while (true)
        {
            T? fresh = null;
            var shared = _known.GetOrAdd((bundle, file), _ => new Lazy<WeakReference<T>>(
                () => new WeakReference<T>(fresh = decode(bundle.Read(file)))));
            if (shared.Value.TryGetTarget(out var decoded))
            {
                GC.KeepAlive(fresh);
                return decoded;
            }

            _known.TryRemove(KeyValuePair.Create((bundle, file), shared));
        }
    }
}
