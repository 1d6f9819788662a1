namespace Quillfen.Game.Data;

/// <summary>Requests for the required versions and for a server status check after a pause.</summary>
public static class StatusAPIConnector
{
    /// <summary>The title's own request, so giving it up never opens the title again.</summary>
    public static Task SystemVersion() =>
        APIServerConnector.Get("/api/status/version", needUserAuth: false).AddPostProcess(ParseVersion).LoadJSON();

    public static Task Sync() => APIServerConnector.Get("/api/status/sync").Send();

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
