/*
 * Posts a claim and converts its rewards entry; a null conversion becomes an empty list, so
 * callers need no null check.
 */
namespace Quillfen.Game.Data;

internal static class RewardRequests
{
    public static async Task<List<Reward>> Claim(string path, JObject? parameters) =>
        Read(await APIServerConnector.Post(path, parameters).Send());

    public static List<Reward> Read(APIServerConnector request) => DataJson.Convert<List<Reward>>(request.Need("rewards")) ?? [];
}
