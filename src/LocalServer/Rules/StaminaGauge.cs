namespace Quillfen.LocalServer.Rules;

/// <summary>
/// The player's stamina. Only the time at which it will be full is kept; everything above the maximum is counted beside it.
/// </summary>
public sealed class StaminaGauge(PlayerGame game)
{
    private static readonly TimeSpan PerPoint = TimeSpan.FromSeconds(UserStamina.REPAIR_RATE);

    public int Max => UserRankMaster.Find(game.Player.Profile.Value.UserRank)?.MaxStamina ?? 0;

    public TimeSpan TimeToFill => Max * PerPoint;

    public int Now => Record.OverValue > 0
        ? Max + Record.OverValue
        : Max - (int)Math.Ceiling(UntilFull / PerPoint);

    private StaminaRecord Record => game.Player.Stamina.Value;

    private TimeSpan UntilFull =>
        WallClock.ParseDateString(Record.RepairAt) is { } full && full > game.Now ? full - game.Now : TimeSpan.Zero;

    /// <exception cref="Refusal">There is not enough stamina.</exception>
    public void Spend(int points)
    {
        if (points > Now)
        {
            throw Refusal.NotEnough();
        }

        Change(-points);
    }

    public void Add(int points) => Change(points);

    /// <summary>A rank-up adds the full maximum to the current stamina.</summary>
    public void ReachRank(int rank)
    {
        var profile = game.Player.Profile.Value;
        var points = Now;
        for (var next = profile.UserRank + 1; next <= rank; next++)
        {
            points += UserRankMaster.Find(next)?.MaxStamina ?? 0;
        }

        profile.UserRank = rank;
        SetFull(points - Max, TimeSpan.Zero);
    }

    private void Change(int points)
    {
        if (points == 0)
        {
            return;
        }

        // Keeps the partial recovery towards the next point.
        var missing = UntilFull;
        if (Record.OverValue > 0 || missing == TimeSpan.Zero)
        {
            SetFull(Record.OverValue + points, TimeSpan.Zero);
        }
        else
        {
            SetFull(0, missing - points * PerPoint);
        }
    }

    /// <param name="over">Points above the maximum; below 0 as many are missing.</param>
    /// <param name="missing">The time until it is full; below 0 there is more than the maximum.</param>
    private void SetFull(int over, TimeSpan missing)
    {
        missing += Math.Max(-over, 0) * PerPoint;
        Record.OverValue = Math.Max(over, 0) + (int)Math.Floor(Math.Max(-missing / PerPoint, 0));
        Record.RepairAt = missing > TimeSpan.Zero ? JapanTime.ToText(game.Now + missing) : "";
    }
}
