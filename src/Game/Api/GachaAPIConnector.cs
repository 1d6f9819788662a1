namespace Quillfen.Game.Gacha;

/// <summary>The requests of the gacha. A draw and an exchange replace the cached list with the one in their answer.</summary>
public static class GachaAPIConnector
{
    public const string GachaListPath = "/api/gacha/list";
    public const string GachaExecutePath = "/api/gacha/execute";
    public const string GachaCharacterExchangePath = "/api/gacha/exchange/card";

    public static async Task<List<GachaData>> GetGachaList() =>
        DeserializeGachaList((await APIServerConnector.Get(GachaListPath).Send()).Answer);

    /// <summary>Checks no versions: a return to the title would hide what has been paid for.</summary>
    public static async Task<GachaResult> ExecuteGacha(int gachaId, int priceId)
    {
        var request = await SendChange(CreateExecute(gachaId, priceId));
        Messenger.Publish(new GachaExecutedMessage());
        ServerDataCacher.SetGachaList(DeserializeGachaList(request.Answer));
        if (request.IsAskedAgain)
        {
            // The answer is as old as the draw, and others may have followed it.
            ServerDataCacher.OutdateGachaList();
        }

        return GachaResult.CreateGachaResult(request.Answer);
    }

    /// <summary>Whether the draw may have been paid without an answer. <see cref="ExecuteGacha"/> still brings its cards then.</summary>
    public static bool IsResultLost(int gachaId, int priceId) =>
        UnansweredRequests.FindId(CreateExecute(gachaId, priceId)) is not null;

    /// <returns>What the player got.</returns>
    public static async Task<List<Reward>> ExchangeLimitCharacter(GachaLimitCharacter character)
    {
        var parameters = new JObject
        {
            ["gachaId"] = character.GachaId,
            ["product"] = new JObject { ["rewardType"] = (int)character.Type, ["objectId"] = character.ObjectId },
        };
        var request = await SendChange(APIServerConnector.Post(GachaCharacterExchangePath, parameters));
        ServerDataCacher.SetGachaList(DeserializeGachaList(request.Answer));
        return RewardRequests.Read(request);
    }

    public static List<GachaData> DeserializeGachaList(JObject answer) =>
        answer["list"] is { HasValues: true } list ? DataJson.Convert<List<GachaData>>(list)! : [];

    private static APIServerConnector CreateExecute(int gachaId, int priceId)
    {
        var request = APIServerConnector.Post(GachaExecutePath, new() { ["gachaId"] = gachaId, ["priceId"] = priceId });
        request.OutlastsChanges = true;
        return request.WithoutVersionChecks();
    }

    /// <summary>A request that is given up may have changed the points all the same, and only the list carries them.</summary>
    private static async Task<APIServerConnector> SendChange(APIServerConnector request)
    {
        try
        {
            return await request.Send();
        }
        catch (NetworkCanceledException)
        {
            ServerDataCacher.OutdateGachaList();
            throw;
        }
    }
}
