/*
 * Lists either the waiting or the received presents through one Draw method, to which each tab
 * passes its messages, the received flag and the text for an empty list. Initialization attaches
 * the handlers and ends in OnEnableAction, which sets the receive-all button and goes back to the
 * waiting tab.
 */
namespace Quillfen.Game;

/// <summary>The two tabs of the present box and its receive-all button. It keeps no presents: every drawing reads the table.</summary>
public sealed class MessageBoardPresenter : Component
{
    private const float RowHeight = 160;

    /// <summary>The tab of the presents that wait.</summary>
    [Fill] public Toggle Message { get; set; } = null!;
    [Fill] public Toggle Received { get; set; } = null!;
    [Fill] public Button AllGetButton { get; set; } = null!;
    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public TypesetTextSetter EmptyMessage { get; set; } = null!;

    public void Initialization()
    {
        Message.OnTap(this, DrawNotReceiveBanner);
        Received.OnTap(this, DrawReceivedBanner);
        AllGetButton.OnTap(this, ExecAllGet);
        OnEnableAction();
    }

    /// <summary>A receipt shows here, when its popup has closed.</summary>
    public void OnEnableAction()
    {
        AllGetButton.Interactable = CheckAllGet();
        DrawNotReceiveBanner();
    }

    /// <summary>
    /// Asks for waiting presents whichever tab is shown, so the button can stay usable over the
    /// received list.
    /// </summary>
    public static bool CheckAllGet() => UserMessage.GetNotReceivedMessages().Count > 0;

    public void DrawNotReceiveBanner()
    {
        // OnEnableAction comes here without a tap, possibly while the received tab is on, so the
        // toggle has to be set in code.
        Message.IsOn = true;
        Draw(UserMessage.GetNotReceivedMessages(), received: false, "UI_NO_PRESENT_TO_RECEIVE");
    }

    public void DrawReceivedBanner() => Draw(UserMessage.GetReceivedLog(), received: true, "UI_NO_PRESENT_TO_DISPLAY");

    public async Task ExecAllGet()
    {
        var rewards = await MessageAPIConnector.GetAllMessageRewards().EndWith(this);
        WindowMessage.CreateItemGetWindow(SceneName, CompositeRewardFactory.AddUp(rewards)).Publish();
    }

    private void Draw(List<UserMessage> messages, bool received, string emptyKey)
    {
        EmptyMessage.ChangeTextKey(emptyKey);
        EmptyMessage.Object.ActiveSelf = messages.Count == 0;
        // The drawings aren't awaited: each row writes its texts at once and adds its icon later.
        // The lambda captures the received flag, so rows filled later still get the state of this
        // drawing.
        List.Show<MessageBanner, UserMessage>(
            Row, RowHeight, messages, (row, message) => row.DrawBanner(message, received).Forget());
    }
}
