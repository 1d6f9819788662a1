namespace Quillfen.Game.Questselect;

/// <summary>What the quest select window shows of one chapter below the carousel.</summary>
public abstract class QuestSelectorBase : Component
{
    /// <summary>Called each time the carousel turns to a chapter of this kind.</summary>
    public abstract void Initialization(ChapterMaster chapter);

    /// <summary>Called when the window is on top again.</summary>
    public virtual void OnEnableAction() { }

    /// <summary>Called for the quest from which the player comes back. One that isn't listed changes nothing.</summary>
    public virtual void BringIntoView(int questId) { }
}
