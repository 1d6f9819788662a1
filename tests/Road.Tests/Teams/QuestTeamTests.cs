/*
 * Opens the team screen directly on a quest step built by the test, without going through a quest
 * on the server. The constructor starts the game and fetches a friend whose first hero serves as
 * the lent card. OpenQuest then turns the step into a team and a window, after which the tests
 * drag, tap and page on the board. Where nothing may be saved, they look at the requests the
 * server received.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The team screen with the models that a quest hands in.</summary>
public sealed class QuestTeamTests : TeamScreenTest
{
    private readonly SupportUserData _friend;
    private readonly SupportHeroCard _lent;

    /// <summary>
    /// The search must have finished before its result is read. OfType passes over empty slots, so
    /// the lent hero is the first one that the friend really offers.
    /// </summary>
    public QuestTeamTests()
    {
        Start();
        var search = FriendAPIConnector.SearchUser(900001);
        Driver.Await(search, "a friend");
        _friend = search.Result!;
        _lent = _friend.HeroCards!.Values.OfType<SupportHeroCard>().First();
    }

    [Fact]
    public void TheChosenSupportStandsInEveryTeamAndIsNeverSaved()
    {
        OpenQuest(new TeamEditQuestEvent());
        Assert.True(Banner(5).IsRestrictBanner);
        // The keys of the lent heroes run one ahead of the elements: key 1 is the element with the
        // value 0.
        var element = (Element)(_friend.HeroCards!.First(slot => slot.Value == _lent).Key - 1);
        // Stands for closing the support selection with a choice made for position 5.
        Window.OnEnableAction(WindowMessage.CreateSupportSelectCloseMessage(Scene, 5, _friend, element));
        for (var page = 0; page < 4; page++)
        {
            Press("NextButton");
            Assert.Equal(_lent.StockId, ShownHeroes[4]);
        }

        Assert.Empty(Server.BodiesOf(SaveTeam));
        Assert.False(Banner(5).EquipSkillButton.Interactable);

        var pressed = new List<SupportIconSelectMessage>();
        using var listening = Messenger.Receive<SupportIconSelectMessage>().Subscribe(pressed.Add);
        Press("BreakupButton");
        Press("OKButton");
        // Breaking up takes away the player's own heroes, while the lent one keeps its place.
        Assert.Equal([0, 0, 0, 0, _lent.StockId], ShownHeroes);
        Driver.LongPress(Banner(5).HeroButton.Object);
        Driver.Settle();
        Assert.Equal(_lent.CardId, Assert.Single(pressed).SupportHeroCard!.CardId);
    }

    [Fact]
    public void AnImposedTeamStandsAloneAndKeepsItsFixedPositions()
    {
        _lent.Owner = CardOwnerType.NPC;
        // One constraint for each position in order: the lent card, the player's card 1016 (hero
        // 101), a level fixed at 40, no rule, and a place that takes no card.
        OpenQuest(new TeamEditQuestEvent
        {
            Constraints =
            [
                new SystemCardFixed { SystemCard = _lent }, new UserCardFixed { HeroCardId = 1016 },
                new UserCardLevelFixed { FixedLevel = 40 }, null, new NoCardSet(),
            ],
        });
        var heroes = ShownHeroes;
        Assert.False(Driver.Sees("NextButton"));
        Assert.Equal(("40", Theme.Current.Color("cherry")),
            (Banner(3).ParameterView.LvValue!.ShownText, Banner(3).ParameterView.LvValue!.Color));

        // Each pair breaks a rule: 1 is fixed and can't be dragged away, 2 is fixed and can't be a
        // target, and 5 takes no card.
        foreach (var (from, to) in new[] { (1, 3), (3, 2), (4, 5) })
        {
            Drag(from, to);
            Assert.Equal(heroes, ShownHeroes);
        }

        Drag(3, 4);
        Assert.Equal([heroes[0], 101, heroes[3], heroes[2], 0], ShownHeroes);
        TapOn(2, "HeroButton");
        Assert.True(Window.IsActive);

        TapOn(4, "HeroButton");
        // The level of 40 was given to position 3 and is met at position 4 now, so the rule moved
        // along with the dragged banner.
        Assert.Equal(40, Stage.WindowsOf(Scene).Top!.Get<TeamCharacterSelectWindow>()!.Option.LevelLimit);
        // Hero 101 is fixed in position 2 and can't be taken from there.
        Assert.DoesNotContain(101, OfferedHeroes().Keys);
        Press(OfferedHeroes()[102].Object);
        Assert.Equal(102, ShownHeroes[3]);
        Assert.Empty(Server.BodiesOf(SaveTeam));
    }

    [Fact]
    public void TheSwitchOnTheBoardSetsAutoBattleForAllPages()
    {
        OpenQuest(new TeamEditQuestEvent());
        Press("AutoButton");
        Press("NextButton");
        Assert.True(BattleMode.Instance.AutoMode && Driver.Sees("オート ON", Board.Object));
        Press("AutoButton");
        Assert.False(BattleMode.Instance.AutoMode);
    }

    [Fact]
    public void BoostItemsAreCutToWhatThePlayerHolds()
    {
        BoostItemUseSetting[] settings = [new() { ItemId = 300, UseValue = 3 }, new() { ItemId = 302, UseValue = 3 },
            new() { ItemId = 303, UseValue = 1 }];
        var state = new TeamEditStateModel { BoostItems = settings };
        state.CorrectBoostItems();
        // Item 300 is held in sufficient number and keeps 3, of 302 only two are there, and 303 is
        // missing, which leaves 0 and not a dropped entry.
        Assert.Equal([3, 2, 0], state.BoostItems!.Select(setting => setting.UseValue));
    }

    /// <summary>
    /// The window gets its team and state before it is added to the scene. The initial team follows
    /// from the constraints of the step, so these must be complete when this is called.
    /// </summary>
    private void OpenQuest(TeamEditQuestEvent step)
    {
        step.TeamEditBoardAddress = "BattleTeamEditBoard";
        Run(async () =>
        {
            await Stage.OpenScene(Scene);
            var windows = Stage.WindowsOf(Scene);
            Window = (await windows.CreateWindow(WindowMessage.CreateOpenWindow(Scene, nameof(TeamEditWindow)))).Get<TeamEditWindow>()!;
            Window.Initialization(new TeamIndexerModel(step.GetInitialTeam()), new TeamEditStateModel { QuestEvent = step });
            windows.AddWindow(Window.Object);
        });
        Driver.WaitFor("BreakupButton");
        Driver.Settle();
    }
}
