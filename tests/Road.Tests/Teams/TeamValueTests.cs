/*
 * Compares the numbers and skill names on the team screen's banners with those of the fighters at
 * the first turn of a battle, for quests and for a battle on the map. Each test opens its team
 * screen, keeps it in _screen and hands CompareAll a way to create the battle. CompareAll then
 * puts all heroes through the team in groups; for each group Fill must come before the battle is
 * created, because the battle is made from the team as it stands. Both sides are written as text
 * by Describe, so they differ if a value, a skill or the order differs.
 */
using System.Globalization;
using Quillfen.Game.Battle;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What the team screen tells of a hero is what stands on the field when the battle begins.</summary>
public sealed class TeamValueTests : MapTest
{
    /// <summary>
    /// Set by each test before CompareAll, since Board, Fill and BeginBattle all read it.
    /// </summary>
    private TeamEditWindow _screen = null!;

    private TeamEditPresenter Board => _screen.SystemTeamEditPresenter ?? _screen.InfiniteScrollPresenter.GetNowOpenTeamEditPresenter();

    [Theory]
    [InlineData(102002)] // of the story
    [InlineData(204004)] // with effects to choose
    [InlineData(220002)] // nobody above level 20
    [InlineData(220008)] // led by a support
    [InlineData(601001)] // with a skill for its guests
    public void EveryHeroFightsAQuestAsTheTeamScreenShows(int questId)
    {
        StartWithAllHeroes();
        Open("Main_QuestTeamselect", new JObject { ["questId"] = questId });
        _screen = Host.Scenes.FindFirst<BattleTeamSceneStarter>()!.TeamEditWindow;
        TapAndSettle(Driver.RowOf<BattleSupportBanner>("みかん箱"));
        // Turns on all of the quest's effects, so that their skills count both on the banners and,
        // through the result sent in BeginBattle, in the battle.
        _screen.StateModel.QuestEffectSkillIds = [.. QuestMaster.Find(questId)!.QuestEffects.Select(effect => effect.SkillId)];
        CompareAll(() => Run(() => BeginBattle(questId)));
    }

    [Fact]
    public void EveryHeroFightsOnARunAsTheTeamScreenShows()
    {
        StartWithAllHeroes();
        OpenMap();
        // The node is kept before the tap, because its id is needed again to look up the fight and
        // to start the battle.
        var node = Nodes(Game.UI.NodeStatus.CanAchieve)[^1].RogueNode;
        TapNode(Nodes(Game.UI.NodeStatus.CanAchieve)[^1]);
        TapAndSettle("OKButton");
        _screen = Driver.FindAll<TeamEditWindow>().Single();
        var fight = Map.Mediator!.GetRogueBattleEvent(node.NodeId)!;
        CompareAll(() => Run(() => RoguelikeAPIConnector.StartBattleEvent(1, node.NodeId, fight))!);
    }

    /// <summary>Half of them grown, the others still below the levels that rules ask for.</summary>
    private void StartWithAllHeroes()
    {
        var heroes = new JObject();
        for (var stock = 101; stock <= 124; stock++)
        {
            // Odd stocks are grown and even ones are not: 101 gets level 60 and three learned
            // skills, 102 gets level 8 and one.
            heroes[$"{stock}"] = JObject.Parse(stock % 2 == 1
                ? """{ "rank": 6, "level": 60, "limitBreaks": 1, "fans": 640, "weapon": 32, "form": 1, "seal": 6, "learned": [3001, 3002, 3003] }"""
                : """{ "level": 8, "fans": 30, "weapon": 5, "seal": 2, "learned": [3002] }""");
        }

        heroes["101"]!["tree"] = new JArray(101901, 101902);
        Start(changes: new JObject { ["heroes"] = heroes, ["roguelike"] = new JObject { ["wins"] = 7 } }.ToString());
    }

    /// <summary>Puts the player's heroes into the team one after another, and each team into a battle.</summary>
    private void CompareAll(Func<BattleQuestEvent> createBattle)
    {
        var heroes = UserHeroCard.GetAllValues().OrderBy(hero => hero.StockId).ToList();
        Assert.Equal(24, heroes.Count);
        // Only places that take the player's own cards are filled; a place of another kind, such
        // as a support's, is passed over. Their number sets the size of a group: four places make
        // six battles out of 24 heroes.
        var places = Board.NowDrawTeam.Positions.OfType<UserCardPositionInfo>().Select(position => position.PositionId).ToList();
        var (shown, real) = (new List<string>(), new List<string>());
        foreach (var group in heroes.Chunk(places.Count))
        {
            Fill(places, group);
            var fighters = ReadFirstMoment(createBattle());
            real.AddRange(fighters);
            // Reads the banners of the same team that has just gone into battle. Take keeps as
            // many as there were fighters, so both lists grow by the same number unless fewer
            // banners are active.
            shown.AddRange(Board.BannerArray.Where(banner => banner.HeroButton.IsActive).Take(fighters.Count).Select(banner =>
                Describe(Board.NowDrawTeam.FindPosition(banner.Position)!.GetHeroCard()!.Skills, ReadValues(banner.ParameterView))));
        }

        Assert.Equal(string.Join('\n', real), string.Join('\n', shown));
    }

    private void Fill(List<int> places, IReadOnlyList<UserHeroCard> heroes)
    {
        var sidekicks = UserSidekickCard.GetAllValues();
        // Zip ends with the shorter list, so a last group smaller than the team leaves the
        // remaining places as the group before filled them.
        foreach (var (hero, place) in heroes.Zip(places))
        {
            // A sidekick of the same character as the hero is passed over, and one that is taken
            // leaves the list, so no two heroes of a group get the same one.
            var sidekick = sidekicks.Find(one => one.CharacterId != hero.CharacterId)!;
            sidekicks.Remove(sidekick);
            // A hero of the highest rarity takes up to three skills, others one; a hero without
            // equipable skills takes none.
            var skills = (hero.EquipableSkills ?? []).Take(hero.Rarity == UserHeroCard.MaxRarity ? 3 : 1).ToList();
            // The first hero of a group goes without the seal, so both cases are compared. Only
            // the last change saves, when the whole group is in place.
            Run(() => Board.ChangeTeamContent(
                place, hero, sidekick, skills, TeamPositionInfoBase.OwnFanValue, useSeal: hero != heroes[0], save: hero == heroes[^1]));
        }
    }

    /// <summary>Takes the team into the quest's battle, and goes back to where the next one is chosen.</summary>
    private async Task<BattleQuestEvent> BeginBattle(int questId)
    {
        await QuestAPIConnector.ProgressEvent(questId, new TeamEditEventResult(Board.NowDrawTeam, _screen.StateModel), forceLoad: false);
        // The battle is kept before the quest is given up, because the calls below move NextEvent
        // on. Starting the quest again and passing its events until the team choice makes it ready
        // for the next group.
        var battle = (BattleQuestEvent)QuestAPIConnector.NextEvent!;
        await QuestAPIConnector.RetireQuest(questId);
        await QuestAPIConnector.StartQuest(questId);
        while (QuestAPIConnector.NextEvent is not TeamEditQuestEvent)
        {
            await QuestAPIConnector.ProgressEvent(questId, null, forceLoad: false);
        }

        return battle;
    }

    private static List<string> ReadFirstMoment(BattleQuestEvent battle)
    {
        var values = new List<string>();
        new BattleDriver(battle, seed: 1) { OnTurnStart = _ => Read() }.Run();
        return values;

        void Read()
        {
            values.AddRange(BattleDataHolder.Instance.TeamList.Select(hero => Describe(hero.BattleHero.HeroSkills,
                [hero.Data.MaxHp, hero.Data.GetModifiedAtk(), hero.Data.GetModifiedAgi(), hero.Data.GetModifiedView()])));
            // Stops the battle at its first turn, before any action can change the values; the
            // list thus holds one line for each hero of the team.
            throw new OperationCanceledException();
        }
    }

    /// <summary>
    /// The order HP, attack, agility, view must match the one in Read. The texts may hold group
    /// separators, so "12,345" is read as 12345; a sign or a blank would throw.
    /// </summary>
    private static IEnumerable<int> ReadValues(TeamCharacterBannerParameterView view) =>
        new[] { view.HpValue, view.AtkValue, view.AgiValue, view.ViewValue }
            .Select(text => int.Parse(text.Value, NumberStyles.AllowThousands, CultureInfo.InvariantCulture));

    private static string Describe(IEnumerable<SkillMaster?> skills, IEnumerable<int> values) =>
        $"{string.Join(' ', values)} {string.Join(' ', skills.Select(skill => skill!.Name))}";
}
