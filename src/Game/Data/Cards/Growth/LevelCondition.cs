namespace Quillfen.Game.Data;

/// <param name="ReachLevel">The level that an experience total reaches.</param>
/// <param name="NextExp">The experience missing to the next level; 0 or less at the end of the last one.</param>
public readonly record struct LevelCondition(int ReachLevel, int NextExp);
