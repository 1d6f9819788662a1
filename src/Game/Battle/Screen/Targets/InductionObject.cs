namespace Quillfen.Game.Battle;

/// <summary>Draws a set of objects towards one point, faster and faster.</summary>
public sealed class InductionObject : Component
{
    [Fill] public Place BasePosition { get; set; } = null!;
    [Fill] public List<Place> InductionObjects { get; set; } = [];

    /// <summary>The goal's offset from <see cref="BasePosition"/>.</summary>
    public Vector2 PlusPosition { get; set; }

    /// <summary>In seconds.</summary>
    public float Duration { get; set; }

    public void Induction()
    {
        var goal = BasePosition.WorldPosition + PlusPosition;
        foreach (var place in InductionObjects)
        {
            place.MoveToWorld(goal, Duration).With(Ease.InQuad);
        }
    }
}
