namespace Quillfen.Game.Quest.BoostItem;

/// <summary>The popup in which the player chooses the boost items for a quest.</summary>
public sealed class BoostItemUseWindow : WindowBase
{
    [Fill] public BoostItemUsePresenter Presenter { get; set; } = null!;

    public int QuestId { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        QuestId = message.Read("questId", 0);
        BeforeOpenWindow();
    }

    // Not in Initialization: the window can close itself only once it lies on the stack.
    public override Task InitializationAsync(WindowMessage message)
    {
        if (QuestMaster.Find(QuestId) is not { BoostItems.Count: > 0 } quest)
        {
            Close();
            return Task.CompletedTask;
        }

        Presenter.Initialization(quest, message.Read<List<BoostItemUseSetting>>("setting", []));
        return OpenWindowAction();
    }
}
