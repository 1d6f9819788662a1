namespace Quillfen.Game.Data;

/// <summary>Requests for the required versions and for a server status check after a pause.</summary>
public static class StatusAPIConnector
{
    /// <summary>False when the player cancels; the title decides what happens next.</summary>
    public static async Task<bool> SystemVersion()
    {
        try
        {
            await APIServerConnector.Get("/api/status/version", needUserAuth: false).AddPostProcess(ParseVersion).LoadJSON();
            return true;
        }
        catch (NetworkCanceledException)
        {
            return false;
        }
    }

    public static Task Sync() => APIServerConnector.Get("/api/status/sync").IsAccepted();

    private static void ParseVersion(string answer, APIServerConnector request)
    {
        if (request.Answer["client"] is JValue { Value: string client })
        {
            VersionHolder.ClientVersion = new ApplicationVersion(client);
        }

        if (request.Answer["master"] is { Type: JTokenType.Integer } master)
        {
            VersionHolder.MasterDataVersion = (int)master;
        }

        if (request.Answer["term"] is { Type: JTokenType.String or JTokenType.Date } term)
        {
            VersionHolder.TermVersion = (string?)term;
        }
    }
}
