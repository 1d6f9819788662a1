using Quillfen.Game.Gacha;

namespace Quillfen.Game.Data;

/// <summary>
/// Caches server lists that several screens show: fetched once and shared until a screen asks for a reload. Creating
/// it starts the first loads, so it is created after the login.
/// </summary>
public sealed class ServerDataCacher : SingletonBehaviour<ServerDataCacher>
{
    private const string InformationBanner = "InformationBanner";
    private const string FriendListKey = "FriendList";
    private const string Gachas = "GachaData";
    private const string Notice = "QuestNotice";

    private static readonly Dictionary<string, object?> CachePool = [];
    private static readonly HashSet<string> Outdated = [];

    protected override bool IsDontDestroyOnLoad => false;

    public static Task<JArray?> GetInformationBanner() =>
        Get<JArray?>(InformationBanner, reload: false, SystemAPIConnector.GetInformationBanner);

    public static Task<FriendList> GetFriendList(bool reload) =>
        Get(FriendListKey, reload, FriendAPIConnector.GetFriendList);

    /// <summary>The next <see cref="GetFriendList"/> asks the server; until then the lists fetched before stay.</summary>
    public static void OutdateFriendList() => Outdated.Add(FriendListKey);

    public static FriendList? GetCachedFriendList() => CachePool.GetValueOrDefault(FriendListKey) as FriendList;

    /// <summary>The gachas that are open now.</summary>
    public static async Task<List<GachaData>> GetGachaList(bool reload) =>
        Open(await Get(Gachas, reload, GachaAPIConnector.GetGachaList));

    /// <summary>The open gachas among those fetched before, without a request.</summary>
    public static List<GachaData> GetCachedGachaList() => Open(CachePool.GetValueOrDefault(Gachas) as List<GachaData>);

    /// <summary>What a draw costs now: an item that pays in place of sparks may have come or gone. Null when the gacha has ended.</summary>
    public static GachaPrice? FindGachaPrice(int gachaId, int priceId) =>
        GetCachedGachaList().Find(gacha => gacha.GachaId == gachaId)?.Prices.Find(price => price.PriceId == priceId);

    public static void SetGachaList(List<GachaData> gachaList)
    {
        Store(Gachas, gachaList);
        Messenger.Publish(new GachaChangeMessage());
    }

    /// <summary>The next <see cref="GetGachaList"/> asks the server; until then the list fetched before stays.</summary>
    public static void OutdateGachaList() => Outdated.Add(Gachas);

    public static Task<QuestNotice?> GetQuestNotice(bool reload) =>
        Get<QuestNotice?>(Notice, reload, SystemAPIConnector.GetQuestNotice);

    /// <summary>
    /// Asks for the schedule of the score attack if none has come yet, for the request at the start may have been given up. Each new
    /// day renews it.
    /// </summary>
    public static Task LoadScoreAttackSchedule() => RegularScoreAttackMaster.ScoreAttackGroup is null
        ? QuestAPIConnector.GetRegularScoreAttackInformation()
        : Task.CompletedTask;

    public static async Task Preload()
    {
        await GetInformationBanner();
        await GetGachaList(false);
        await GetQuestNotice(false);
    }

    public static void Clear() => CachePool.Clear();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsAlive)
        {
            return;
        }

        Clear();
        Preload().Forget();
        UserAPIConnector.SyncItems().Forget();
        QuestAPIConnector.GetRegularScoreAttackInformation().Forget();
    }

    protected override void OnDestroyed() => Clear();

    private static List<GachaData> Open(List<GachaData>? gachas) => gachas?.FindAll(gacha => gacha.IsInTerm()) ?? [];

    /// <summary>A fetch that is given up throws and leaves the cache as it was.</summary>
    private static async Task<T> Get<T>(string key, bool reload, Func<Task<T>> fetch)
    {
        if (!reload && !Outdated.Contains(key) && CachePool.GetValueOrDefault(key) is T cached)
        {
            return cached;
        }

        var fetched = await fetch();
        Store(key, fetched);
        return fetched;
    }

    private static void Store(string key, object? value)
    {
        CachePool[key] = value;
        Outdated.Remove(key);
    }
}
