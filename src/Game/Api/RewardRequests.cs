namespace Quillfen.Game.Data;

internal static class RewardRequests
{
    public static async Task<List<Reward>> Claim(string path, JObject? parameters)
    {
        var request = await APIServerConnector.Post(path, parameters).Send();
        return DataJson.Convert<List<Reward>>(request.Need("rewards")) ?? [];
    }
}
