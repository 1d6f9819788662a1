namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>An entry of the tree was tapped.</summary>
public sealed record NodeClickMessage(int NodeId);

/// <summary>The board closes.</summary>
/// <param name="PowerUpNodeId">The entry that was just learned; null after a removal or without a change.</param>
public sealed record PowerUpCloseMessage(int? PowerUpNodeId = null);
