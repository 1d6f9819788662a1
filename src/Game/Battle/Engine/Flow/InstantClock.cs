/*
 * Finishes every wait at once, so no real time passes; Until throws if its condition does not
 * already hold when checked.
 */
namespace Quillfen.Game.Battle;

/// <summary>The clock of a headless battle.</summary>
public class InstantClock : IBattleClock
{
    public Task Delay(int milliseconds) => Task.CompletedTask;

    public Task Frames(int count) => Task.CompletedTask;

    public virtual Task Until(Func<bool> condition) =>
        condition() ? Task.CompletedTask : throw new InvalidOperationException("Nobody goes on with the battle.");
}
