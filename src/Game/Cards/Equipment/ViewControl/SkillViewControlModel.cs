namespace Quillfen.Game.TeamEdit;

/// <summary>How many of its fans a hero brings, and whether its seal lowers the cost of its skills, while they are being chosen.</summary>
/// <param name="useFan">The stored value: a number of fans, or <see cref="TeamPositionInfoBase.OwnFanValue"/> for all.</param>
public sealed class SkillViewControlModel(bool useSeal, int useFan, UserHeroCard hero)
{
    public UserHeroCard Hero { get; } = hero;

    /// <summary>The position id of the team position or support slot.</summary>
    public int Position { get; init; }

    public ReactiveProperty<bool> UseSealEffect { get; } = new(useSeal);

    /// <summary>From 0 to the hero's fans.</summary>
    public ReactiveProperty<int> UseFan { get; } = new(useFan < 0 ? hero.Fan : Math.Min(useFan, hero.Fan));

    public void SetUseSealEffect(bool isUsed) => UseSealEffect.Value = isUsed;

    public void SetUseFan(int fans) => UseFan.Value = fans;

    /// <summary>The value to store. All fans are stored as "all", so that fans won later count too.</summary>
    public int GetUseFan() => UseFan.Value == Hero.Fan ? TeamPositionInfoBase.OwnFanValue : UseFan.Value;
}
