namespace Quillfen.Game.Data;

/// <summary>Requests for the game information shown on the home screen.</summary>
public static class SystemAPIConnector
{
    public static async Task<JArray?> GetInformationBanner()
    {
        var request = APIServerConnector.Get("/api/information/banner/get");
        return await request.IsAccepted() ? request.Answer["banners"] as JArray : null;
    }

    public static async Task<QuestNotice?> GetQuestNotice()
    {
        var request = APIServerConnector.Get("/api/information/quest/notice/get");
        return await request.IsAccepted() && request.Answer["notice"] is JObject notice
            ? DataJson.Convert<QuestNotice>(notice)
            : null;
    }
}
