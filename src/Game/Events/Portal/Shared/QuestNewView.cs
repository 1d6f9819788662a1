namespace Quillfen.Game.Questselect;

/// <summary>The mark on a way that leads to a quest which the player never started.</summary>
public sealed class QuestNewView : Component
{
    public void DrawNewView(bool hasNewQuest) => Object.ActiveSelf = hasNewQuest;
}
