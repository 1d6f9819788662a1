namespace Quillfen.DevTools;

/// <summary>A new player's stamina over the days. A player who runs short waits until it is full again.</summary>
internal sealed class StaminaPlan
{
    private const double PointsAMinute = 60.0 / UserStamina.REPAIR_RATE, MinutesARun = 3;

    private double _points = UserRankMaster.Find(1)!.MaxStamina;
    private double _minutes;
    private int _exp;

    public int Points => (int)_points;

    public int Rank { get; private set; } = 1;

    /// <summary>How often the player ran short so far.</summary>
    public int Shortages { get; private set; }

    public double Days => _minutes / (24 * 60);

    private int Max => UserRankMaster.Find(Rank)!.MaxStamina;

    public void Spend(int points)
    {
        if (points > _points)
        {
            Shortages++;
            Pass((Max - _points) / PointsAMinute);
        }

        _points -= points;
        Pass(MinutesARun);
    }

    /// <summary>Every rank adds its whole stamina.</summary>
    public void Learn(int exp)
    {
        _exp += exp;
        while (Rank < UserRankMaster.CalculateLevelCondition(_exp).ReachLevel)
        {
            Rank++;
            _points += Max;
        }
    }

    private void Pass(double minutes)
    {
        _minutes += minutes;
        _points = Math.Max(_points, Math.Min(Max, _points + minutes * PointsAMinute));
    }
}
