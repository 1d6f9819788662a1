using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>
/// An experience bar that animates through level-ups, carrying the remainder into the next level. Subclasses supply
/// the experience that each level needs.
/// </summary>
public abstract class LvSliderViewBase : Component
{
    private const float FillSeconds = 0.3f;

    [Fill] public Slider Slider { get; set; } = null!;

    /// <summary>Plays at each new level.</summary>
    [Fill(Optional = true)] public ParticleEmitter? ParticleSystem { get; set; }
    [Fill(Optional = true)] public Text? LvValueText { get; set; }

    /// <summary>Set when the last animation step starts, not when it finishes.</summary>
    public ReactiveProperty<bool> IsEndAnimation { get; } = new(false);

    /// <summary>Set by subclasses when the maximum level is reached.</summary>
    protected bool IsLvMax { get; set; }

    /// <param name="nextExp">The total experience that the current level needs.</param>
    /// <param name="getExp">The experience gained.</param>
    public virtual void StartAnimation(int nextExp, int getExp, int lvValue) => SliderAnimation(nextExp, getExp, lvValue);

    public virtual void SliderAnimation(int nextExp, int getexp, int level)
    {
        if (IsLvMax || nextExp <= 0)
        {
            Slider.Value = Slider.Max;
            IsEndAnimation.Value = true;
            return;
        }

        var held = (int)Slider.Value;
        if (held + getexp < nextExp)
        {
            Fill(held + getexp);
            IsEndAnimation.Value = true;
            return;
        }

        Fill(Slider.Max).Then(() => RaiseLevel(held + getexp - nextExp, level + 1));
    }

    /// <summary>The experience that the next level needs; 0 when there is no next level.</summary>
    public virtual int CalcNextExp(int nextLevel) => 0;

    public virtual string LvNotation(int lv) => lv.ToString(CultureInfo.InvariantCulture);

    protected virtual void OnLevelRaised() { }

    private void RaiseLevel(int left, int level)
    {
        ParticleSystem?.Play();
        Audio.PlaySE(SEAddressConstant.LevelUp);
        LvValueText?.Value = LvNotation(level);
        OnLevelRaised();
        var nextExp = CalcNextExp(level);
        if (!IsLvMax && nextExp > 0)
        {
            Slider.Value = 0;
            Slider.Max = nextExp;
        }

        SliderAnimation(nextExp, left, level);
    }

    private Tween Fill(float goal) => Tween.To(this, () => Slider.Value, value => Slider.Value = value, goal, FillSeconds);
}
