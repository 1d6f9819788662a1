/*
 * Shows one present and receives it when its button is tapped. The row is drawn again for other
 * presents, so the tap handler is attached once and uses the id that the last DrawBanner stored.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game;

/// <summary>One row of the present box.</summary>
public sealed class MessageBanner : Component
{
    private readonly LatestLoad _latest = new();
    private int _messageId;

    [Fill] public RewardDrawer RewardDrawer { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Message { get; set; } = null!;
    [Fill] public Text Limit { get; set; } = null!;
    [Fill] public Button GetButton { get; set; } = null!;
    [Fill] public SceneObject ReceivedMask { get; set; } = null!;

    public async Task DrawBanner(UserMessage message, bool received)
    {
        _messageId = message.MessageId;
        Title.Value = message.Subject;
        Message.Value = message.Body;
        // A null or empty limit leaves the line blank, without a label that has nothing after it.
        Limit.Value = message.GetReceiveLimit() is { Length: > 0 } limit ? $"{GameText.Get("UI_RECEIPT_DEADLINE")}:{limit}" : "";
        ReceivedMask.ActiveSelf = received;
        GetButton.Interactable = !received;

        // The row may have been recycled for another present by the time its icons are made.
        await _latest.Begin().Await(RewardDrawer.SetInstance());
        RewardDrawer.DrawIcon(message.Reward, isDrawValue: false);
    }

    public async Task ExecApiCall()
    {
        // The id is read as the request starts, so redrawing the row for another present meanwhile
        // doesn't change which one is received.
        var rewards = await MessageAPIConnector.GetMessageReward(_messageId).EndWith(this);
        WindowMessage.CreateItemGetWindow(SceneName, rewards).Publish();
    }

    protected override void OnCreated() => GetButton.OnTap(this, ExecApiCall);
}
