namespace Quillfen.Game.Battle;

/// <summary>Everything that the rules wait for. A battle that is not shown waits for nothing.</summary>
public interface IBattleClock
{
    Task Delay(int milliseconds);

    Task Frames(int count);

    /// <summary>Ends when the condition holds, which is for somebody else to bring about.</summary>
    Task Until(Func<bool> condition);
}

/// <summary>The clock of a battle without a screen.</summary>
public class InstantClock : IBattleClock
{
    public Task Delay(int milliseconds) => Task.CompletedTask;

    public Task Frames(int count) => Task.CompletedTask;

    public virtual Task Until(Func<bool> condition) =>
        condition() ? Task.CompletedTask : throw new InvalidOperationException("Nobody goes on with the battle.");
}
