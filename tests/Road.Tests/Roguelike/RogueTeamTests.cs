/*
 * Follows the run's team from its editing to the battle: picking, filtering, equipping and ranking
 * up members, and starting a fight whose request is refused or whose answer is lost. Most tests go
 * through OpenBattleTeam, which chooses a node and leaves the team window on top. From there they
 * tap banners and pickers, and compare what they did with the team in Battle or with what the
 * server returns. Top, Banners and Listed are read afresh at each use, so their results depend on
 * the window that is uppermost at that moment.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Powerup;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests;

public sealed class RogueTeamTests : MapTest
{
    private const string SaveTeam = "/api/unexplored/team/save";

    private SceneObject Top => Stage.WindowsOf(MapScene).Top!;

    /// <summary>
    /// Works only while the team window is uppermost; under a picker the search finds no presenter.
    /// The index starts at 0, while the run's team counts from 1, so Banners[0] is FindPosition(1).
    /// </summary>
    private List<TeamCharacterBanner> Banners => Top.Find<TeamEditPresenter>()!.BannerArray;

    /// <summary>
    /// The rows of the grid joined into one new list of card ids, so a result kept in a local
    /// doesn't change with a later filter. Id 0 is the entry that takes a member out.
    /// </summary>
    private List<int> Listed => [.. Top.Find<CardSelector>()!.Controller.GridDictionary.Values.SelectMany(row => row)];

    [Fact]
    public void ThePickedCardsFightAndThePlayersOwnTeamStaysAsItWas()
    {
        OpenBattleTeam();
        // The player's team is kept as text, because a kept reference would show later changes too
        // and the comparison at the end would prove nothing.
        var (own, node) = (DataJson.Write(UserTeam.GetActiveTeam()), SaveData.NowNodeId);
        TapAndSettle(Banners[4].EmptyHeroButton.Object);
        Assert.NotNull(Top.Get<RoguelikeTeamCharacterSelectWindow>());
        // Takes a hero who isn't in the team yet. The id is read before the tap, which closes the
        // picker.
        var hero = Driver.FindAll<HeroIconObject>().First(icon => !icon.Selected!.ActiveSelf);
        var heroId = hero.CardId;
        TapAndSettle(hero.Object);

        TapAndSettle(Banners[4].EmptySidekickButton.Object);
        Assert.NotNull(Top.Get<RoguelikeTeamSidekickSelectWindow>());
        var sidekick = Driver.FindAll<SidekickIconObject>().First(icon => !icon.Selected!.ActiveSelf);
        var sidekickId = sidekick.SidekickId;
        TapAndSettle(sidekick.Object);

        var leader = Banners[0].HeroButton.CardId;
        TapAndSettle(Banners[0].HeroButton.Object);
        Assert.True(Listed[0] == 0 && !Listed.Contains(leader));
        TapAndSettle(Driver.FindAll<HeroIconObject>().First(icon => icon.CardId == 0).Object);

        TapForNextBattle("BattleButton");
        var members = Battle.BattleQuestEvent!.Team!.Member.OfType<UserBattleHero>().ToList();
        // Four places were filled, the fifth was added and the leader taken out: 4 + 1 - 1 = 4.
        // The new hero stands last, and OfType skips empty places.
        Assert.Equal((4, heroId, sidekickId), (members.Count, members[^1].CardId, members[^1].Sidekick!.CardId));
        Assert.DoesNotContain(members, member => member.CardId == leader);
        Assert.Equal(node, Battle.BattleQuestEvent.RogueEntity!.NowNodeId);
        Assert.Equal(own, DataJson.Write(UserTeam.GetActiveTeam()));
    }

    [Fact]
    public void TheHeroPickerFiltersByFirstRarityAndShowsDetails()
    {
        OpenMap();
        TapAndSettle("TeamEditButton");
        // Reached from the map's menu and not from a node, the team window has no battle to start
        // or describe.
        Assert.False(Driver.Sees("BattleButton") || Driver.Sees("QuestDetailButton"));
        Driver.LongPress(Banners[0].HeroButton.Object);
        CloseHeroDetail();

        TapAndSettle(Banners[4].EmptyHeroButton.Object);
        var all = Listed;
        TapAndSettle("FilterButton");
        Driver.Tap(Top.Find<HeroRogueFilterPresenter>()!.BaseRarityToggles.Object.FindAll<Toggle>().Last().Object);
        TapAndSettle("OKButton");
        // The last toggle stands for base rarity 5. The filtered list must keep the order of the
        // full one, and the next assertion rules out a filter that changed nothing.
        Assert.Equal(all.Where(id => CardMaster.GetBaseRarity(CardMaster.Find(id)!.StockId) == 5), Listed);
        Assert.NotEqual(all, Listed);

        Driver.LongPress(Driver.FindAll<HeroIconObject>().First().Object);
        CloseHeroDetail();
        Assert.NotNull(Top.Get<RoguelikeTeamCharacterSelectWindow>());
    }

    [Theory]
    [InlineData("HomeCharacterChangeWindow")]
    [InlineData("OfficeHeroSelectWindow")]
    public void TheFilterByFirstRarityHidesNobodyWhereItCannotBeSwitchedOff(string address)
    {
        Start();
        // The filter holds the rarities that are switched off, so this one would hide heroes of
        // all five if these windows applied it.
        CardSelector.FilterSaveData.SaveFilter(new HeroBaseRarityFilter([1, 2, 3, 4, 5]));
        Open(address);
        Assert.NotEqual(0, Shown<HeroCardSelector>().Controller.ShownCount);
    }

    [Fact]
    public void ARunBeginsWithTheFansAndSealsOfTheActiveTeam()
    {
        Start();
        var own = UserTeam.GetActiveTeam()!;
        // Must be saved before OpenMap, where the run begins and takes over the values of the
        // active team.
        own.SetCard(1, null, null, null, fanValue: 100, useSeal: false);
        Run(() => own.Save(TeamEditSaveTiming.TeamEdit));
        OpenMap();
        var leader = SaveData.Team!.FindPosition(1)!;
        Assert.Equal((100, false), (leader.UseFanValue, leader.UseSealSkillEffect));
    }

    [Fact]
    public void ATeamWithoutHeroesCannotFight()
    {
        OpenBattleTeam();
        // The button is kept in a local and asked again after the picker has come and gone.
        var start = Top.Get<RoguelikeTeamEditPresenter>()!.BattleButton;
        TapAndSettle("BreakupButton");
        TapAndSettle("OKButton");
        Assert.False(start.Interactable);

        TapAndSettle(Banners[2].EmptyHeroButton.Object);
        TapAndSettle(Driver.FindAll<HeroIconObject>().First().Object);
        Assert.True(start.Interactable);
    }

    [Fact]
    public void EquipmentAndOrderAreKeptByTheServer()
    {
        OpenMap();
        TapAndSettle("TeamEditButton");
        var equipped = SaveData.Team!.FindPosition(1)!;
        TapAndSettle(Banners[0].EquipSkillButton.Object);
        Assert.NotNull(Top.Get<HeroEquipSkillSlotWindow>());
        // Closes the slot window with a message that carries the choice, a single skill for
        // position 1, in place of taps on the slots.
        WindowMessage.CreateDestroyWindowMessage(MapScene,
            new JObject { ["setType"] = "user", ["pos"] = 1, ["equipSkillIds"] = new JArray(equipped.EquipSkillIds[0]) })
            .Publish();
        Driver.Settle();
        // Moves the member from position 1 to 2 by a long hold and a drag. The server is therefore
        // asked for position 2, where the card and its one skill must have arrived together.
        Driver.DragOnto(Banners[0].ParameterStatusArea, Banners[1].ParameterStatusArea, holdSeconds: 0.6);
        Driver.Settle();
        TapAndSettle("BackButton");
        Assert.NotNull(Top.Get<RogueWindow>());

        var saved = Run(() => RoguelikeAPIConnector.GetSaveData(1))!.Team!.FindPosition(2)!;
        Assert.Equal((equipped.HeroCardId, 1), (saved.HeroCardId, saved.GetEquipmentSkills()!.OfType<SkillMaster>().Count()));
    }

    [Fact]
    public void AMemberWhoIsRankedUpDuringTheRunFightsWithTheNewCard()
    {
        // Hero 108 leads the team at rank 4 and can be ranked up at once; the new card has the id
        // 1085.
        Start(changes: """{ heroes: { 108: { rank: 4, level: 40 } }, teams: { 1: [{ hero: 108, sidekick: 204 }] } }""");
        OpenBattleTeam();
        TapAndSettle("PowerUpModeButton");
        TapAndSettle(Banners[0].PowerUpButton.Object);
        TapAndSettle("RankupButton");
        TapAndSettle("OKButton");
        Driver.WaitFor("TapHint");
        // The number of screens that wait for a tap isn't assumed, so each is tapped away until
        // none is left.
        while (Driver.Sees("TapHint"))
        {
            TapAndSettle("TapHint");
        }

        TapAndSettle("CloseButton");
        TapAndSettle(Top.Get<TeamCharacterPowerUpWindow>()!.CloseButton.Object);
        Assert.Equal((true, 1085), (Banners[0].HeroButton.IsActive, Banners[0].HeroButton.CardId));

        TapForNextBattle("BattleButton");
        Assert.Equal(1085, Battle.BattleQuestEvent!.Team!.Member[0].CardId);
    }

    [Fact]
    public void TheFilterWindowForSupportsRestoresTheirFiltersAndNotThoseOfOwnCards()
    {
        Start();
        // Supports and own cards keep their filters in separate stores. Each gets different
        // values, so the window shows which one it reads.
        BattleSupportSelector.FilterSaveData.SaveFilter(new HeroBaseRarityFilter([3, 4]));
        CardSelector.FilterSaveData.SaveFilter(new HeroBaseRarityFilter([5]));
        Open("SupportRogueFilterWindow");
        Assert.Equal([3, 4], Shown<SupportRogueFilterPresenter>().BaseRarityToggles.OffValues);
    }

    /// <summary>
    /// The team is saved before the battle is requested. A refused save therefore leaves no start
    /// request, while a refused start has been counted once.
    /// </summary>
    [Theory]
    [InlineData(SaveTeam, 0)]
    [InlineData(StartFight, 1)]
    public void AStartThatIsGivenUpStaysWithTheTeam(string request, int starts)
    {
        OpenBattleTeam();
        Server.RefuseNext(request);
        Tap("BattleButton");
        TapAndSettle("CancelButton");
        Assert.False(LoadingOverlay.IsRaised);
        Assert.Equal(starts, Server.BodiesOf(StartFight).Count);

        TapForNextBattle("BattleButton");
    }

    /// <summary>
    /// If the start was carried out and just its answer lost, the server holds a battle for the
    /// first node, and that one must be fought whichever node is tapped. If it was refused, the
    /// other node counts.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAStartThatWasGivenUpAnotherNodeLeadsToTheBattleThatTheServerAllows(bool wasCarriedOut)
    {
        OpenBattleTeam();
        var (first, other) = (SaveData.NowNodeId, Nodes(Game.UI.NodeStatus.CanAchieve)[0]);
        var expected = wasCarriedOut ? first : other.RogueNode.NodeId;
        Assert.NotEqual(first, other.RogueNode.NodeId);
        if (wasCarriedOut)
        {
            TapAndLoseAnswer("BattleButton", StartFight);
            TapInTurn("BackButton", "EndButton");
            // No OKButton follows here, unlike below: with a battle already held, the tap on the
            // node is enough to reach the team.
            TapNode(other);
        }
        else
        {
            Server.RefuseNext(StartFight);
            TapInTurn("BattleButton", "CancelButton", "BackButton", "EndButton");
            TapNode(other);
            TapAndSettle("OKButton");
        }

        TapForNextBattle("BattleButton");
        Assert.Equal(expected, Battle.BattleQuestEvent!.RogueEntity!.NowNodeId);
    }

    /// <summary>
    /// The server already holds a battle when the hero joins. Whether his save succeeds, or is
    /// refused and the team window is left and entered again, he must be in the team that fights.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AHeroPutIntoTheTeamAfterAStartThatWasGivenUpFights(bool isSaved)
    {
        OpenBattleTeam();
        TapAndLoseAnswer("BattleButton", StartFight);
        TapAndSettle(Banners[4].EmptyHeroButton.Object);
        var hero = Driver.FindAll<HeroIconObject>().First(icon => !icon.Selected!.ActiveSelf);
        var heroId = hero.CardId;
        if (!isSaved)
        {
            Server.RefuseNext(SaveTeam);
        }

        TapAndSettle(hero.Object);
        if (!isSaved)
        {
            TapInTurn("CancelButton", "BackButton", "EndButton");
            TapNode(Nodes(Game.UI.NodeStatus.CanAchieve)[0]);
        }

        TapForNextBattle("BattleButton");
        Assert.Equal(heroId, Battle.BattleQuestEvent!.Team!.Member[^1].CardId);
    }

    /// <summary>On the next visit the server holds a battle, and nobody to fight it.</summary>
    [Fact]
    public void ATeamThatWasDissolvedAfterAStartThatWasGivenUpIsFilledBeforeTheBattle()
    {
        OpenBattleTeam();
        var node = SaveData.NowNodeId;
        TapAndLoseAnswer("BattleButton", StartFight);
        TapInTurn("BreakupButton", "OKButton", "BackButton", "EndButton");

        // Moves to the map again while the held battle has no team; this must not end in an error,
        // and the node must still lead to the team window.
        OpenMap();
        Assert.False(Driver.Sees("ErrorWindow"));
        TapNode(Nodes(Game.UI.NodeStatus.CanAchieve)[0]);
        TapAndSettle(Banners[2].EmptyHeroButton.Object);
        TapAndSettle(Driver.FindAll<HeroIconObject>().First().Object);
        TapForNextBattle("BattleButton");
        Assert.Equal(node, Battle.BattleQuestEvent!.RogueEntity!.NowNodeId);
    }

    [Fact]
    public void ADoubleTapOnASlotOpensThePickerAndPicksNobody()
    {
        OpenBattleTeam();
        // The slots hold heroes, and each point is worked out when its turn comes, after the last
        // picker has been closed.
        foreach (var slot in Banners.Take(4).Select(banner => GameDriver.ScreenPoint(banner.HeroButton.Object)))
        {
            Driver.TapAt(slot);
            Driver.WaitUntil(() => !Host.Touches.IsBlocked, "the picker");
            // The second tap comes 0.1 seconds after touches are accepted again and lands on the
            // picker now lying over the slot. That the picker is still open shows that nobody was
            // picked.
            Driver.Seconds(0.1);
            Driver.TapAt(slot);
            Driver.Settle();
            Assert.NotNull(Top.Get<RoguelikeTeamCharacterSelectWindow>());
            TapAndSettle(Top.Find<WindowDestroyButton>()!.Object);
        }
    }

    [Fact]
    public void TheDetailsListEachKindOfEnemyOnce()
    {
        OpenBattleTeam();
        var battleEvent = Map.Mediator!.GetRogueBattleEvent(SaveData.NowNodeId)!;
        var kinds = battleEvent.Enemies.Distinct().Select(enemy => enemy.GetIconFilename()).ToList();
        TapAndSettle("QuestDetailButton");
        Assert.Equal(battleEvent.QuestName, Top.Get<RoguelikeBattleDetailWindow>()!.View.Title.Value);
        TapAndSettle(Top.Find<WindowDestroyButton>()!.Object);

        // The kinds were noted before this enemy was doubled, so a second icon for him would break
        // the comparison. Both sides are sorted, as the order isn't tested.
        battleEvent.Enemies.Add(battleEvent.Enemies[0]);
        Open(RogueWindowMessage.CreateRoguelikeBattleDetailWindow(MapScene, SaveData, battleEvent));
        Assert.Equal(kinds.Order(), Driver.FindAll<EnemyDetailIcon>().Select(icon => icon.Icon.Picture).Order());

        battleEvent.Enemies.Clear();
        Open(RogueWindowMessage.CreateRoguelikeBattleDetailWindow(MapScene, SaveData, battleEvent));
        Assert.False(Driver.Sees("EnemyBar", within: Top));
    }

    /// <summary>
    /// Chooses the last node within reach, which leaves the first one free for tests that need
    /// another. OKButton makes it NowNodeId and opens the team window.
    /// </summary>
    private void OpenBattleTeam()
    {
        OpenMap();
        TapNode(Nodes(Game.UI.NodeStatus.CanAchieve)[^1]);
        TapAndSettle("OKButton");
    }

    /// <summary>
    /// The check before closing makes sure that the long press opened the details, so that the tap
    /// doesn't close the window beneath.
    /// </summary>
    private void CloseHeroDetail()
    {
        Driver.Settle();
        Assert.NotNull(Top.Get<CharacterDetailWindow>());
        TapAndSettle(Top.Find<WindowDestroyButton>()!.Object);
    }
}
