namespace Quillfen.Game.Data;

/// <summary>A player rank with its experience threshold and its stamina.</summary>
public sealed class UserRankMaster : MasterData<int, UserRankMaster>
{
    private static readonly TableView<int, UserRankMaster, List<UserRankMaster>> Ascending =
        new(GetAllDatas, rows => [.. rows.OrderBy(row => row.UserRank)]);

    static UserRankMaster() => MasterDataFileName = "UserRankMaster";

    [JsonProperty("userRank")] public int UserRank { get; set; }

    /// <summary>Experience from the start of this rank to the next one.</summary>
    [JsonProperty("nextExp")] public int NextExp { get; set; }

    /// <summary>Total experience at which this rank begins.</summary>
    [JsonProperty("totalExp")] public int TotalExp { get; set; }

    [JsonProperty("maxStamina")] public int MaxStamina { get; set; }

    public static int MaxRank => Ascending.Value.LastOrDefault()?.UserRank ?? 0;

    /// <summary>The rank after a gain of experience.</summary>
    public static LevelCondition CalculateLevel(int gainedExp) =>
        CalculateLevelCondition(gainedExp + (UserProfile.Instance?.UserTotalExp ?? 0));

    /// <summary>The rank of a total experience and what is missing to the next: 0 or less on the last rank.</summary>
    public static LevelCondition CalculateLevelCondition(int totalExp)
    {
        var row = Ascending.Value.Find(row => totalExp < row.TotalExp + row.NextExp) ?? Ascending.Value.LastOrDefault();
        return row?.CreateLevelCondition(totalExp) ?? new LevelCondition(0, 0);
    }

    public override int GetKey() => UserRank;

    /// <summary>Experience that the player has earned inside this rank.</summary>
    public int GetNowLvExp() => (UserProfile.Instance?.UserTotalExp ?? 0) - TotalExp;

    public LevelCondition CreateLevelCondition(int totalExp) => new(UserRank, TotalExp + NextExp - totalExp);
}
