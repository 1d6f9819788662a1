namespace Quillfen.Game.Framework;

/// <summary>Asks the window stack of one scene to open or close windows.</summary>
public partial class WindowMessage(string sceneName, string? address, OpenWindowType openType, JObject? json)
{
    public WindowMessage(string sceneName, OpenWindowType openType) : this(sceneName, null, openType, null)
    {
    }

    public string SceneName { get; } = sceneName;

    /// <summary>The window to open; none when windows close.</summary>
    public string? Address { get; } = address;

    public OpenWindowType OpenType { get; } = openType;

    /// <summary>The arguments of a new window, or the results for the window that becomes the top again.</summary>
    public JObject? Json { get; } = json;
}
