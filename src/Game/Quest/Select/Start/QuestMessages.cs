namespace Quillfen.Game.Questselect;

/// <summary>The player tapped a quest, or held it to see its details.</summary>
public sealed record QuestSelectMessage(int Id, bool LongTap);

/// <summary>Asks the quest screen in view to start a quest, if the player can pay for it.</summary>
public sealed record QuestStartMessage(int QuestId);

/// <summary>Asks the quest screen in view to replay the story of a cleared quest.</summary>
public sealed record QuestReplayMessage(int QuestId);
