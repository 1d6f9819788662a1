namespace Quillfen.Game.Battle;

/// <summary>Shows a drag by travelling from its place to another, again and again.</summary>
public sealed class DragHint : Component
{
    private const float PauseSeconds = 0.5f;
    private const float TravelSeconds = 0.9f;

    [Fill] public Place Goal { get; set; } = null!;

    protected override void OnStarted() => Travel(Place.Position).Forget();

    private async Task Travel(Vector2 start)
    {
        while (IsAlive)
        {
            Place.Position = start;
            await Place.MoveToWorld(Goal.WorldPosition, TravelSeconds).After(PauseSeconds).Task;
            await DelayScaled(PauseSeconds);
        }
    }
}
