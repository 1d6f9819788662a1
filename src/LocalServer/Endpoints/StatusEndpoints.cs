namespace Quillfen.LocalServer.Endpoints;

public static class StatusEndpoints
{
    /// <summary>The versions that the game must have before anything else.</summary>
    [Get("/api/status/version")]
    public static void Version(Request request) => request.Answer.Merge(new JObject
    {
        ["client"] = request.Content.ClientVersion,
        ["master"] = request.Content.MasterVersion,
        ["term"] = request.Content.TermVersion,
    });

    /// <summary>Called when the client resumes; it needs only the server time.</summary>
    [Get("/api/status/sync")]
    public static void Sync(Request request, PlayerGame game)
    {
    }

    /// <summary>A gacha's banner goes with it.</summary>
    [Get("/api/information/banner/get")]
    public static void Banners(Request request, PlayerGame game) => request.Answer["banners"] = new JArray(request.Content.News.Banners
        .Where(banner => (int?)banner.SelectToken("info.transition.gachaId") is not { } gacha || GachaEndpoints.IsOpen(gacha, game)));

    [Get("/api/information/quest/notice/get")]
    public static void QuestNotice(Request request, PlayerGame game) => request.Answer["notice"] = request.Content.News.Notice?.DeepClone();
}
