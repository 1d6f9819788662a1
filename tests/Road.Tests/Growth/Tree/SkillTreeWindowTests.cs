/*
 * Exercises the skill tree window: learning and removing entries, buying slots with medals,
 * dragging, and long presses. OpenTree starts the game with seeded data and opens the tree, and
 * Choose taps an entry and returns the board that appears for it. The tests then compare the slot
 * counts on screen with the list of entries sent to the server. The last test needs no window and
 * checks the layout and slot prices of the trees in the master data.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Powerup.SkillUpgrade;
using Quillfen.Game.Shop;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.Growth;

/// <summary>Honori's second skill forks below <see cref="Root"/> and joins again; she has learned the root and the left branch.</summary>
public sealed class SkillTreeWindowTests : GrowthScreenTest
{
    private const int Honori = 1016, Medal = 240;
    private const int Root = 101901, Left = 101902, Right = 101905, Join = 101906;
    private const string OpenSlot = "/api/user/card/skill/open", Upgrade = "/api/user/card/skill/upgrade";
    /// <summary>
    /// Seeds name the character, 101, whereas the window is opened with the card id 1016.
    /// </summary>
    private const string NoFreeSlot = """{ "heroes": { "101": { "freeTreeSlots": 0 } } }""";

    private SkillUpgradeSkillTreePresenter Tree => Host.Scenes.FindFirst<SkillUpgradeSkillTreePresenter>()!;

    /// <summary>
    /// Learned entries over available slots as the tree itself shows them; Change reads the same
    /// pair from a board, before and after.
    /// </summary>
    private string Slots => $"{Tree.SlotDrawer.AfterValue.ShownText}/{Tree.SlotDrawer.AfterMaxValue.ShownText}";

    /// <summary>
    /// An upgrade request carries the complete list of learned entries, not just the change, so a
    /// removal sends what remains. This reads the latest request and fails if none was sent.
    /// </summary>
    private IEnumerable<int> Sent => Server.BodiesOf(Upgrade)[^1]["achievedSkillEntryIds"]!.Values<int>();

    [Fact]
    public void ATappedEntryComesAboveTheBoardAndIsLitWithAFreeSlot()
    {
        OpenTree();
        // Kept to check at the end that the tree slides back to where it was once the board has
        // closed.
        var height = Tree.DragPosition.Position.Y;
        var board = Choose(Right);
        Assert.Equal(1.7f * 113.6f, Node(Right).Place.WorldPosition.Y, 0.1f);
        Assert.Equal("2/3 3/3", Change(board));
        Assert.Contains("<color=orange>", board.ChangeView.AfterSkillDetail.Description!.Value);
        Assert.Equal(("これまで", "これから"), (board.ChangeView.BeforeTitleName.ShownText, board.ChangeView.AfterTitleName.ShownText));

        Driver.Tap(board.OKButton.Object);
        Driver.WaitUntil(() => Node(Right).Particle!.IsPlaying, "the sparks");
        Driver.Settle();
        Driver.Seconds(0.3);
        Assert.Equal([Root, Left, Right], Sent);
        Assert.Empty(Server.BodiesOf(OpenSlot));
        // The root was learned from the start, so sharing its frame picture shows that the new
        // entry is drawn as learned.
        Assert.Equal(("3/3", Node(Root).Frame.Picture), (Slots, Node(Right).Frame.Picture));
        // Join needs both branches. With Right learned it comes within reach, so its outer frame
        // lights up and the lines leading to it lose their unreached colour.
        Assert.True(Node(Join).OutFrame!.IsActive);
        Assert.All(LinesTo(Join), line => Assert.DoesNotContain(line.NotArrivalColor, line.Colors));
        Assert.False(board.OKButton.IsActive);
        Assert.Equal(height, Tree.DragPosition.Position.Y, 0.01f);
    }

    [Fact]
    public void ANewTreeLightsItsFirstBulbsOneAfterAnotherAndOnlyOnce()
    {
        Start(changes: """{ "heroes": { "101": { "tree": [] } } }""");
        // The game is started once, outside the loop, so the second opening remembers the first.
        // Then the three entries without conditions are lit at once instead of starting dark.
        foreach (var lit in new[] { 0, 3 })
        {
            Open(WindowMessage.CreateSkillTreeWindow(Scene, Honori));
            var first = Tree.NodeDrawer.TreeNodeViews.FindAll(node => node.Node is SkillTreeNode { Master.ConditionIds: null or [] });
            Assert.Equal(lit, first.Count(node => node.OutFrame!.ActiveSelf));
            Driver.Seconds(2);
            Assert.All(first, node => Assert.True(node.OutFrame!.ActiveSelf));
        }
    }

    [Fact]
    public void WithoutAFreeSlotOneIsBoughtOnceEvenWhenLearningFailsAtFirst()
    {
        OpenTree(NoFreeSlot);
        var medals = UserItem.Find(Medal).Value;
        var board = Choose(Right);
        Assert.True(board.RankUpArea.IsActive);

        // Buying the slot and learning the entry are two requests. The refusal hits the second, so
        // the slot is already paid for and the board must go from 2/3 to 3/3 without asking for
        // medals again.
        Server.RefuseNext(Upgrade);
        Driver.Tap(board.OKButton.Object);
        GiveUpRequest();
        Assert.Equal((false, "2/3 3/3", "2/3"), (board.RankUpArea.IsActive, Change(board), Slots));

        TapAndSettle("OKButton");
        Assert.Single(Server.BodiesOf(OpenSlot));
        Assert.Equal(("3/3", medals - 15), (Slots, UserItem.Find(Medal).Value));
    }

    [Fact]
    public void RemovingAnEntryTakesAllThatDependOnIt()
    {
        // Four learned entries and one free slot make five. Left and Right depend on Root and go
        // with it, while 101903 does not and stays, which gives 1/5.
        OpenTree($$"""{ "heroes": { "101": { "tree": [{{Root}}, 101903, {{Left}}, {{Right}}] } } }""");
        var board = Choose(Root);
        Assert.Equal("4/5 1/5", Change(board));

        Driver.Tap(board.OKButton.Object);
        Driver.WaitUntil(() => Slots == "1/5", "the freed slots");
        Assert.Equal([101903], Sent);
        Assert.False(Node(Root).Particle!.IsPlaying);
        Assert.All(LinesTo(Left), line => Assert.Contains(line.NotArrivalColor, line.Colors));
    }

    /// <summary>
    /// Join is out of reach because Right is not learned. In the second row the entry is in reach,
    /// but a slot costs 15 medals and the player has 14.
    /// </summary>
    [Theory]
    [InlineData(Join, null, true)]
    [InlineData(Right, """{ "heroes": { "101": { "freeTreeSlots": 0 } }, "items": { "240": 14 } }""", false)]
    public void AnEntryOutOfReachOrTooDearCanOnlyBeLookedAt(int nodeId, string? changes, bool isOutOfReach)
    {
        OpenTree(changes);
        var board = Choose(nodeId);
        Assert.Equal((false, isOutOfReach), (board.OKButton.Interactable, board.CanNotUpgradeDescription.IsActive));
        // Splitting at the colour tag gives one piece more than there are tags, so the subtraction
        // counts the highlighted places.
        Assert.Equal(isOutOfReach ? 2 : 1, board.ChangeView.AfterSkillDetail.Description!.Value.Split("<color=orange>").Length - 1);

        Driver.Tap(board.CancelButton.Object);
        // Cancelling hides the board without destroying it, and the next tap brings back the same
        // instance.
        Assert.Same(board, Choose(nodeId));
    }

    [Fact]
    public void MedalsBoughtFromTheBoardPayForTheSlot()
    {
        OpenTree("""{ "heroes": { "101": { "freeTreeSlots": 0 } }, "items": { "240": 14 } }""");
        var board = Choose(Right);
        TapAndSettle("StoreButton");
        Driver.Tap(Driver.FindAll<ProductBannerBase>().Single(row => row.Product.Product.ObjectId == Medal).Object);
        TapAndSettle("PlusButton");
        TapAndSettle("OKButton");
        TapAndSettle("DoneButton");
        Driver.Tap(Shown<WindowDestroyButton>().Object);

        TapAndSettle(board.OKButton.Object);
        // The purchase adds 5 medals to the 14 held, and the slot takes 15, leaving 4. The board
        // stays usable beneath the shop throughout.
        Assert.Equal(("3/3", 4), (Slots, UserItem.Find(Medal).Value));
    }

    [Fact]
    public void ADragFromAnEntryMovesTheTreeAsFarAsItsDeepestEntryAndOpensNothing()
    {
        OpenTree();
        // The drag begins on an entry, which must not count as a tap on it. The tree stops when
        // Join reaches the height a chosen entry is moved to.
        Driver.Drag(GameDriver.ScreenPoint(Node(Join).Object), GameDriver.ScreenPoint(Tree.Title.Object));
        Driver.Settle();
        Assert.Equal(1.7f * 113.6f, Node(Join).Place.WorldPosition.Y, 0.1f);
        Assert.Empty(Driver.FindAll("OKButton"));
    }

    [Fact]
    public void ATapOnAnotherEntryOnlyClosesTheOpenBoard()
    {
        OpenTree();
        var board = Choose(Right);
        Driver.TapAt(GameDriver.ScreenPoint(Node(Left).Object));
        Driver.Seconds(0.3);
        Assert.Empty(Driver.FindAll("OKButton"));
        Assert.Same(board, Choose(Right));
    }

    [Fact]
    public void ASkillTellsOfItselfWhileItIsHeld()
    {
        OpenTree();
        var skill = UserHeroCard.Find(Honori)!.Skills[1]!;
        var hints = new List<string?>();
        using var listening = Messenger.Subscribe<HintMessage>(message => hints.Add(message.Hint?.Detail));
        Driver.LongPress(Node(skill.SkillId).Object);
        // One message with the description comes while the entry is held, then one without a hint
        // on release.
        Assert.Equal([skill.GetDescription([]), null], hints);
        Assert.Empty(Driver.FindAll("OKButton"));
    }

    [Fact]
    public void EveryEntryOfEveryTreeHasAPlaceOfItsOwnAndASlotThatCanBeBought()
    {
        Start();
        Assert.All(CardMaster.GetAllValues().Where(card => card.HasSkillUpgrade), card =>
        {
            var skills = card.SkillProvider.ActiveSkills.FindAll(skill => skill.SkillUpgrade == 1).ConvertAll(skill => skill.SkillId);
            var manager = SkillTreeNodeManager.OfSkills(skills);
            var entries = manager.GetNodes().OfType<SkillTreeNode>().ToList();
            Assert.Equal(skills, entries.Select(entry => entry.GetSkillId()).Distinct());
            // Entries of one skill in the same generation lie side by side, and no more than two
            // may share a row.
            Assert.All(entries.CountBy(entry => (entry.GetSkillId(), entry.GetGeneration(manager))),
                row => Assert.InRange(row.Value, 1, 2));
            // The price is looked up by the number of slots already opened, so a tree of 6 entries
            // needs prices for 0 to 5.
            Assert.All(Enumerable.Range(0, entries.Count), opened => Assert.NotEmpty(card.GetCardSkillUpgradeItem(opened)));
        });
    }

    private void OpenTree(string? changes = null)
    {
        Start(changes: changes);
        Open(WindowMessage.CreateSkillTreeWindow(Scene, Honori));
    }

    private SkillTreeNodeView Node(int id) => Tree.NodeDrawer.TreeNodeViews.Single(view => view.Node.GetNodeId() == id);

    private List<TreeLineView> LinesTo(int id)
    {
        var lines = Tree.LineDrawer.TreeLineViews.FindAll(line => line.TreeNode!.GetNodeId() == id);
        // Assert.All passes on an empty list, so a missing line has to fail here.
        Assert.NotEmpty(lines);
        return lines;
    }

    private SkillUpgradePowerUpPresenter Choose(int nodeId)
    {
        Driver.Tap(Node(nodeId).Object);
        Driver.Seconds(0.6);
        // Closed boards may still exist in the scene, so the active OK button tells the open one
        // apart.
        return Assert.Single(Driver.FindAll<SkillUpgradePowerUpPresenter>(), board => board.OKButton.IsActive);
    }

    private static string Change(SkillUpgradePowerUpPresenter board)
    {
        var slots = board.SlotDrawer;
        return $"{slots.BeforeValue!.ShownText}/{slots.BeforeMaxValue!.ShownText} {slots.AfterValue.ShownText}/{slots.AfterMaxValue.ShownText}";
    }
}
