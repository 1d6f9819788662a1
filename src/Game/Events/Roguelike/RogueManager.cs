namespace Quillfen.Game.Event.Roguelike;

/// <summary>
/// Holds a run outside any screen. Nothing uses it and its operations have no effect: <see cref="RogueWindow"/> starts the run,
/// and <see cref="RogueMapPresenter"/> listens to the nodes.
/// </summary>
public sealed class RogueManager : IDisposable
{
    public RogueData? Data { get; set; }

    public Task StartRogue() => Task.CompletedTask;

    public void Subscribe() { }

    public void SubscribeNodeClick() { }

    public void Dispose() { }
}
