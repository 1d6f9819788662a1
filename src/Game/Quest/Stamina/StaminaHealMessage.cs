namespace Quillfen.Game.Quest;

/// <summary>The player has recovered stamina with an item.</summary>
public sealed record StaminaHealMessage;
