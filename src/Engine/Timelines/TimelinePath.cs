/*
 * Places one object on a timed route. Goals' names are resolved once, in the constructor, and
 * their positions are read anew at each Show, so a moving goal is followed. Begin stores the
 * position that "start" stands for.
 */
using System.Numerics;

namespace Quillfen.Engine;

/// <summary>
/// Moves an object along a path through the timeline's objects, at their current positions. "start" is its initial
/// position.
/// </summary>
internal sealed class TimelinePath
{
    private const string Start = "start";

    private readonly Place _moved;
    /// <summary>
    /// In ascending time, as Show stops at the first later station; a null Goal means "start".
    /// </summary>
    private readonly (float At, Place? Goal, Ease Ease)[] _stations;
    private Vector2 _start;

    public TimelinePath(List<TimelineStation> way, SceneObject player, Place moved)
    {
        _moved = moved;
        _stations = [.. way.Select(station => (station.At, Find(player, station.Goal), station.Ease))];
        Begin();
    }

    public void Begin() => _start = _moved.WorldPosition;

    public void Show(float time)
    {
        var next = 0;
        while (next < _stations.Length && _stations[next].At <= time)
        {
            next++;
        }

        // Before the first station the object stays where it is.
        if (next == 0 || !_moved.Object.IsAlive)
        {
            return;
        }

        var last = _stations[next - 1];
        var position = Position(last.Goal);
        if (next < _stations.Length)
        {
            var (at, goal, ease) = _stations[next];
            // With stations at 1 s and 3 s, time 2 gives the ease (2 - 1) / (3 - 1) = 0.5. The
            // divisor is above zero, as last.At <= time < at.
            position += (Position(goal) - position) * ease.At((time - last.At) / (at - last.At));
        }

        _moved.WorldPosition = position;
    }

    private Vector2 Position(Place? goal) => goal?.WorldPosition ?? _start;

    private static Place? Find(SceneObject player, string name) => name == Start
        ? null
        : (player.FindChild(name) ?? throw new InvalidDataException($"'{player.Name}' has no '{name}' on its way")).Place;
}
