using Quillfen.Game.Data.Mission.Reward;

namespace Quillfen.LocalServer.Rules;

/// <summary>
/// Tracks mission progress. Each mission lists the facts that an event must match in order to count;
/// a call of <see cref="Count"/> or <see cref="Reach"/> passes all facts of one event.
/// </summary>
public sealed class MissionTracker(PlayerGame game)
{
    /// <summary>Some of a round that is over can still be taken: the player was about to when it ended.</summary>
    public bool HasLateRewards => LateRewards.Any();

    private Table<UserMission> Missions => game.Player.Missions;

    private IEnumerable<UserMission> LateRewards => Missions.All.Where(mission => IsRoundOver(mission) && CanTakeReward(mission));

    public void Count(string what, object? facts = null, int amount = 1) =>
        Change(what, facts, progress => progress + amount);

    /// <summary>For missions that ask for a value to be reached rather than for repeated actions.</summary>
    public void Reach(string of, int value) => Change("reach", new { of }, progress => Math.Max(progress, value));

    public void SetProgress(int missionId, int progress)
    {
        var mission = Missions.Find(missionId) ?? throw Refusal.BadInput();
        var wasCleared = mission.IsClearedOnServer;
        mission.Progress = Math.Min(progress, mission.TargetValue);
        mission.IsClearedOnServer = mission.Progress >= mission.TargetValue;
        if (mission.IsClearedOnServer && !wasCleared)
        {
            Count("missions", new { group = mission.MissionGroupId });
        }
    }

    /// <summary>Adds newly available missions and begins those anew whose round is over. What was not taken in time becomes a present.</summary>
    public void StartDay()
    {
        SendLateRewards();
        foreach (var row in MissionMaster.GetAllDatas().Values)
        {
            if (Missions.Find(row.MissionId) is not { } mission)
            {
                Missions.Put(row.MissionId, Create(row));
            }
            else if (IsRoundOver(mission))
            {
                ChangeRound(row, mission);
            }
        }
    }

    public bool CanTakeReward(UserMission mission) =>
        mission is { IsClearedOnServer: true, IsReceived: false, Master: { } row } && row.ReceiveConditions.TrueForAll(IsMet);

    /// <returns>What the player got.</returns>
    /// <exception cref="Refusal">It isn't achieved, or its reward was taken before.</exception>
    public List<Reward> TakeReward(int missionId)
    {
        var mission = Missions.Find(missionId) ?? throw Refusal.BadInput();
        if (!CanTakeReward(mission))
        {
            throw mission.IsReceived ? Refusal.Used() : Refusal.NotNow();
        }

        var rewards = FindRewards(mission);
        mission.IsReceived = true;
        return game.Inventory.Add(rewards);
    }

    private void SendLateRewards()
    {
        var late = LateRewards.ToList();
        game.MessageBox.Add(new MessageRecipe
        {
            Subject = "ミッションのごほうび",
            Body = "日付が変わるまでに受けとられなかった、ミッションのごほうびです。",
            Rewards = [.. late.SelectMany(FindRewards)],
        });
        late.ForEach(mission => mission.IsReceived = true);
    }

    private void ChangeRound(MissionMaster row, UserMission mission)
    {
        var (earlier, next) = (game.Player.EarlierMissions.Find(row.MissionId) ?? new(), Create(row));
        Missions.Put(row.MissionId, earlier.Change(mission, round => round.LimitAt == next.LimitAt) ?? next);
        game.Player.EarlierMissions.Put(row.MissionId, earlier);
    }

    private UserMission Create(MissionMaster row) => new()
    {
        MissionId = row.MissionId,
        SortWeight = row.SortWeight,
        LimitAtString = FindEnd(row) is { } end ? JapanTime.ToText(end) : "",
    };

    /// <summary>When the mission begins anew: the contest's with each round. Null for one that is there to stay.</summary>
    private DateTimeOffset? FindEnd(MissionMaster row) => row.Category switch
    {
        MissionCategory.Daily => JapanTime.EndOfDay(game.Now),
        MissionCategory.RegularScoreAttack => ResetPeriod.EndOfWeek(game.Now),
        _ => null,
    };

    private bool IsRoundOver(UserMission mission) =>
        mission.Master is { } row && FindEnd(row) is { } end && mission.LimitAt != end;

    private List<Reward> FindRewards(UserMission mission)
    {
        var row = mission.Master!;
        return RewardOverwrites.Apply(row.OriginalRewards, row.OverwriteRewards, overwrite =>
            overwrite.Conditions.OfType<StoreProductExchangeSum>().All(sum => sum.IsActive(CountExchanges)));
    }

    private void Change(string what, object? facts, Func<int, int> change)
    {
        var happened = facts is null ? [] : JObject.FromObject(facts);
        happened["what"] = what;
        foreach (var (id, counts) in game.Content.MissionCounts)
        {
            if (Missions.Find(id) is { IsClearedOnServer: false, Master: not null } mission && Matches(counts, happened))
            {
                SetProgress(id, change(mission.Progress));
            }
        }
    }

    private static bool Matches(JObject counts, JObject happened) =>
        counts.Properties().All(fact => JToken.DeepEquals(fact.Value, happened[fact.Name]));

    private bool IsMet(ReceiveConditionBase? condition) => condition is not MissionReceived received
        || received.MissionIds.TrueForAll(id => Missions.Find(id) is { IsReceived: true });

    private int CountExchanges(int productId) => game.Player.Exchanges.Find(productId)?.RawExchangeCount ?? 0;
}
