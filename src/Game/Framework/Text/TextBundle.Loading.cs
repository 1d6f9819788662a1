/*
 * Fills language bundles and registers them by language for lookup. Initialize drives the path:
 * CreateBundle calls Load, which parses either the downloaded file or the shipped resource and
 * stores the result in Bundles. A damaged download is discarded along with both catalogs, and the
 * shipped texts take its place. IsInitialized turns true only after the whole sequence succeeds.
 */
namespace Quillfen.Catalog;

// Where the texts come from: the file last downloaded, otherwise the copy that ships with the program.
public partial class TextBundle
{
    private const string BuiltInOwner = "Main_Title";

    public static bool IsInitialized { get; private set; }

    /// <summary>Loads the texts; with <paramref name="loadFromBuildIn"/> only those that ship with the program.</summary>
    public static async Task Initialize(bool loadFromBuildIn)
    {
        IsInitialized = false;
        await CreateBundle(JAPANESE, loadFromBuildIn);
        if (!loadFromBuildIn)
        {
            ResourceLoader.Unload(BuiltInOwner);
            // The downloaded catalog becomes the local one only after the load has succeeded; an
            // exception above leaves it unpromoted and IsInitialized false.
            UpdateLocalCatalog();
        }

        IsInitialized = true;
    }

    public static async Task<TextBundle> CreateBundle(string language, bool loadFromBuildIn)
    {
        Log.Info("TextBundle create start. lang = {0}, loadFromBuildIn = {1}", language, loadFromBuildIn);
        try
        {
            var bundle = await Load(language, loadFromBuildIn);
            Log.Info("TextBundle create end. lang = {0}, loadFromBuildIn = {1}", language, loadFromBuildIn);
            return bundle;
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Failed to Load message catalog. lang = {0}", language);
        }

        // The fallback registers its bundle under Japanese, not under the requested language,
        // whose entry in Bundles stays as it was.
        try
        {
            return await Load(JAPANESE, loadFromBuildIn);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Japanese message catalog load failed.");
            throw;
        }
    }

    private static async Task<TextBundle> Load(string language, bool loadFromBuildIn)
    {
        var bundle = new TextBundle();
        await bundle.LoadProperties(language, loadFromBuildIn);
        // Registration comes after loading, so a failed load leaves any earlier bundle for this
        // language in place.
        return Bundles[language] = bundle;
    }

    private async Task LoadProperties(string language, bool loadFromBuildIn)
    {
        var downloaded = loadFromBuildIn ? null : await Workers.Run(() => ReadDownloaded(language));
        _messages = downloaded ?? Parse(await ResourceLoader.Load<string>(language, BuiltInOwner));
    }

    private static Dictionary<string, string>? ReadDownloaded(string language)
    {
        var file = PATH_PREFIX + language + PROPERTY_SUFFIX;
        try
        {
            return FileOperator.Load(file) is { } text ? Parse(text) : null;
        }
        catch (Exception failure) when (failure is JsonException or IOException)
        {
            Log.Error(failure, "The downloaded texts are damaged and will be fetched again. file = {0}", file);
            FileOperator.Remove(file);
            // With both catalogs gone, LoadLocalCatalog returns no entries and CheckUpdate lists
            // every language file the server offers.
            FileOperator.Remove(LocalCatalog);
            FileOperator.Remove(RemoteCatalog);
            return null;
        }
    }

    private static Dictionary<string, string> Parse(string json) => DataJson.Read<Dictionary<string, string>>(json);
}
