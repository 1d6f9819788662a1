namespace Quillfen.Game.Questselect;

/// <summary>The chapters of a quest group in a carousel, above the quests of the chosen one.</summary>
public sealed class QuestSelectWindow : WindowBase
{
    [Fill] public QuestSelectPresenter Presenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        await FollowDays();
        var model = new QuestSelectChapterModel((QuestGroupType)message.Read<int>("type"), message.Read("chapterId", 0));
        if (model.CanDisplayChapters.Count == 0)
        {
            // The group's last chapter may have ended since the opener was drawn.
            Close();
            return;
        }

        Messenger.Publish(new BaseBackGroundMessage(false));
        await Presenter.Initialization(model, message.Read("fromPortal", false));
        Presenter.BringIntoView(message.Read("questId", 0));
        Audio.StopVoice();
    }

    public override void OnEnableAction(WindowMessage message) => Presenter.OnEnableAction();
}
