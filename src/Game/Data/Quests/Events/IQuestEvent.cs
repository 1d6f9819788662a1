using Quillfen.Game.Quest;

namespace Quillfen.Game.Data;

public enum EventType
{
    None = 0,
    TeamEdit = 1,
    Adv = 2,
    Battle = 3,
    General = 4,
    ContinuousBattle = 5,
}

/// <summary>One step of a quest. The server sends the steps one at a time.</summary>
public interface IQuestEvent
{
    /// <summary>Opens the scene in which the step is played.</summary>
    void StartEvent(QuestSceneController controller);
}
