namespace Quillfen.Game.Questselect;

/// <summary>Leads to a group of quests; it is veiled while the group has nothing to play.</summary>
public sealed class QuestGroupButton : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public SceneObject ButtonOffObject { get; set; } = null!;

    public void SetButtonInteractable(bool interactable)
    {
        Button.Interactable = interactable;
        ButtonOffObject.ActiveSelf = !interactable;
    }
}
