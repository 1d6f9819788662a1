namespace Quillfen.Game.Data;

/// <summary>One step of a quest, which opens a scene of its own.</summary>
public interface IQuestEvent;
