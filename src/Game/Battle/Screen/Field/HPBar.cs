namespace Quillfen.Game.Battle;

/// <summary>A combatant's health. The fill drops at once; what was lost stays red for a moment and then follows.</summary>
public sealed class HPBar : Component
{
    private const float TrailDelay = 0.5f;
    private const float TrailSeconds = 0.5f;

    private int _nowValue;
    private Tween? _trailing;

    [Fill] public Gauge Health { get; set; } = null!;
    [Fill] public Gauge Trail { get; set; } = null!;

    public int MaxValue { get; private set; }

    /// <summary>Below half, when the fill is yellow.</summary>
    public bool IsLow => MaxValue * 0.5 > _nowValue;

    /// <summary>Shows the values as they are now. Only a change of the health alone leaves a trail.</summary>
    public void Show(int nowValue, int maxValue)
    {
        nowValue = Math.Min(nowValue, maxValue);
        if (nowValue == _nowValue && maxValue == MaxValue)
        {
            return;
        }

        var hasTrail = maxValue == MaxValue;
        (_nowValue, MaxValue) = (nowValue, maxValue);
        Health.Kind = IsLow ? "low" : "health";
        Health.Value = maxValue > 0 ? (float)nowValue / maxValue : 0;
        _trailing?.Cancel();
        if (hasTrail && Trail.Value > Health.Value)
        {
            _trailing = Tween.To(this, () => Trail.Value, value => Trail.Value = value, Health.Value, TrailSeconds).After(TrailDelay);
        }
        else
        {
            Trail.Value = Health.Value;
        }
    }
}
