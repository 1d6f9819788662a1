/*
 * Covers a single slot of a team: the values it adds up from hero, sidekick, skills and boosts,
 * and what a quest's constraint does to its pickers, its level and its cards. Constraints are
 * written as short JSON whose class names the kind of rule. Filters are asked through Filtering,
 * where true means hidden, and through BlackOut, which marks an icon and is read back by IsMarked.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.Data;

public class TeamPositionTests : PlayTest
{
    [Fact]
    public void AHerosValuesHoldSidekickSkillsEquipmentAndBoosts()
    {
        // Only effects whose JSON has parameter set to true may count, so the 900 for agility in
        // effect 3 has to stay out. HighestMultipleAttack must not enter the attack either,
        // although its effect does have the flag.
        SkillEffectMaster.Load("""
            {
              1: {skillEffectId: 1, skillEffectJson: {parameter: true, effects: [
                {class: 'MultipleHp', parameter: {value: 150}}
              ]}},
              2: {skillEffectId: 2, skillEffectJson: {parameter: true, effects: [
                {class: 'MultipleAttack', parameter: {value: 112.5}}, {class: 'ChangeAgi', parameter: {value: 5}},
                {class: 'HighestMultipleAttack', parameter: {value: 900}}
              ]}},
              3: {skillEffectId: 3, skillEffectJson: {parameter: false, effects: [
                {class: 'ChangeAgi', parameter: {value: 900}}
              ]}}
            }
            """);
        SkillMaster.Load("""
            {101: {skillId: 101, effects: [{skillEffectId: 1}, {skillEffectId: 2}, {skillEffectId: 3}]}}
            """);
        ItemMaster.Load("{9: {itemId: 9, effect: [{class: 'BoostItemHpUp', value: 10}]}}");
        // The empty slot 0, the unknown skill 999 and, below, the unknown item 999 have to be
        // passed over without an error.
        var position = new UserCardPositionInfo(1, 11) { EquipSkillIds = [101, 0, 999] };

        Assert.Equal(660, position.GetHp([new() { ItemId = 9, UseValue = 4 }, new() { ItemId = 999, UseValue = 4 }]));
        Assert.Equal(112, position.GetAtk(null));
        Assert.Equal(35, position.GetAgi());
    }

    /// <summary>
    /// -1 means that nothing was chosen and 0 is a real choice. The other sources give 5, so the
    /// hero's own 400 makes 405, a chosen 0 makes 5 and a chosen 7 makes 12.
    /// </summary>
    [Theory]
    [InlineData(-1, 405)]
    [InlineData(0, 5)]
    [InlineData(7, 12)]
    public void TheChosenFanValueTakesThePlaceOfTheHerosOwn(int useFanValue, int view) =>
        Assert.Equal(view, new UserCardPositionInfo(1, 11) { UseFanValue = useFanValue }.GetView());

    /// <summary>
    /// A heroCardId of 0 and a mere level restrict nobody. A stock rule without sidekickCardIds
    /// shuts out the sidekicks, and a slot with a system card offers none of the player's heroes.
    /// </summary>
    [Theory]
    [InlineData("class: 'UserCardFixed', heroCardId: 20", "20", "560 570")]
    [InlineData("class: 'UserCardFixed', heroCardId: 0", "11 20", "560 570")]
    [InlineData("class: 'UserCardStockFixed', heroCardStockIds: [1]", "11", "")]
    [InlineData("class: 'UserCardElementFixed', elements: [2, 3], sidekickCardIds: [570]", "20", "570")]
    [InlineData("class: 'SystemCardFixed', sidekickCardIds: [560]", "", "560")]
    [InlineData("class: 'UserCardLevelFixed', fixedLevel: 3", "11 20", "560 570")]
    public void AConstraintNarrowsThePickers(string constraint, string heroes, string sidekicks)
    {
        var rule = DataJson.Read<TeamConditionBase>($"{{{constraint}}}");
        var team = UserTeam.CreateEmptyTeam();

        // A rule without a filter returns null, and comparing with true lets that count as shown.
        var shownHeroes = new[] { 11, 20 }.Where(id => rule.GetHeroCardFilter(team)?.Filtering(Hero(id)) != true);
        var shownSidekicks = new[] { 560, 570 }.Where(id => rule.SidekickCardFilter(team)?.Filtering(id) != true);

        Assert.Equal(heroes, string.Join(' ', shownHeroes));
        Assert.Equal(sidekicks, string.Join(' ', shownSidekicks));
    }

    [Fact]
    public void AConstraintsFilterMarksTheCardsOfTheTeamItWasAskedForLast()
    {
        var rule = DataJson.Read<TeamConditionBase>("{class: 'UserCardFixed', heroCardId: 20}");
        // The first call, for an empty team, must not stick: the filter asked for later has to
        // mark hero 11 of the second team.
        rule.GetHeroCardFilter(UserTeam.CreateEmptyTeam());
        var team = UserTeam.CreateEmptyTeam();
        team.SetCard(1, Hero(11), null, null, -1, true);

        Assert.Equal([true, false], new[] { 11, 20 }.Select(id => IsMarked(rule.GetHeroCardFilter(team)!, id)));
    }

    /// <summary>
    /// Hero 11 has level 40. Without isFix the level is only an upper limit, so 60 leaves 40 and 20
    /// lowers it; with isFix it is set outright. RoguelikeUserCardSet ignores both members.
    /// </summary>
    [Theory]
    [InlineData("class: 'UserCardLevelFixed', fixedLevel: 60", 40)]
    [InlineData("class: 'UserCardLevelFixed', fixedLevel: 20", 20)]
    [InlineData("class: 'UserCardLevelFixed', fixedLevel: 60, isFix: true", 60)]
    [InlineData("class: 'RoguelikeUserCardSet', fixedLevel: 60, isFix: true", 40)]
    public void AQuestCanSetTheHerosLevel(string constraint, int level)
    {
        var position = DataJson.Read<TeamConditionBase>($"{{{constraint}}}").GetTeamPositionInfo(1);
        position.SetCards(Hero(11), null, -1, true, null);
        Assert.Equal(level, position.GetHeroCard()!.Level);
    }

    [Fact]
    public void AFixedHeroStaysWhenTheTeamBreaksUp()
    {
        var team = new SystemTeam([new UserCardFixed { HeroCardId = 20 }], false);
        // The slot keeps its fixed hero 20 but accepts sidekick 560 from the same call. Breaking
        // up then removes only what the player put in.
        team.SetCard(1, Hero(11), Sidekick(560), null, 3, true);
        Assert.Equal((20, 560), (team.GetTeamHero()[0].CardId, team.GetTeamSidekick()[0].CardId));

        team.Breakup(false);
        Assert.Equal(20, Assert.Single(team.GetTeamHero()).CardId);
        Assert.Empty(team.GetTeamSidekick());
    }

    [Fact]
    public void ThePickersOfferNobodyWhoWouldMeetThemselves()
    {
        var team = new SystemTeam([null, null, new UserCardFixed { HeroCardId = 30 }], false);
        UserHeroCard.SetData(new UserHeroCard { CardId = 40 });
        // Hero 20 stands beside the sidekick of hero 11's character, which is the one to be replaced.
        team.SetCard(1, Hero(11), Sidekick(560), null, -1, true);
        team.SetCard(2, Hero(20), Sidekick(510), null, -1, true);

        // The pickers are opened for slot 1, which holds 11+560. Choosing hero 20 would send 11 to
        // slot 2 beside 510, his own character, and hero 30 is fixed in slot 3, so only 40
        // remains. Among the sidekicks, 510 would stand beside hero 11 himself and 560 is already
        // there.
        var heroes = new TeamCharacterSelectWindow.HeroSelectFilter(team, 11, 560);
        var sidekicks = new TeamSidekickSelectWindow.SidekickSelectFilter(team, 560, 11);

        Assert.Equal([40], new[] { 11, 20, 30, 40 }.Where(id => !heroes.Filtering(Hero(id))));
        Assert.Equal([520, 570], new[] { 510, 520, 560, 570 }.Where(id => !sidekicks.Filtering(id)));
        // Marking is independent of hiding: hero 20 is marked as a member of the team although he
        // is not offered.
        Assert.Equal([true, false], new[] { 20, 40 }.Select(id => IsMarked(heroes, id)));
    }

    private static bool IsMarked(ISelectorFilter filter, int cardId)
    {
        var icon = new SceneObject("icon").Add<IconObject>();
        // The marker starts inactive, so an active one can only come from BlackOut.
        icon.Selected = new SceneObject("selected") { ActiveSelf = false };
        filter.BlackOut(cardId, icon);
        return icon.Selected.ActiveSelf;
    }
}
