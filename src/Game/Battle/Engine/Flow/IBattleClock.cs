namespace Quillfen.Game.Battle;

/// <summary>All waiting by the rules goes through this clock, so that a headless battle can skip it.</summary>
public interface IBattleClock
{
    Task Delay(int milliseconds);

    Task Frames(int count);

    /// <summary>Completes when the condition becomes true; other code must make it so.</summary>
    Task Until(Func<bool> condition);
}
