/*
 * Blends one value from what the getter returns at the start to a fixed goal, and passes each
 * result to the setter.
 */
namespace Quillfen.Engine;

internal sealed class ValueTween<T>(object owner, float seconds, Func<T> get, Action<T> set, T goal)
    : Tween(owner, seconds)
{
    private static readonly Func<T, T, float, T> Between = Interpolation<T>.Between;

    private T _from = default!;

    private protected override void Start() => _from = get();

    /// <summary>
    /// At exactly 1 the goal itself is set, so rounding in the blend cannot leave the value
    /// slightly off.
    /// </summary>
    private protected override void Show(float way) => set(way == 1 ? goal : Between(_from, goal, way));
}
