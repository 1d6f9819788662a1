namespace Quillfen.Game.Gacha;

/// <summary>The requests of the gacha.</summary>
public static class GachaAPIConnector
{
    public static async Task<List<GachaData>> GetGachaList() =>
        DeserializeGachaList((await APIServerConnector.Get("/api/gacha/list").Send()).Answer);

    public static List<GachaData> DeserializeGachaList(JObject answer) =>
        answer["list"] is { HasValues: true } list ? DataJson.Convert<List<GachaData>>(list)! : [];
}
