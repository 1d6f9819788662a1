namespace Quillfen.Game.Battle;

/// <summary>Assigns ids to the combatants of a new battle in creation order.</summary>
public sealed class BattleIdDispenser
{
    private int _battleId;

    public static BattleIdDispenser Instance { get; } = new();

    /// <summary>Each read returns a new id.</summary>
    public int BattleId
    {
        get => _battleId++;
        set => _battleId = value;
    }

    public void Reset() => _battleId = 0;
}
