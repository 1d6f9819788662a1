using System.Globalization;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.Framework;

/// <summary>
/// Asks a scene's window stack to open or close windows. Every window has its own factory method, which sets the address,
/// whether it is a covering or a front window, and the argument keys that the window reads.
/// </summary>
public partial class WindowMessage(string sceneName, string? address, OpenWindowType openType, JObject? json)
{
    public const string DestroyNumKey = "destroyNum";

    private LoadingOverlay? _overlay;

    public WindowMessage(string sceneName, OpenWindowType openType)
        : this(sceneName, null, openType, null) { }

    public string SceneName { get; } = sceneName;

    /// <summary>The window to open; null in a close message.</summary>
    public string? Address { get; } = address;

    public OpenWindowType OpenType { get; } = openType;

    /// <summary>The arguments of a new window, or the results for the window that becomes the top again.</summary>
    public JObject? Json { get; } = json;

    /// <summary>Lies in the window that closes; null when whatever is on top closes.</summary>
    internal Component? Closing { get; private set; }

    private JsonArguments Arguments => new(Json, Address ?? $"a window closed in {SceneName}");

    /// <summary>Sends this to the window stack of its scene.</summary>
    public void Publish() => Messenger.Publish(this);

    /// <summary>
    /// Closes the window around a component and not what has opened above that by itself, such as the notice of a late purchase.
    /// </summary>
    public void PublishFrom(Component closing)
    {
        Closing = closing;
        Publish();
    }

    /// <summary>Opens the window behind the loading overlay, which goes when the window is ready, has failed or is missing.</summary>
    public void PublishWithOverlay(bool withTips = false)
    {
        _overlay = LoadingOverlay.Raise(withTips);
        Publish();

        // Still here when the scene has no window stack.
        TakeOverlay()?.Dispose();
    }

    public bool Has(string key) => Arguments.Has(key);

    /// <inheritdoc cref="JsonArguments.Read{T}(string)"/>
    public T Read<T>(string key) => Arguments.Read<T>(key);

    /// <inheritdoc cref="JsonArguments.Read{T}(string, T)"/>
    public T Read<T>(string key, T otherwise) => Arguments.Read(key, otherwise);

    /// <summary>The stack takes the overlay over, and with it the duty to lower it.</summary>
    internal LoadingOverlay? TakeOverlay()
    {
        var overlay = _overlay;
        _overlay = null;
        return overlay;
    }

    public static WindowMessage CreateOpenWindow(string sceneName, string? address) => Open(sceneName, address);

    public static WindowMessage CreateOpenFrontWindow(string sceneName, string? address) => Front(sceneName, address);

    public static WindowMessage CreateDestroyWindowMessage(string sceneName, int destroyNum = 1) =>
        CreateDestroyWindowMessage(sceneName, [], destroyNum);

    /// <summary>Closes windows and passes the results to the one below; the count is written into the given object.</summary>
    public static WindowMessage CreateDestroyWindowMessage(string sceneName, JObject argument, int destroyNum = 1)
    {
        argument[DestroyNumKey] = destroyNum;
        return Close(sceneName, argument);
    }

    public static WindowMessage CreateDestroyAllWindowMessage(string sceneName, JObject? argument = null) =>
        new(sceneName, null, OpenWindowType.CloseAllWindow, argument);

    /// <summary>The arguments common to all team card pickers; some pickers have no options.</summary>
    protected static JObject CreatePickerArguments(
        int position, UserTeam? team, IEnumerable<QuestBonusRewardBase>? bonuses, object? option)
    {
        var arguments = new JObject
        {
            ["position"] = position,
            ["team"] = JsonText(team),
            ["event"] = JsonTexts(bonuses),
        };
        if (option is not null)
        {
            arguments["option"] = DataJson.ToToken(option);
        }

        return arguments;
    }

    private static WindowMessage Open(string sceneName, string? address, JObject? json = null) =>
        new(sceneName, address, OpenWindowType.OpenWindow, json);

    private static WindowMessage Front(string sceneName, string? address, JObject? json = null) =>
        new(sceneName, address, OpenWindowType.OpenFrontWindow, json);

    private static WindowMessage Close(string sceneName, JObject results) =>
        new(sceneName, null, OpenWindowType.CloseWindow, results);

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static string JsonText(object? record) => record is null ? "null" : DataJson.Write(record);

    private static JArray JsonTexts<T>(IEnumerable<T?>? records) =>
        new((records ?? []).Where(record => record is not null).Select(record => JsonText(record)));

    private static string Or(string? address, string otherwise) => string.IsNullOrEmpty(address) ? otherwise : address;
}
