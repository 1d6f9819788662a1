namespace Quillfen.Game;

/// <summary>Base URLs of the game server and the resource server: scheme and host, without a trailing slash.</summary>
public static class DomainInformationHolder
{
    // The address of the local server.
    private const string LocalServer = "http://127.0.0.1:5080";

    public static string GameServerUrl { get; private set; } = LocalServer;

    public static string GameResourceUrl { get; private set; } = LocalServer;

    /// <summary>The store's page that offers a newer client; null when there is no store.</summary>
    public static string? StoreUrl { get; set; }

    /// <summary>Sets the URLs from the settings before the game starts; null keeps the current value.</summary>
    public static void Configure(string? gameServerUrl = null, string? gameResourceUrl = null)
    {
        GameServerUrl = gameServerUrl?.TrimEnd('/') ?? GameServerUrl;
        GameResourceUrl = gameResourceUrl?.TrimEnd('/') ?? GameResourceUrl;
    }
}
