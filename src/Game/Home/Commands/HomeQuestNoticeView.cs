namespace Quillfen.Game.Home;

/// <summary>The server's line of news on the quest button, shown during its term.</summary>
public sealed class HomeQuestNoticeView : Component
{
    [Fill] public TypesetTextSetter QuestNotice { get; set; } = null!;

    protected override void OnStarted() => Draw().Forget();

    private async Task Draw()
    {
        Object.ActiveSelf = false;
        if (await ServerDataCacher.GetQuestNotice(reload: false).EndWith(this) is { } notice && notice.IsInTerm())
        {
            QuestNotice.ChangeTextKey(notice.NoticeTextKey);
            Object.ActiveSelf = true;
        }
    }
}
