namespace Quillfen.Game.Data;

/// <summary>
/// The schedule of the regular score attack has arrived, after the login or with a new day; screens that offer quests draw themselves
/// again.
/// </summary>
public sealed record ScoreAttackScheduleMessage;
