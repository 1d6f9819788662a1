/*
 * Fetches the banners and the quest notice, giving null when the answer has no entry of the
 * expected kind.
 */
namespace Quillfen.Game.Data;

/// <summary>Requests for the game information shown on the home screen.</summary>
public static class SystemAPIConnector
{
    public static async Task<JArray?> GetInformationBanner()
    {
        var request = await APIServerConnector.Get("/api/information/banner/get").Send();
        // ServerDataCacher doesn't count null as a cached value, so its next call asks the server
        // again.
        return request.Answer["banners"] as JArray;
    }

    public static async Task<QuestNotice?> GetQuestNotice()
    {
        var request = await APIServerConnector.Get("/api/information/quest/notice/get").Send();
        return request.Answer["notice"] is JObject notice ? DataJson.Convert<QuestNotice>(notice) : null;
    }
}
