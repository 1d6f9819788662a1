/*
 * Draws one lender and publishes a SupportSelectMessage when the row is tapped, which
 * BattleSupportSelectWindow turns into its closing message. DrawBanner stores the lender and
 * element that the tap handler reads later, so it must have run before a tap. It sets the marks,
 * names and points on every call, so a row can be drawn again for another lender without keeping
 * traces of the last.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Quest;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.Questselect;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Support;

/// <summary>A row of the support list. A tap on it, or on one of its cards, borrows the hero.</summary>
public class BattleSupportBanner : Component
{
    [Fill] public SupportBannerView SupportBannerView { get; set; } = null!;
    [Fill] public Button BannerButton { get; set; } = null!;
    [Fill] public Panel Banner { get; set; } = null!;
    [Fill] public SceneObject FriendPointLabel { get; set; } = null!;
    [Fill] public Text FriendPoint { get; set; } = null!;
    [Fill] public SceneObject IsFriendMark { get; set; } = null!;
    [Fill] public SceneObject IsNPCMark { get; set; } = null!;
    [Fill] public Text NPCName { get; set; } = null!;

    public SupportUserData SupportData { get; private set; } = null!;
    public Element SupportElement { get; private set; }

    public Task DrawBanner(
        SupportUserData data, Element supportElement, List<QuestBonusBase>? questBonusBases, IconInfoType infoType,
        ISupportSelectorSort? sort)
    {
        (SupportData, SupportElement) = (data, supportElement);
        DrawOwner(data);
        // The label and the number are hidden together when the lender brings no points.
        FriendPointLabel.ActiveSelf = FriendPoint.Object.ActiveSelf = data.FriendPoint > 0;
        FriendPoint.Value = $"+{data.FriendPoint:N0}";
        return SupportBannerView.DrawSupportBanner(data, supportElement, questBonusBases, infoType, sort);
    }

    protected override void OnStarted()
    {
        // The properties are read at the time of the tap, so the message names the lender drawn
        // last.
        BannerButton.OnTap(this, () => Messenger.Publish(new SupportSelectMessage(SupportData, SupportElement)));

        // A press that is held chooses nobody.
        BannerButton.OnLongPress(() => { }).AddTo(this);
    }

    private void DrawOwner(SupportUserData data)
    {
        var isNPC = data.Owner == CardOwnerType.NPC;
        Banner.Look = isNPC ? "guest" : "paper";
        // An owner who is neither friend nor NPC gets neither mark.
        IsFriendMark.ActiveSelf = data.Owner == CardOwnerType.Friend;
        IsNPCMark.ActiveSelf = NPCName.Object.ActiveSelf = isNPC;
        NPCName.Value = data.PlayerName;
        // The name is written to NPCName for all owners, but just one of the two name texts is
        // visible.
        SupportBannerView.UserName.Object.ActiveSelf = !isNPC;
    }
}
