namespace Quillfen.SceneManagement;

/// <summary>The controller of a scene that plays one quest event; it receives that event instead of arguments.</summary>
public abstract class QuestSceneBehaviour : SceneBehaviour
{
    public IQuestEvent? QuestEvent { get; private set; }

    protected override bool IsHandedOver => QuestEvent != null;

    public override void Init(SceneMessage message) => QuestEvent = message.QuestEvent;
}
