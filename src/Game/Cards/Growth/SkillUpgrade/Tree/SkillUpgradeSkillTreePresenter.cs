/*
 * Runs the skill tree screen of one hero. Initialization builds the mediator from the hero's
 * skills, and the drawers and the drag limits all work from it. After that, messages drive the
 * screen: a node click moves the tree to the entry, stops dragging and opens one of two boards,
 * and a close message undoes this and redraws. Initialization must come before ReDraw or any
 * click, since these need CardId and the views or the mediator.
 */
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Draws a hero's trees, lets them be dragged, and opens a board for the entry that is tapped.</summary>
public sealed class SkillUpgradeSkillTreePresenter : NodeTreePresenter
{
    /// <summary>Where a tapped entry comes to rest, above the board: world units over the middle of the screen.</summary>
    public const float FocusHeight = 1.7f;

    private const float FocusSeconds = 0.2f;

    private Tween? _focusing;

    /// <summary>Where the tree stood before a board moved it.</summary>
    private float? _heightBefore;

    [Fill] public Text Title { get; set; } = null!;
    [Fill] public HeroSimpleIconObject HeroIconObject { get; set; } = null!;
    [Fill] public SkillTreeNodeDrawer NodeDrawer { get; set; } = null!;
    [Fill] public SkillTreeLineDrawer LineDrawer { get; set; } = null!;
    [Fill] public SkillUpgradeSlotDrawer SlotDrawer { get; set; } = null!;

    /// <summary>The board for an entry that is not learned yet.</summary>
    [Fill] public SkillUpgradePowerUpPresenter PowerUpPresenter { get; set; } = null!;

    /// <summary>The board for a learned entry.</summary>
    [Fill] public SkillUpgradePowerUpPresenter ReleaseSkillPresenter { get; set; } = null!;

    /// <summary>The base node's place for each active skill.</summary>
    public List<Vector2> SkillStartPositions { get; set; } = [];

    public int CardId { get; private set; }

    public SkillTreeMediator Mediator { get; private set; } = null!;

    /// <summary>
    /// Looked up anew on each read, so a redraw does not work with a card kept from earlier.
    /// </summary>
    private UserHeroCard Card => OwnCards.Hero(CardId);

    public async Task Initialization(int cardId)
    {
        // Must be set first, because Card on the next line reads it.
        CardId = cardId;
        var card = Card;
        Title.Value = GameText.Get("UI_SKILL_TREE_HERO_TITLE", card.Name);
        SlotDrawer.DrawOnlyNow(card);
        Mediator = CreateMediator(card.Master!.GetSkills(card).ConvertAll(skill => skill.SkillId));
        LineDrawer.DrawLines(Mediator, card);
        RestrictDragObjectPosition(Mediator);
        await Task.WhenAll(HeroIconObject.CreateIconAsync(cardId), NodeDrawer.DrawNode(Mediator, card));
        // The order of the two checks matters: TakeFirstLook also records the look, so it runs
        // only for a hero with nothing learned.
        if (card.SkillUpgradeStatus.AchievedSkillEntryIds.Count == 0 && new OpenedTrees().TakeFirstLook(card.StockId))
        {
            // Not awaited, so that Initialization finishes without waiting for the bulbs.
            NodeDrawer.LightFirstBulbs(card).Forget();
        }
    }

    public void ReDraw()
    {
        var card = Card;
        NodeDrawer.ReDraw(card);
        LineDrawer.ReDraw(card);
        SlotDrawer.DrawOnlyNow(card);
        PowerUpPresenter.Redraw();
    }

    /// <summary>
    /// The upper limit brings the deepest generation up to FocusHeight: if that node stands at -5,
    /// the tree can rise by 1.7 + 5 = 6.7.
    /// </summary>
    public void RestrictDragObjectPosition(SkillTreeMediator mediator) =>
        Restricter.SetDragPositionOnlyVertical(Vector2.Zero, new Vector2(0, FocusHeight - mediator.GetMaxGenPosition().Y));

    public void DragToCenter(ITreeNode node) => MoveTo(FocusHeight - Mediator.GetNodePosition(node).Y);

    protected override void OnCreated()
    {
        PowerUpPresenter.Interrupted += () => SlotDrawer.DrawOnlyNow(Card);
        Messenger.Receive<NodeClickMessage>().Subscribe(message => OpenBoard(message.NodeId)).AddTo(this);
        Messenger.Receive<PowerUpCloseMessage>().Subscribe(_ => CloseBoard()).AddTo(this);
    }

    /// <summary>
    /// Skills and start positions are paired by index, so SkillStartPositions needs at least as
    /// many places as the hero has skills; otherwise the indexer throws.
    /// </summary>
    private SkillTreeMediator CreateMediator(List<int> skillIds) => new(
        SkillTreeNodeManager.OfSkills(skillIds),
        [.. skillIds.Select((id, index) => new NodePositionDecider(SkillStartPositions[index], NodeHeightPadding, NodeWidthPadding, id))]);

    private void MoveTo(float height)
    {
        // Stops a move still under way, so that two tweens do not pull the tree to different
        // heights.
        _focusing?.Cancel();
        _focusing = DragPosition.MoveToY(height, FocusSeconds);
    }

    private void OpenBoard(int nodeId)
    {
        // Only the first click stores the height. A further click before closing would otherwise
        // save the focused position, and the tree would not return to where the player left it.
        _heightBefore ??= DragPosition.Position.Y;
        DragToCenter(Mediator.NodeManager.GetNode(nodeId)!);
        DragHandler.SetEnable(false);
        var isLearned = Card.SkillUpgradeStatus.AchievedSkillEntryIds.Contains(nodeId);
        (isLearned ? ReleaseSkillPresenter : PowerUpPresenter).Open(nodeId, CardId);
    }

    private void CloseBoard()
    {
        // The message does not tell which board was open, so both are closed.
        ReleaseSkillPresenter.Close();
        PowerUpPresenter.Close();
        ReDraw();
        DragHandler.SetEnable(true);
        // Null when no board has moved the tree; it then stays where it is.
        if (_heightBefore is { } height)
        {
            MoveTo(height);
            _heightBefore = null;
        }
    }
}
