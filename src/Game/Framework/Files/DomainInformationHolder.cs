namespace Quillfen.Game;

/// <summary>The two remote ends of the client; scheme and host, without a closing slash.</summary>
public static class DomainInformationHolder
{
    public const string JSON_KEY_GAME_SERVER_URL = "game_server_url";
    public const string JSON_KEY_GAME_RESOURCE_URL = "game_resource_url";

    // Where a server on the same machine listens.
    const string LocalServer = "http://127.0.0.1:5080";

    public static string GameServerUrl { get; private set; } = LocalServer;

    public static string GameResourceUrl { get; private set; } = LocalServer;

    /// <summary>Takes the addresses that the settings name, before the game starts.</summary>
    public static void Configure(JObject settings)
    {
        GameServerUrl = Read(settings, JSON_KEY_GAME_SERVER_URL) ?? GameServerUrl;
        GameResourceUrl = Read(settings, JSON_KEY_GAME_RESOURCE_URL) ?? GameResourceUrl;
    }

    static string? Read(JObject settings, string key) => ((string?)settings[key])?.TrimEnd('/');
}
