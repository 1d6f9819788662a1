namespace Quillfen.Game.UI;

/// <summary>A bar with a level and a gain. It counts through the levels that the gain brings and stops, full, at the cap.</summary>
public abstract class ExpGainDrawer : LvSliderViewBase
{
    private int _level;
    private int _maxLevel;
    private int _gain;

    [Fill] public Text GetExp { get; set; } = null!;

    /// <summary>Stands in place of the gain for a level that is at its cap already.</summary>
    [Fill] public SceneObject MaxMark { get; set; } = null!;

    /// <summary>Appears with the first new level.</summary>
    [Fill(Optional = true)] public SceneObject? LevelUpMark { get; set; }

    public void StartAnimation()
    {
        if (!IsEndAnimation.Value)
        {
            StartAnimation(CalcNextExp(_level), _gain, _level);
        }
    }

    public sealed override int CalcNextExp(int nextLevel) => nextLevel < _maxLevel ? GetSpan(nextLevel) : 0;

    /// <summary>The experience from the start of a level to the next one.</summary>
    protected abstract int GetSpan(int level);

    /// <param name="held">The experience already earned within the level.</param>
    protected void DrawGain(int level, int maxLevel, int held, int gain)
    {
        (_level, _maxLevel, _gain) = (level, maxLevel, gain);
        IsLvMax = level >= maxLevel;
        LvValueText?.Value = LvNotation(level);
        GetExp.Value = FormattableString.Invariant($"+{gain:N0}");
        GetExp.Object.ActiveSelf = !IsLvMax;
        MaxMark.ActiveSelf = IsLvMax;
        Slider.Max = IsLvMax ? 1 : GetSpan(level);
        Slider.Value = IsLvMax ? 1 : held;
        IsEndAnimation.Value = IsLvMax;
    }

    /// <summary>For somebody who gains nothing, such as a borrowed hero.</summary>
    protected void HideGain()
    {
        Slider.Object.ActiveSelf = GetExp.Object.ActiveSelf = MaxMark.ActiveSelf = false;
        IsEndAnimation.Value = true;
    }

    protected override void OnLevelRaised() => LevelUpMark?.ActiveSelf = true;
}
