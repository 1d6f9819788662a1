namespace Quillfen.Game.Data;

internal static class RewardRequests
{
    public static async Task<List<Reward>?> Claim(string path, JObject? parameters)
    {
        var request = APIServerConnector.Post(path, parameters);
        return await request.IsAccepted() ? DataJson.Convert<List<Reward>>(request.Need("rewards")) : null;
    }
}
