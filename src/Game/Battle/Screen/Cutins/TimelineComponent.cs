namespace Quillfen.Game.Battle;

/// <summary>The anchors of a battle timeline: where the camera goes, and where invoker and target stand.</summary>
public sealed partial class TimelineComponent : Component
{
    /// <summary>The camera's point for each position of the team's side; the enemies' are mirrored.</summary>
    private static readonly Vector2[] CameraPositions = [new(0.1f, 0.7f), new(0.1f, 0.45f), new(0.1f, 0.2f), new(0.1f, -0.5f)];

    [Fill(Optional = true)] public Place? InvokerEffectTransform { get; set; }
    [Fill(Optional = true)] public Place? InvokerCameraTransform { get; set; }
    [Fill(Optional = true)] public Place? TargetTransform { get; set; }

    /// <summary>Whose timeline it is; null while it is bound to nobody.</summary>
    public BattleCharacter? Invoker { get; private set; }

    /// <summary>Puts the invoker's anchors in place, with the camera halfway between the heights of the two.</summary>
    public void AimAt(BattleCharacter invoker, BattleCharacter target)
    {
        Invoker = invoker;
        var own = CameraPointOf(invoker) ?? Vector2.Zero;
        var other = CameraPointOf(target) ?? own;
        InvokerCameraTransform?.WorldPosition = new Vector2(invoker.IsEnemy ? -own.X : own.X, (own.Y + other.Y) / 2);
        InvokerEffectTransform?.WorldPosition = invoker.GetBattlePlace();
        EnemyParticleProcess(invoker.IsEnemy);
    }

    public void SetTargetPosition(Vector2 position) => TargetTransform?.WorldPosition = position;

    /// <summary>Timelines are written for the team, which stands on the right; an enemy's anchors are mirrored.</summary>
    public void EnemyParticleProcess(bool invokerIsEnemy)
    {
        var scale = new Vector2(invokerIsEnemy ? -1 : 1, 1);
        InvokerEffectTransform?.Scale = scale;
        TargetTransform?.Scale = scale;
        foreach (var particles in TargetTransform?.Object.FindAll<ParticleEmitter>(includeHidden: true) ?? [])
        {
            particles.FlipRotation = invokerIsEnemy ? 1 : 0;
        }
    }

    private static Vector2? CameraPointOf(BattleCharacter character) =>
        character.PositionId >= 0 && character.PositionId < CameraPositions.Length ? CameraPositions[character.PositionId] : null;
}
