namespace Quillfen.Game.Battle;

/// <summary>
/// The auto-play setting. It persists across battles until the game is closed.
/// </summary>
public sealed class BattleMode
{
    public static BattleMode Instance { get; } = new();

    public ReactiveProperty<bool> AutoModeReact { get; } = new(false);

    public bool AutoMode => AutoModeReact.CurrentValue;

    public void SetAutoMode(bool on) => AutoModeReact.Value = on;
}
