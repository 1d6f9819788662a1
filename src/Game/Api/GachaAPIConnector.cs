namespace Quillfen.Game.Gacha;

/// <summary>The requests of the gacha.</summary>
public static class GachaAPIConnector
{
    /// <summary>Null when the player cancels.</summary>
    public static async Task<List<GachaData>?> GetGachaList()
    {
        var request = APIServerConnector.Get("/api/gacha/list");
        return await request.IsAccepted() ? DeserializeGachaList(request.Answer) : null;
    }

    public static List<GachaData> DeserializeGachaList(JObject answer) =>
        answer["list"] is { HasValues: true } list ? DataJson.Convert<List<GachaData>>(list)! : [];
}
