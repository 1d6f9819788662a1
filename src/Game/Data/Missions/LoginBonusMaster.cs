namespace Quillfen.Game.Data;

/// <summary>One reward of one day of the login series.</summary>
public sealed class LoginBonusMaster : MasterData<int, LoginBonusMaster>
{
    /// <summary>The preference key of the flag that the login bonus board is due; it survives a restart.</summary>
    public const string SHOW_LOGIN_BONUS_BOARD = "ShowLoginBonusBoard";

    private TimeText _startAt;
    private TimeText _endAt;
    private Reward? _reward;

    static LoginBonusMaster() => MasterDataFileName = "LoginBonusMaster";

    /// <summary>The day of the series.</summary>
    [JsonProperty("loginBonusId")] public int LoginBonusId { get; set; }

    [JsonProperty("rewardType")] public ResourceObjectType RewardType { get; set; }
    [JsonProperty("objectId")] public int ObjectId { get; set; }
    [JsonProperty("objectValue")] public int ObjectValue { get; set; }
    [JsonProperty("startAt")] public string StartAt { get; set; } = "";
    [JsonProperty("endAt")] public string EndAt { get; set; } = "";

    public DateTimeOffset? StartTime => _startAt.InJapan(StartAt);
    public DateTimeOffset? EndTime => _endAt.InJapan(EndAt);
    public Reward Reward => _reward ??= new Reward(RewardType, ObjectId, ObjectValue, 100, 0);

    /// <summary>The rewards given now, by day.</summary>
    public static Dictionary<int, IEnumerable<Reward>> GetLoginBonusTable() => GetAllDatas().Values
        .Where(row => row.IsActive())
        .GroupBy(row => row.LoginBonusId, row => row.Reward)
        .ToDictionary(day => day.Key, day => (IEnumerable<Reward>)day.ToList());

    /// <summary>Sets the flag on the first login of a day; later logins don't clear it.</summary>
    public static void UpdateLoginBonusBoardFlag(string responseJson)
    {
        if ((bool?)DataJson.ReadObject(responseJson)["isOverDay"] == true)
        {
            Preferences.Set(SHOW_LOGIN_BONUS_BOARD, 1);
        }
    }

    public static void DisableLoginBonusBoardFlag() => Preferences.Set(SHOW_LOGIN_BONUS_BOARD, 0);

    public static bool IsShowLoginBonusBoard() => Preferences.GetInt(SHOW_LOGIN_BONUS_BOARD, 0) == 1;

    public override int GetKey() => LoginBonusId;

    public bool IsActive() => Term.IsOpen(StartTime, EndTime);
}
