using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.InteropServices;
using SDL;

namespace Quillfen.Engine;

/// <summary>Access to the device and the application. Tests can replace each part.</summary>
public static class Device
{
    private static string _copied = "";
    private static bool _isConnected = true;

    static Device() => WatchNetwork();

    /// <summary>The game has come back from the background.</summary>
    public static event Action? Resumed;

    /// <summary>The player or the game has asked to quit.</summary>
    public static event Action? Quitting;

    /// <summary>Where the game keeps its files.</summary>
    public static string DataFolder { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "starvale");

    public static string ApplicationVersion { get; set; } =
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "1.0.0";

    public static string OperatingSystem { get; set; } = RuntimeInformation.OSDescription.Trim();

    public static string Model { get; set; } = RuntimeInformation.ProcessArchitecture.ToString();

    /// <summary>Whether a network is available. Updated by the system's change event, and true where the system doesn't tell.</summary>
    public static Func<bool> IsConnected { get; set; } = () => _isConnected;

    public static Func<string> ReadClipboard { get; set; } = () => _copied;

    public static Action<string> WriteClipboard { get; set; } = text => _copied = text;

    /// <summary>Hands an address to the system's browser, or returns false. <see cref="OpenPage"/> lets only web pages through.</summary>
    public static Func<Uri, bool> Browser { get; set; } = StartBrowser;

    /// <summary>Opens a web page in the system's browser. Other kinds of address are refused.</summary>
    /// <returns>False when there is nothing to see, also for want of a browser.</returns>
    public static bool OpenPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warning("'{0}' is no web page and is not opened", address);
            return false;
        }

        return Browser(uri);
    }

    /// <summary>Opens a page that lies beside the program, and so needs neither the game nor a server.</summary>
    public static void OpenShippedPage(string fileName) => Browser(new Uri(Path.Combine(AppContext.BaseDirectory, fileName)));

    public static void Quit() => Quitting?.Invoke();

    public static void ComeBack() => Resumed?.Invoke();

    private static void WatchNetwork()
    {
        try
        {
            NetworkChange.NetworkAvailabilityChanged += (_, change) => _isConnected = change.IsAvailable;
            _isConnected = NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            // A sandbox can forbid to ask.
        }
    }

    /// <summary>SDL starts it in a session of its own, so that Ctrl+C in the game's terminal doesn't end the player's browser, too.</summary>
    private static bool StartBrowser(Uri page)
    {
        if (SDL3.SDL_OpenURL(page.AbsoluteUri))
        {
            return true;
        }

        Log.Warning("There is no browser to open {0}", page);
        return false;
    }
}
