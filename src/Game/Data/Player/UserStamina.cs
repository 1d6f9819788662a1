namespace Quillfen.Game.Data;

/// <summary>The player's stamina, computed from the time of full recovery that the server sends.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UserStamina
{
    /// <summary>Seconds to recover one point.</summary>
    public const int REPAIR_RATE = 480;

    private readonly Subject<int> _nowStamina = new();
    private TimeText _repairAt;
    private IDisposable? _counter;
    private int _published;

    /// <summary>Null before the server has sent it.</summary>
    public static UserStamina? Instance { get; private set; }

    /// <summary>Stamina above the maximum.</summary>
    [JsonProperty("overValue")] public int OverValue { get; set; }

    [JsonProperty("repairAt")] public string? RepairAtStr { get; set; }

    /// <summary>The time of full recovery; null when stamina is already full.</summary>
    public DateTimeOffset? RepairAt => _repairAt.FromServer(RepairAtStr);

    public int MaxStamina => UserRankMaster.Find(UserProfile.Instance?.UserRank ?? 1)?.MaxStamina ?? 0;

    /// <summary>Emits the current stamina whenever it changes.</summary>
    public Observable<int> NowStaminaSubject => _nowStamina;

    public int NowStamina
    {
        get
        {
            if (OverValue > 0)
            {
                return MaxStamina + OverValue;
            }

            var missingSeconds = Term.GetRemainingTime(RepairAt)?.TotalSeconds ?? 0;
            return missingSeconds <= 0 ? MaxStamina : MaxStamina - (int)Math.Ceiling(missingSeconds / REPAIR_RATE);
        }
    }

    /// <summary>Updates the stamina, or creates a new record after a login.</summary>
    public static void CreateUserStamina(JObject json, bool reload)
    {
        if (Instance is not null && !reload)
        {
            Instance.UpdateUserStamina(json);
            return;
        }

        var stamina = Parse(json);
        Instance?._counter?.Dispose();
        Instance = stamina;
        stamina.Initialization();
    }

    public void UpdateUserStamina(JObject json)
    {
        var update = Parse(json);
        (RepairAtStr, OverValue) = (update.RepairAtStr, update.OverValue);
        SetNewStamina(NowStamina);
    }

    /// <summary>Subscribes to the clock, which emits immediately and then every second.</summary>
    public void Initialization()
    {
        _counter?.Dispose();
        _counter = WallClock.Instance.NowReactive.Subscribe(_ => SetNewStamina(NowStamina));
    }

    public void SetNewStamina(int stamina)
    {
        if (stamina == _published)
        {
            return;
        }

        _published = stamina;
        _nowStamina.OnNext(stamina);
    }

    /// <summary>Stamina and its maximum after a gain of experience: every new rank adds its whole stamina.</summary>
    public (int Stamina, int MaxStamina) CalculationNowStamina(int gainedExp)
    {
        var rank = UserProfile.Instance?.UserRank ?? 1;
        var reached = UserRankMaster.CalculateLevel(gainedExp).ReachLevel;
        var refills = UserRankMaster.GetAllDatas().Values
            .Where(row => row.UserRank > rank && row.UserRank <= reached)
            .Sum(row => row.MaxStamina);
        return (NowStamina + refills, UserRankMaster.Find(reached)?.MaxStamina ?? 0);
    }

    /// <summary>How long it takes until so many more points have come back by themselves.</summary>
    public TimeSpan GetTimeFor(int points)
    {
        var missing = MaxStamina - NowStamina;
        var rested = missing > 0 ? missing * REPAIR_RATE - Term.GetRemainingTime(RepairAt)!.Value.TotalSeconds : 0;
        return TimeSpan.FromSeconds(points * REPAIR_RATE - rested);
    }

    private static UserStamina Parse(JObject json) => DataJson.Convert<UserStamina>(json) ?? new UserStamina();
}
