/*
 * Compares the values and skills that the team screen shows with those a hero has when the battle
 * begins. A test starts a player with 24 heroes, opens the team of a quest or of a run, and keeps
 * the window in _screen, through which Board finds the presenter in use. CompareAll fills the team
 * with one group of heroes after another, creates a battle from each team and sets the fighters'
 * first moment against the banners. The other tests open the detail, equipment and view windows
 * and expect the same numbers there. Both sides go through Describe, so they can be compared as
 * text.
 */
using System.Globalization;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests;

/// <summary>
/// What the team screen, and the windows opened from it, tell of a hero is what stands on the field when the battle begins.
/// </summary>
public sealed class ShownTeamTests : MapTest
{
    /// <summary>
    /// Quest ids, except OnARun: its 0 is no quest but makes OpenTeam take the team of a run.
    /// WithPreviousTeam also makes OpenQuestTeam save a team for the quest beforehand.
    /// </summary>
    private const int OfTheStory = 102002, WithPreviousTeam = 220001, UpToLevel20 = 220002, LedByASupport = 220008, WithBoosts = 303001,
        WithEffects = 204004, WithAGuest = 601001, WithLentGuests = 304001, OnARun = 0;

    /// <summary>
    /// Set by whatever opens a team, and null until then, so Board can't be used before.
    /// </summary>
    private TeamEditWindow _screen = null!;

    /// <summary>
    /// Found through the list of lenders in the scene, so it can be read only while that list
    /// exists.
    /// </summary>
    private List<SupportUserData> Lenders => Host.Scenes.FindFirst<BattleSupportScrollerController>()!.SupportDataList;

    /// <summary>
    /// Looked up at each use, because paging changes which presenter is open. A team imposed by the
    /// system has a presenter of its own, which goes first.
    /// </summary>
    private TeamEditPresenter Board => _screen.SystemTeamEditPresenter ?? _screen.InfiniteScrollPresenter.GetNowOpenTeamEditPresenter();

    [Theory]
    [InlineData(OfTheStory)]
    [InlineData(WithBoosts)]
    [InlineData(WithEffects)]
    [InlineData(UpToLevel20)]
    [InlineData(LedByASupport)]
    [InlineData(WithAGuest)]
    public void EveryHeroFightsAQuestAsTheTeamScreenShows(int questId)
    {
        StartWithAllHeroes();
        OpenQuestTeam(questId);
        // Boost items and effects go straight into the state that BeginBattle later hands to the
        // quest, so that screen and battle count the same ones. One of each item is used.
        _screen.StateModel.BoostItems = QuestMaster.Find(questId)!.BoostItems.ConvertAll(
            item => new BoostItemUseSetting { ItemId = item.ItemId, UseValue = 1 });
        _screen.StateModel.QuestEffectSkillIds = QuestMaster.Find(questId)!.QuestEffects.ConvertAll(effect => effect.SkillId);
        BringSupportOntoTheField();
        CompareAll(() => Run(() => BeginBattle(questId)));
    }

    [Fact]
    public void EveryHeroFightsOnARunAsTheTeamScreenShows()
    {
        StartWithAllHeroes();
        OpenRunTeam();
        var node = SaveData.NowNodeId;
        var fight = Map.Mediator!.GetRogueBattleEvent(node)!;
        // The node and its fight stay the same for all groups; only the team on the board differs
        // from call to call.
        CompareAll(() => Run(() => RoguelikeAPIConnector.StartBattleEvent(1, node, fight))!);
    }

    /// <summary>From the board and from the list of heroes, also beside a borrowed hero of the same character.</summary>
    [Theory]
    [InlineData(OfTheStory)]
    [InlineData(WithPreviousTeam)]
    [InlineData(UpToLevel20)]
    [InlineData(LedByASupport)]
    [InlineData(OnARun)]
    public void TheDetailsShowWhatTheHeroWearsInThisTeam(int questId)
    {
        StartWithAllHeroes();
        OpenTeam(questId);
        // Only places that hold the player's own cards can be changed; those of a support or a
        // guest are of another type and fall out here.
        var places = Board.NowDrawTeam.Positions.OfType<UserCardPositionInfo>().Select(position => position.PositionId).ToList();
        // Takes the player's own copy of the borrowed hero, so that both stand in one team and the
        // windows must tell them apart. Without a support it is hero 101.
        var hero = UserHeroCard.FindByStock(_screen.StateModel.SupportHero?.StockId ?? 101)!;
        var skills = hero.EquipableSkills!;
        // The gap in the middle slot shows whether the windows keep skills in their slots or close
        // ranks.
        Run(() => Board.ChangeTeamContent(places[0], hero, null, [skills[0], null, skills[2]], fanValue: -1, useSeal: true, save: true));
        Run(() => Board.ChangeTeamContent(places[1], UserHeroCard.FindByStock(103), null, [], fanValue: -1, useSeal: true, save: true));
        var worn = $"{skills[0]!.Name}, , {skills[2]!.Name}";

        Assert.Equal(worn, ReadDetails(Board.BannerArray[places[0] - 1].HeroButton));
        // The list is opened from the second place, and the hero of the first is then looked at
        // from there.
        TapAndSettle(Board.BannerArray[places[1] - 1].HeroButton.Object);
        Assert.Equal(worn, ReadDetails(Driver.FindAll<HeroIconObject>().Single(icon => icon.CardId == hero.CardId)));
    }

    [Fact]
    public void TheListOfARunShowsAWeakHeroAsStrongAsHeWillFight()
    {
        StartWithAllHeroes();
        OpenRunTeam();
        // The fifth place is empty, so the hero picked from its list ends up in position 5, where
        // his real HP is read below.
        TapAndSettle(Board.BannerArray[4].EmptyHeroButton.Object);
        var weak = Driver.FindAll<HeroIconObject>().First(icon => icon.CardId == UserHeroCard.FindByStock(103)!.CardId).Object;
        Driver.LongPress(weak);
        Driver.Settle();
        var shown = Driver.FindAll<HeroDetailParameterView>().Single().HP.Value;
        // The details have to be closed before the tap below can reach the hero in the list.
        TapAndSettle(Driver.FindAll<CharacterDetailWindow>().Single().Object.Find<WindowDestroyButton>()!.Object);

        TapAndSettle(weak);
        // The "<" that follows the number in the text closes the comparison; without it 1,23 would
        // also match the beginning of 1,234.
        Assert.StartsWith($"{Board.NowDrawTeam.FindPosition(5)!.GetHeroCard()!.GetHp():N0}<", shown);
        // His HP outside the run must differ, or the test would pass with a list that ignores the
        // run.
        Assert.DoesNotContain($"{UserHeroCard.FindByStock(103)!.GetHp():N0}<", shown);
    }

    /// <summary>His tree doesn't count there, and his seal raises the HP of that level.</summary>
    [Fact]
    public void TheViewSettingsShowTheHeroAsTheLevelLimitLeavesHim()
    {
        StartWithAllHeroes();
        OpenQuestTeam(UpToLevel20);
        Run(() => Board.SetHero(1, UserHeroCard.FindByStock(101)!.CardId));
        var position = Board.NowDrawTeam.FindPosition(1)!;
        // Read while the seal still counts, since the same position gives the lower value after
        // the toggle.
        var withSeal = position.GetHp(null);
        TapAndSettle(Board.BannerArray[0].ViewControlButton.Object);
        var settings = Driver.FindAll<SealSkillViewSettingPresenter>().Single();
        Assert.Equal(position.GetHeroCard()!.Skills.Select(skill => skill!.SkillId), settings.SkillBlockViews.Select(view => view.SkillId));
        // The text holds several effects parted by a full-width space, and the first of them is
        // the HP.
        var share = settings.EffectText.Value.Split('\u3000')[0];

        TapInTurn("Toggle", "CloseButton");
        // The position is asked again after the seal was switched off, so the difference is the
        // share of the seal alone.
        Assert.Equal(share, $"HP +{withSeal - position.GetHp(null):N0}");
    }

    [Fact]
    public void TheEquipmentWindowShowsTheHeroAsTheLevelLimitLeavesHim()
    {
        StartWithAllHeroes();
        OpenQuestTeam(UpToLevel20);
        Run(() => Board.SetHero(1, UserHeroCard.FindByStock(101)!.CardId));
        TapAndSettle(Board.BannerArray[0].EquipSkillButton.Object);
        var slots = Driver.FindAll<HeroEquipSkillSlotWindow>().Single().Presenter;
        // Hero 101 starts at level 60, so a 20 can only come from the limit of the quest.
        Assert.StartsWith("Lv 20", slots.InfoText.Value);
        Assert.True(Driver.Sees(QuestMaster.Find(UpToLevel20)!.Name, slots.Object));

        TapAndSettle(slots.HeroIconObject.Object);
        var hero = Board.NowDrawTeam.FindPosition(1)!.GetHeroCard()!;
        Assert.Equal($"{hero.GetHp():N0}", Driver.FindAll<HeroDetailParameterView>().Single().HP.Value);
    }

    [Theory]
    [InlineData(OfTheStory)]
    [InlineData(UpToLevel20)]
    [InlineData(OnARun)]
    public void AHeroWhoseSealIsOffHereIsShownWithoutItInEveryWindow(int questId)
    {
        StartWithAllHeroes();
        OpenTeam(questId);
        var place = Board.NowDrawTeam.FindOwnPosition(UserHeroCard.FindByStock(101)!)!;
        var banner = Board.BannerArray[place.PositionId - 1];
        // Both are taken before the seal goes off: the HP in the details, and the HP that the
        // position works out for the team.
        var (withSeal, hpWithSeal) = (ReadHp(banner.HeroButton), place.GetHp(null));
        Run(() => Board.SetSkillViewControl(place.PositionId, useSeal: false, fanValue: -1));
        // The details lose just what the position loses. With 1,000 in the details and a position
        // that falls from 1,200 to 1,100, 900 is expected.
        var expected = withSeal - (hpWithSeal - place.GetHp(null));
        // A seal that gives no HP would make the comparisons below meaningless.
        Assert.NotEqual(withSeal, expected);

        Assert.Equal(expected, ReadHp(banner.HeroButton));
        TapAndSettle(banner.EquipSkillButton.Object);
        Assert.Equal(expected, ReadHp(Driver.FindAll<HeroEquipSkillSlotWindow>().Single().Presenter.HeroIconObject));
        TapAndSettle("CloseButton");
        // Opens the list from another place than the hero's own: place 1 leads to index 1, the
        // second banner, and place 2 to index 0, the first.
        TapAndSettle(Board.BannerArray[place.PositionId % 2].HeroButton.Object);
        Assert.Equal(expected, ReadHp(Driver.FindAll<HeroIconObject>().Single(icon => icon.CardId == place.HeroCardId)));
    }

    /// <summary>Boost items and effects are chosen later, and count for everybody.</summary>
    [Theory]
    [InlineData(OfTheStory)]
    [InlineData(WithLentGuests)]
    public void ABorrowedHeroIsAsStrongInTheListAsInTheTeam(int questId)
    {
        StartWithAllHeroes();
        // Opened without OpenQuestTeam, which would choose a lender at once and leave the list.
        Open("Main_QuestTeamselect", new JObject { ["questId"] = questId });
        _screen = Host.Scenes.FindFirst<BattleTeamSceneStarter>()!.TeamEditWindow;
        List<string> listed = [], inTeam = [];
        for (var index = 0; index < Lenders.Count; index++)
        {
            // The row must be scrolled into view before it can be found and read.
            Driver.FindAll<RecyclingList>().Single().ScrollTo(index);
            var (name, row) = (Lenders[index].PlayerName, Driver.RowOf<BattleSupportBanner>(Lenders[index].PlayerName));
            // The row is read before the tap, which leaves the list for the team.
            listed.Add($"{name} {string.Join(' ', ReadValues(row.Find<TeamCharacterBannerParameterView>()!))}");
            TapAndSettle(row);
            var banner = Board.BannerArray[Board.NowDrawTeam.SupportPosition - 1];
            inTeam.Add($"{name} {string.Join(' ', ReadValues(banner.ParameterView))}");
            TapAndSettle("BackButton");
        }

        // Each entry begins with the lender's name, so a difference tells whose hero it is.
        Assert.Equal(listed, inTeam);
    }

    private void OpenTeam(int questId)
    {
        if (questId == OnARun)
        {
            OpenRunTeam();
        }
        else
        {
            OpenQuestTeam(questId);
        }
    }

    /// <summary>
    /// Reads the HP from the details and closes them again, so that the caller finds the screen as
    /// it was. Of "1,234&lt;…" the part before the "&lt;" is parsed, which gives 1234.
    /// </summary>
    private int ReadHp(HeroIconObject icon)
    {
        Driver.LongPress(icon.Object);
        Driver.Settle();
        var details = Driver.FindAll<CharacterDetailWindow>().Single();
        var hp = int.Parse(details.DetailAreaPresenter.ParameterView!.HP.Value.Split('<')[0],
            NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
        TapAndSettle(details.Object.Find<WindowDestroyButton>()!.Object);
        return hp;
    }

    /// <summary>
    /// Opens the quest's team and borrows from one fixed lender. For a quest with a previous team,
    /// team 3 is saved under its id first, because the screen has to find that team when it opens.
    /// </summary>
    private void OpenQuestTeam(int questId)
    {
        if (questId == WithPreviousTeam)
        {
            Run(() => UserTeam.Find(3)!.Save(TeamEditSaveTiming.StartQuest, questId));
        }

        Open("Main_QuestTeamselect", new JObject { ["questId"] = questId });
        _screen = Host.Scenes.FindFirst<BattleTeamSceneStarter>()!.TeamEditWindow;
        TapAndSettle(Driver.RowOf<BattleSupportBanner>("みかん箱"));
        if (questId == WithPreviousTeam)
        {
            TapAndSettle("OKButton");
            // Makes sure that the board shows the previous team and not one of the player's own.
            Assert.IsType<TemporaryQuestTeam>(Board.NowDrawTeam);
        }
    }

    /// <summary>
    /// Enters the last of the nodes that can be reached and stops at its team window.
    /// </summary>
    private void OpenRunTeam()
    {
        OpenMap();
        TapNode(Nodes(Game.UI.NodeStatus.CanAchieve)[^1]);
        TapAndSettle("OKButton");
        _screen = Driver.FindAll<TeamEditWindow>().Single();
    }

    /// <summary>
    /// Returns the names in the first three slots. An empty slot gives an empty text instead of
    /// being left out, so skills in the first and third slots read "A, , B".
    /// </summary>
    private string ReadDetails(HeroIconObject icon)
    {
        Driver.LongPress(icon.Object);
        Driver.Settle();
        var details = Driver.FindAll<CharacterDetailWindow>().Single();
        TapAndSettle("DetailToggle");
        var slots = details.DetailAreaPresenter.SkillEquip!.Slots.Take(3);
        var names = string.Join(", ", slots.Select(slot => slot.Block.Object.IsActive ? slot.Block.SkillName!.Value : ""));
        TapAndSettle(details.Object.Find<WindowDestroyButton>()!.Object);
        return names;
    }

    /// <summary>Half of them grown, the others still below the levels that rules ask for.</summary>
    private void StartWithAllHeroes()
    {
        var heroes = new JObject();
        var sidekicks = Enumerable.Range(201, 17).Select(stock => $"{stock}").ToList();
        // Hero 101 and the even numbers are grown, the other odd ones from 103 to 123 stay at
        // level 8. Tests rely on 101 being strong and 103 being weak.
        for (var stock = 101; stock <= 124; stock++)
        {
            heroes[$"{stock}"] = JObject.Parse(stock % 2 == 0 || stock == 101
                ? """{ "rank": 6, "level": 60, "limitBreaks": 1, "fans": 640, "weapon": 32, "form": 1, "seal": 6 }"""
                : """{ "level": 8, "fans": 30, "weapon": 5, "seal": 2 }""");
            heroes[$"{stock}"]!["learned"] = new JArray(3001, 3002, 3003, 3004);
            heroes[$"{stock}"]!["relations"] = JObject.FromObject(sidekicks.ToDictionary(sidekick => sidekick, _ => 60));
        }

        // Only hero 101 has entries in the tree, which lets the tests with a level limit see
        // whether they are left out.
        heroes["101"]!["tree"] = new JArray(101901, 101902);
        Start(changes: new JObject
        {
            ["heroes"] = heroes,
            ["sidekicks"] = JObject.FromObject(sidekicks.ToDictionary(sidekick => sidekick, _ => new { rank = 5 })),
            ["items"] = new JObject { ["300"] = 10, ["301"] = 10, ["302"] = 10 },
            ["roguelike"] = new JObject { ["wins"] = 7 },
        }.ToString());
    }

    /// <summary>From the last place, whose hero begins in reserve.</summary>
    private void BringSupportOntoTheField()
    {
        // The swap changes the team but not the banners, which therefore have to be set again
        // before they are read.
        Run(() => Board.NowDrawTeam.SwapPosition(1, Board.NowDrawTeam.SupportPosition));
        Board.SetBannerInfo();
    }

    /// <summary>Puts the player's heroes into the team one after another, and each team into a battle.</summary>
    private void CompareAll(Func<BattleQuestEvent> createBattle)
    {
        // In the order of their numbers, so that each run forms the same groups.
        var heroes = UserHeroCard.GetAllValues().OrderBy(hero => hero.StockId).ToList();
        Assert.Equal(24, heroes.Count);
        // Leaves out places of borrowed or imposed heroes, and those beyond the last one that
        // takes part in the battle.
        var places = Board.NowDrawTeam.Positions.OfType<UserCardPositionInfo>().Select(position => position.PositionId)
            .Where(place => place <= BattleEntity.SUB_MEMBER_POSITION).ToList();
        var (shown, real) = (new List<string>(), new List<string>());
        // With 5 places the 24 heroes make four full groups and one of 4. In the last, the
        // remaining place keeps its former hero.
        foreach (var group in heroes.Chunk(places.Count))
        {
            Fill(places, group);
            var fighters = ReadFirstMoment(createBattle());
            // There may be more fighters than heroes in the group, as supports and guests fight
            // too.
            Assert.True(fighters.Count >= group.Length);
            real.AddRange(fighters);
            // Banners without a hero are passed over, and as many are taken as there are fighters.
            // Both sides must go by position, because they are compared line by line.
            shown.AddRange(Board.BannerArray.Where(banner => banner.HeroButton.IsActive).Take(fighters.Count).Select(banner =>
                Describe(Board.NowDrawTeam.FindPosition(banner.Position)!.GetHeroCard()!.Skills, ReadValues(banner.ParameterView))));
        }

        Assert.Equal(string.Join('\n', real), string.Join('\n', shown));
    }

    /// <summary>
    /// Pairs heroes and places in order and varies the settings within one team. The group needs at
    /// least two heroes, since the second is asked for by its index.
    /// </summary>
    private void Fill(List<int> places, IReadOnlyList<UserHeroCard> heroes)
    {
        var sidekicks = UserSidekickCard.GetAllValues();
        foreach (var (hero, place) in heroes.Zip(places))
        {
            // A hero can't have a sidekick of the same character, and one that is taken leaves the
            // list so that no other hero of the team gets it.
            var sidekick = sidekicks.Find(one => one.CharacterId != hero.CharacterId)!;
            sidekicks.Remove(sidekick);
            var slots = hero.Rarity == UserHeroCard.MaxRarity ? 3 : 1;
            // The starting point depends on the number of the hero, so that many different skills
            // are tried: 101 % 7 is 3, so hero 101 skips 9 skills, while 105 skips none.
            var skills = hero.EquipableSkills!.Skip(hero.StockId % 7 * 3).Take(slots).ToList();
            var fans = hero == heroes[1] ? 7 : TeamPositionInfoBase.OwnFanValue;
            // The first hero goes without his seal and the second has a fan value of 7. Only the
            // last change saves, when the team is complete.
            Run(() => Board.ChangeTeamContent(
                place, hero, sidekick, skills, fans, useSeal: hero != heroes[0], save: hero == heroes[^1]));
        }
    }

    /// <summary>Takes the team into the quest's battle, and goes back to where the next one is chosen.</summary>
    private async Task<BattleQuestEvent> BeginBattle(int questId)
    {
        await QuestAPIConnector.ProgressEvent(questId, new TeamEditEventResult(Board.NowDrawTeam, _screen.StateModel), forceLoad: false);
        // Kept before the quest is given up, because starting it again puts another event in its
        // place.
        var battle = (BattleQuestEvent)QuestAPIConnector.NextEvent!;
        await QuestAPIConnector.RetireQuest(questId);
        await QuestAPIConnector.StartQuest(questId);
        // Events ahead of the team choice are passed without a result, until the quest waits for a
        // team as it did before.
        while (QuestAPIConnector.NextEvent is not TeamEditQuestEvent)
        {
            await QuestAPIConnector.ProgressEvent(questId, null, forceLoad: false);
        }

        return battle;
    }

    /// <summary>Once everybody has appeared, and without what passes after some turns.</summary>
    private static List<string> ReadFirstMoment(BattleQuestEvent battle)
    {
        var values = new List<string>();
        // Listens before the battle runs and takes only the first change to the choice of the
        // order; later ones would bring values that turns have altered.
        using var appearance = Messenger.Receive<StateEndMessage>().Where(message => message.NextState is DecideOrderState).Take(1)
            .Subscribe(_ => values.AddRange(BattleDataHolder.Instance.TeamList.Select(ReadLastingValues)));
        // The first choice throws and so ends the battle, by which time the values have been
        // gathered.
        new BattleDriver(battle, seed: 1) { Choose = _ => throw new OperationCanceledException() }.Run();
        return values;
    }

    private static string ReadLastingValues(BattleCharacter hero)
    {
        var data = hero.Data;
        // The effects are copied into a list first, as removing them changes what is being gone
        // through.
        foreach (var passing in data.NowOwnEffectReact.Where(effect => !effect.GetPersistence()).ToList())
        {
            data.RemoveEffect(passing);
        }

        // HP, attack, agility and view, in the same order as in ReadValues.
        return Describe(hero.BattleHero.HeroSkills, [data.MaxHp, data.GetModifiedAtk(), data.GetModifiedAgi(), data.GetModifiedView()]);
    }

    /// <summary>
    /// Evaluated only when gone through, so the result has to be used while the view still shows
    /// the hero. A text such as "1,234" gives 1234.
    /// </summary>
    private static IEnumerable<int> ReadValues(TeamCharacterBannerParameterView view) =>
        new[] { view.HpValue, view.AtkValue, view.AgiValue, view.ViewValue }
            .Select(text => int.Parse(text.Value, NumberStyles.AllowThousands, CultureInfo.InvariantCulture));

    private static string Describe(IEnumerable<SkillMaster?> skills, IEnumerable<int> values) =>
        $"{string.Join(' ', values)} {string.Join(' ', skills.Select(skill => skill!.Name))}";
}
