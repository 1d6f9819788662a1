using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>The board that slides up over the tree: what an entry changes, what that costs, and the button that does it.</summary>
public sealed class SkillUpgradePowerUpPresenter : Component
{
    /// <summary>Pixels above the middle of the screen.</summary>
    private const float OpenY = -232, ClosedY = -910;
    private const float SlideSeconds = 0.2f;

    private readonly List<RankUpItemValueView> _icons = [];
    private Tween? _slide;

    /// <summary>A change was given up, perhaps half done; the board stays open.</summary>
    public event Action? Interrupted;

    public enum ButtonType
    {
        /// <summary>Opens a slot, then learns the entry.</summary>
        PowerUpGetSlot = 0,
        PowerUpUseSlot = 1,
        Remove = 2,
    }

    [Fill] public Place TweenTransform { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public SkillChangeView ChangeView { get; set; } = null!;
    [Fill] public ScrollArea ChangeScroll { get; set; } = null!;

    /// <summary>Shown for a change that needs no new slot.</summary>
    [Fill] public SceneObject SkillUpgradeSlotArea { get; set; } = null!;
    [Fill] public SkillUpgradeSlotDrawer SlotDrawer { get; set; } = null!;

    /// <summary>The price of the next slot, with the way to the store.</summary>
    [Fill] public SceneObject RankUpArea { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;
    [Fill] public Template ItemIcon { get; set; } = null!;

    /// <summary>Shown while an entry before this one is missing.</summary>
    [Fill] public SceneObject CanNotUpgradeDescription { get; set; } = null!;

    /// <summary>The text keys over the skill as it is and as it would be.</summary>
    public string BeforeSkillName { get; set; } = "";
    public string AfterSkillName { get; set; } = "";

    public string PowerUpSeAddress { get; set; } = "";

    public string PowerDownSeAddress { get; set; } = "";

    public int NodeId { get; private set; }

    public int CardId { get; private set; }

    /// <summary>Set from OK or Cancel on: an open board takes one answer.</summary>
    public bool IsPushButton { get; private set; }

    public ButtonType NowButtonType { get; private set; }

    public static bool CheckSkillUpgrade(UserHeroCard card) => GetSlotCost(card).TrueForAll(item => item.IsNeedValueHaving);

    public void Open(int nodeId, int cardId)
    {
        IsPushButton = false;
        TweenTransform.Object.ActiveSelf = true;
        DrawBoard(nodeId, cardId);
        ChangeScroll.Offset = Vector2.Zero;
        SlideTo(OpenY);
    }

    public void Close()
    {
        IsPushButton = true;
        SlideTo(ClosedY).Then(() => TweenTransform.Object.ActiveSelf = false);
    }

    /// <summary>A closing board keeps its picture; it is drawn again when it opens.</summary>
    public void Redraw()
    {
        if (NodeId != 0 && !IsPushButton)
        {
            DrawBoard(NodeId, CardId);
        }
    }

    public void DrawBoard(int nodeId, int cardId)
    {
        (NodeId, CardId) = (nodeId, cardId);
        var card = OwnCards.Hero(cardId);
        var entry = SkillUpgradeMaster.Find(nodeId) ?? throw new ArgumentException($"There is no entry {nodeId}", nameof(nodeId));
        var status = new SkillTreeNode(entry).GetStatus(card);
        NowButtonType = status == NodeStatus.Achieved ? ButtonType.Remove
            : card.SkillUpgradeStatus.UnusedNum < 1 ? ButtonType.PowerUpGetSlot
            : ButtonType.PowerUpUseSlot;

        Icon.Picture = entry.IconAddress;
        Description.Value = entry.Description;
        ChangeView.SetTitle(GameText.Get(BeforeSkillName), GameText.Get(AfterSkillName));
        DrawChange(entry, card);
        DrawCost(card, isReachable: status != NodeStatus.CanNotAchieved);
    }

    protected override void OnCreated()
    {
        OKButton.OnTap(this, Decide);
        CancelButton.OnTap(this, () =>
        {
            if (!IsPushButton)
            {
                Messenger.Publish(new PowerUpCloseMessage());
            }
        });
    }

    private Tween SlideTo(float y)
    {
        _slide?.Cancel();
        return _slide = TweenTransform.MoveToY(y, SlideSeconds);
    }

    private void DrawChange(SkillUpgradeMaster entry, UserHeroCard card)
    {
        var skill = SkillMaster.Find(entry.SkillId)!;
        if (NowButtonType == ButtonType.Remove)
        {
            var (kept, removed) = (card.AfterRemoveStatusSkillUpgradeIds(NodeId), card.RemoveStatusSkillUpgradeIds(NodeId));
            ChangeView.DrawOrangeSkills(skill, card, kept, removed, []);
            SlotDrawer.DrawChangeValue(card, -removed.Count, 0);
            return;
        }

        // An entry out of reach is previewed with all that leads to it.
        var achieved = card.SkillUpgradeStatus.AchievedSkillEntryIds;
        List<int> added = [.. (entry.GetAllConditionEntryIds() ?? []).Except(achieved), NodeId];
        ChangeView.DrawOrangeSkills(skill, card, [.. achieved, .. added], [], added);
        SlotDrawer.DrawChangeValue(card, 1, 0);
    }

    private void DrawCost(UserHeroCard card, bool isReachable)
    {
        var needsSlot = NowButtonType == ButtonType.PowerUpGetSlot;
        CanNotUpgradeDescription.ActiveSelf = !isReachable;
        SkillUpgradeSlotArea.ActiveSelf = isReachable && !needsSlot;
        RankUpArea.ActiveSelf = isReachable && needsSlot;
        OKButton.Interactable = isReachable && (!needsSlot || CheckSkillUpgrade(card));
        DrawRankUpItem(RankUpArea.ActiveSelf ? GetSlotCost(card) : []);
    }

    private void DrawRankUpItem(List<CardSkillUpgradeItem> cost)
    {
        _icons.DestroyAndClear();
        foreach (var item in cost)
        {
            _icons.Add(ItemIcon.Create<RankUpItemValueView>(IconArea));
            _icons[^1].Draw(item);
        }
    }

    private async Task Decide()
    {
        if (IsPushButton)
        {
            return;
        }

        IsPushButton = true;
        var (nodeId, removes) = (NodeId, NowButtonType == ButtonType.Remove);
        if (await Send(OwnCards.Hero(CardId)).WasGivenUp())
        {
            // The slot may have been opened by now, and another try must not buy a second one.
            IsPushButton = false;
            Redraw();
            Interrupted?.Invoke();
            return;
        }

        Audio.PlaySE(removes ? PowerDownSeAddress : PowerUpSeAddress);
        Messenger.Publish(new PowerUpCloseMessage(removes ? null : nodeId));
    }

    private async Task Send(UserHeroCard card)
    {
        var wanted = NowButtonType == ButtonType.Remove
            ? card.AfterRemoveStatusSkillUpgradeIds(NodeId)
            : [.. card.SkillUpgradeStatus.AchievedSkillEntryIds, NodeId];
        if (NowButtonType == ButtonType.PowerUpGetSlot)
        {
            await UpgradeAPIConnector.OpenSkillUpgradeSlot(card).EndWith(this);
        }

        await UpgradeAPIConnector.UpgradeSkill(card, wanted).EndWith(this);
    }

    private static List<CardSkillUpgradeItem> GetSlotCost(UserHeroCard card) =>
        card.Master!.GetCardSkillUpgradeItem(card.SkillUpgradeStatus.OpenedNum);
}
