namespace Quillfen.Game.Office.Spine;

public enum PositionType
{
    /// <summary>Staff.</summary>
    Random = 0,
    FixedGuest = 1,
    FixedEvent = 2,
}

/// <summary>A quarter of the floor, or all of it.</summary>
public enum OfficeSpinePositionDirection
{
    Free = 0,
    LeftUp = 1,
    LeftDown = 2,
    RightUp = 3,
    RightDown = 4,
}

/// <summary>A rule for where somebody stands, in world units from the middle of the floor. A smaller y is nearer.</summary>
public interface ISpinePosition
{
    Vector2 GetPosition();
}

/// <summary>The visitor's place, by the door.</summary>
public sealed class OfficeSpineFixedPosition : ISpinePosition
{
    public Vector2 GetPosition() => new(-1.7f, -2.5f);
}

public sealed class OfficeSpineRandomPosition(OfficeSpinePositionDirection direction) : ISpinePosition
{
    public static readonly Vector2 MinVector2 = new(-2, -2), MaxVector2 = new(2, 2);

    public Vector2 GetPosition() => direction switch
    {
        OfficeSpinePositionDirection.LeftUp => Between(Vector2.Zero, new(MinVector2.X, MaxVector2.Y)),
        OfficeSpinePositionDirection.LeftDown => Between(Vector2.Zero, MinVector2),
        OfficeSpinePositionDirection.RightUp => Between(Vector2.Zero, MaxVector2),
        OfficeSpinePositionDirection.RightDown => Between(Vector2.Zero, new(MaxVector2.X, MinVector2.Y)),
        _ => Between(MinVector2, MaxVector2),
    };

    private static Vector2 Between(Vector2 corner, Vector2 opposite) =>
        corner + ((opposite - corner) * new Vector2(Chance.Source.NextSingle(), Chance.Source.NextSingle()));
}

/// <summary>Hands out the places of one room: each quarter of the floor goes to one member of the staff.</summary>
public sealed class SpinePositionFactory
{
    private const int Draws = 64;

    /// <summary>Two figures this far apart, sideways or in depth, leave each other's faces free.</summary>
    private static readonly Vector2 Distance = new(1.3f, 1.6f);

    /// <summary>Left of and behind this point the office's first extension has cushions.</summary>
    private static readonly Vector2 Cushions = new(-0.6f, 1.5f);

    /// <summary>The visitor's place is kept free from the start.</summary>
    private readonly List<Vector2> _taken = [new OfficeSpineFixedPosition().GetPosition()];
    private readonly List<OfficeSpinePositionDirection> _unused =
    [
        OfficeSpinePositionDirection.LeftDown, OfficeSpinePositionDirection.LeftUp,
        OfficeSpinePositionDirection.RightDown, OfficeSpinePositionDirection.RightUp,
    ];

    /// <summary>The first drawn point that keeps its distance from everybody, or else the one that comes closest to it.</summary>
    public Vector2 TakePoint(PositionType positionType)
    {
        var rule = CreateSpinePosition(positionType);
        var point = Enumerable.Range(0, Draws).Select(_ => rule.GetPosition()).MaxBy(Clearance);
        _taken.Add(point);
        return point;
    }

    private ISpinePosition CreateSpinePosition(PositionType positionType) =>
        positionType == PositionType.Random ? new OfficeSpineRandomPosition(GetRandomPosition()) : new OfficeSpineFixedPosition();

    private OfficeSpinePositionDirection GetRandomPosition()
    {
        var direction = _unused.Count == 0 ? OfficeSpinePositionDirection.Free : UniUtility.GetRandom(_unused);
        _unused.Remove(direction);
        return direction;
    }

    /// <summary>From 0, on somebody's feet or the cushions, to 1, clear of everybody.</summary>
    private float Clearance(Vector2 point) => point.X < Cushions.X && point.Y > Cushions.Y
        ? 0
        : _taken.Select(other => Vector2.Abs(point - other) / Distance).Min(gap => Math.Min(Math.Max(gap.X, gap.Y), 1));
}
