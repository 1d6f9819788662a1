namespace Quillfen.Game.Character;

/// <summary>Shows a symbol when any handler has a notice. They are asked each time it becomes active.</summary>
public sealed class CheckNoticeSystem : Component
{
    [Fill(Optional = true)] public List<ICheckerHandler> CheckerHandlers { get; set; } = [];
    [Fill] public SceneObject Symbol { get; set; } = null!;

    protected override void OnEnabled() => Symbol.ActiveSelf = CheckerHandlers.Exists(handler => handler.ExistNotice());
}
