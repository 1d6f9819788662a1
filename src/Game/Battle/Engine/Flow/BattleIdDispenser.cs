namespace Quillfen.Game.Battle;

/// <summary>Deals the combatants of a new battle their ids, in the order in which they are made.</summary>
public sealed class BattleIdDispenser
{
    int battleId;

    public static BattleIdDispenser Instance { get; } = new();

    /// <summary>A new id with every look.</summary>
    public int BattleId
    {
        get => battleId++;
        set => battleId = value;
    }

    public void Reset() => battleId = 0;
}
