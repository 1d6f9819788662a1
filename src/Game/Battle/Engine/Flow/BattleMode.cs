namespace Quillfen.Game.Battle;

/// <summary>
/// Whether the player's heroes act by themselves. It holds from one battle to the next until the game ends.
/// </summary>
public sealed class BattleMode
{
    public static BattleMode Instance { get; } = new();

    public ReactiveProperty<bool> AutoModeReact { get; } = new(false);

    public bool AutoMode => AutoModeReact.CurrentValue;

    public void SetAutoMode(bool on) => AutoModeReact.Value = on;
}
