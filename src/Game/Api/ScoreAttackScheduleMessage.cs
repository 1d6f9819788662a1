namespace Quillfen.Game.Data;

/// <summary>The schedule of the regular score attack has arrived; screens that opened before it draw themselves again.</summary>
public sealed record ScoreAttackScheduleMessage;
