namespace Quillfen.Game.Powerup;

/// <summary>Which of a card's values a step of growth changes.</summary>
public sealed class IsChangeParam(CardParameter before, CardParameter after)
{
    public bool LvIsChange { get; } = before.Level != after.Level;

    public bool HpIsChange { get; } = before.HP != after.HP;

    public bool AtkIsChange { get; } = before.Attack != after.Attack;

    public bool SpdIsChange { get; } = before.Agility != after.Agility;

    public bool ViewIsChange { get; } = before.AddView != after.AddView;
}
