namespace Quillfen.Game.Battle;

/// <summary>All waiting by the rules goes through this clock, so that a headless battle can skip it.</summary>
public interface IBattleClock
{
    Task Delay(int milliseconds);

    Task Frames(int count);

    /// <summary>Completes when the condition becomes true; other code must make it so.</summary>
    Task Until(Func<bool> condition);
}

/// <summary>The clock of a headless battle.</summary>
public class InstantClock : IBattleClock
{
    public Task Delay(int milliseconds) => Task.CompletedTask;

    public Task Frames(int count) => Task.CompletedTask;

    public virtual Task Until(Func<bool> condition) =>
        condition() ? Task.CompletedTask : throw new InvalidOperationException("Nobody goes on with the battle.");
}
