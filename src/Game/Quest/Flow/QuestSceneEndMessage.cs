namespace Quillfen.Game.Quest;

/// <summary>The scene of a quest event has ended. A true result lets the quest go on.</summary>
public record QuestSceneEndMessage(bool Result, QuestEventResultBase? EventResult);
