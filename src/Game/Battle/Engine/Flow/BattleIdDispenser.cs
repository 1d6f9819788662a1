namespace Quillfen.Game.Battle;

/// <summary>Deals the combatants of a new battle their ids, in the order in which they are made.</summary>
public sealed class BattleIdDispenser
{
    private int _battleId;

    public static BattleIdDispenser Instance { get; } = new();

    /// <summary>A new id with every look.</summary>
    public int BattleId
    {
        get => _battleId++;
        set => _battleId = value;
    }

    public void Reset() => _battleId = 0;
}
