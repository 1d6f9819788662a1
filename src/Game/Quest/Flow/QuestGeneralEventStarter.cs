namespace Quillfen.Game.Quest;

/// <summary>
/// The controller of the scene in which a quest opens any window. That window lowers the overlay and ends the event.
/// </summary>
public sealed class QuestGeneralEventStarter : SceneBehaviour
{
    public string OpenPrefabAddress { get; private set; } = "";

    public JToken? PrefabArgument { get; private set; }

    protected override void Initialization()
    {
        OpenPrefabAddress = Arguments.Read("openPrefab", "");
        PrefabArgument = Arguments.Read<JToken?>("prefabArgument", null);
        IsCompleteInitialization = OpenPrefabAddress.Length > 0;
    }

    protected override Task InternalStartProcessing()
    {
        WindowMessage.CreateQuestGeneralWindowMessage(
            SceneName, OpenPrefabAddress, PrefabArgument ?? JValue.CreateNull(), OpenWindowType.OpenWindow).Publish();
        return Task.CompletedTask;
    }
}
