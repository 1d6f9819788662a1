namespace Quillfen.Game;

/// <summary>The two remote ends of the client; scheme and host, without a closing slash.</summary>
public static class DomainInformationHolder
{
    // Where a server on the same machine listens.
    private const string LocalServer = "http://127.0.0.1:5080";

    public static string GameServerUrl { get; private set; } = LocalServer;

    public static string GameResourceUrl { get; private set; } = LocalServer;

    /// <summary>Takes the addresses that the settings name, before the game starts; null keeps the present one.</summary>
    public static void Configure(string? gameServerUrl = null, string? gameResourceUrl = null)
    {
        GameServerUrl = gameServerUrl?.TrimEnd('/') ?? GameServerUrl;
        GameResourceUrl = gameResourceUrl?.TrimEnd('/') ?? GameResourceUrl;
    }
}
