namespace Quillfen.Game.Framework;

/// <summary>Shows a quest's description before the quest starts.</summary>
public class QuestSelectedWindow : WindowBase;
