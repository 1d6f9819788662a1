namespace Quillfen.Game.Event.Roguelike;

/// <summary>A rank of the roguelike's observer. No such table is delivered, so everybody has the first rank.</summary>
public sealed class ObserverRankMaster : MasterData<int, ObserverRankMaster>
{
    static ObserverRankMaster() => MasterDataFileName = "ObserverRankMaster";

    [JsonProperty("observerLv")] public int ObserverLv { get; set; }

    /// <summary>The experience from this rank to the next.</summary>
    [JsonProperty("nextExp")] public int NextExp { get; set; }

    /// <summary>The experience needed to reach this rank.</summary>
    [JsonProperty("totalExp")] public int TotalExp { get; set; }
    [JsonProperty("observerPoint")] public int ObserverPoint { get; set; }
    [JsonProperty("limitLevel")] public int LimitLevel { get; set; }

    public static ObserverLevelCondition CalculateLevel(int totalExp) => CreateDummy(totalExp);

    public static ObserverLevelCondition CreateDummy(int totalExp) =>
        new ObserverRankMaster { ObserverLv = 1, NextExp = 5, ObserverPoint = 5, LimitLevel = 30 }.CreateLevelCondition(totalExp);

    public ObserverLevelCondition CreateLevelCondition(int totalExp) =>
        new(ObserverLv, NextExp + TotalExp - totalExp, ObserverPoint, LimitLevel);

    public override int GetKey() => ObserverLv;
}

/// <param name="NextExp">The experience still missing for the next rank.</param>
public readonly record struct ObserverLevelCondition(int ReachLevel, int NextExp, int ObserverPoint, int LimitLevel);
