namespace Quillfen.Game.Web;

/// <summary>The network error window. The player's answer applies to all failed requests that are waiting.</summary>
public sealed class WebErrorWindowPresenter : Component
{
    [Fill] public Text CauseText { get; set; } = null!;
    [Fill] public Text ReasonText { get; set; } = null!;
    [Fill] public Button RetryButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Button TitleButton { get; set; } = null!;

    /// <summary>Does nothing while the window is open.</summary>
    /// <param name="type">Which button stands beside Retry: Cancel or GoTitle.</param>
    public void Open(string cause, string reason, WebOperation type)
    {
        if (Object.ActiveSelf)
        {
            return;
        }

        CauseText.Value = cause;
        ReasonText.Value = reason;
        if (type is WebOperation.Cancel or WebOperation.GoTitle)
        {
            CancelButton.Object.ActiveSelf = type == WebOperation.Cancel;
            TitleButton.Object.ActiveSelf = type == WebOperation.GoTitle;
        }

        Object.ActiveSelf = true;
    }

    /// <summary>An open loading overlay stays open, because the operation behind it continues.</summary>
    public void SendRetryMessage()
    {
        Messenger.Publish(WebErrorMessage.RetryMessage);
        Close(isLoadClose: !LoadManager.Instance.Loading);
    }

    public void SendCancelMessage()
    {
        Messenger.Publish(WebErrorMessage.CancelMessage);
        Close(isLoadClose: true);
    }

    public void SendTitleMessage()
    {
        Messenger.Publish(WebErrorMessage.GoTitleMessage);
        Close(isLoadClose: true);
    }

    protected override void OnCreated()
    {
        RetryButton.OnClickAsObservable().Subscribe(_ => SendRetryMessage()).AddTo(this);
        CancelButton.OnClickAsObservable().Subscribe(_ => SendCancelMessage()).AddTo(this);
        TitleButton.OnClickAsObservable().Subscribe(_ => SendTitleMessage()).AddTo(this);
    }

    private void Close(bool isLoadClose)
    {
        Messenger.Publish(new LoadMessage(isLoadClose, displayTips: false));
        Object.ActiveSelf = false;
    }
}
