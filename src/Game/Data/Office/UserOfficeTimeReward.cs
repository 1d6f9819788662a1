namespace Quillfen.Game.Data;

/// <summary>The reward that the office accumulates over time. The server computes the amount.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UserOfficeTimeReward
{
    private TimeText _startAt;
    private TimeText _fillAt;

    /// <summary>Empty before the server has sent it.</summary>
    public static UserOfficeTimeReward Instance { get; private set; } = new();

    [JsonProperty("startAt")] public string? StartAtStr { get; set; }
    [JsonProperty("fillAt")] public string? FillAtStr { get; set; }

    public DateTimeOffset? StartAt => _startAt.FromServer(StartAtStr);

    /// <summary>The time from which the reward can be collected.</summary>
    public DateTimeOffset? FillAt => _fillAt.FromServer(FillAtStr);

    /// <summary>Always replaces the single record; the reload flag is ignored.</summary>
    public static void Reload(string json, bool reload) => Instance = DataJson.Read<UserOfficeTimeReward>(json);

    public bool CanExecute() => FillAt is not null && Term.IsOpen(FillAt, null);
}

public sealed class UserOfficeTimeRewardGetter
{
    public bool CanEarnAnyReward() => UserOfficeTimeReward.Instance.CanExecute();
}
