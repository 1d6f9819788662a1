/*
 * Offered turns a list of constraints into a quest and returns the team made for it from the
 * player's own, which the constructor loads. The first constraint rules the first slot and so on,
 * and a null or missing one leaves its slot free. The tests look at who lands in which slot, and
 * then at what the pickers' filters and SetCard do with such a team.
 */
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests.Data;

/// <summary>The team that a quest offers, and the exchanges within it, keep the quest's rules.</summary>
public class QuestTeamRulesTests : PlayTest
{
    public QuestTeamRulesTests() => UserTeam.Load("""
        {1: {teamId: 1, positions: [
          {positionId: 1, heroCardId: 11, sidekickCardId: 560}, {positionId: 2, heroCardId: 20, sidekickCardId: 570},
          {positionId: 3, heroCardId: 30, sidekickCardId: 510}, {positionId: 4}, {positionId: 5, positionType: 1}
        ]}}
        """);

    /// <summary>
    /// The expected text lists hero+sidekick for the first four slots, with 0 for none. Heroes who
    /// are not called into a ruled slot keep their order around it. For stock 2, hero 20 loses 570,
    /// which is not allowed, and gets no 560, because hero 11 holds it. In the last case hero 11
    /// fits both ruled slots and hero 20 only the first, so 11 has to leave slot 1 to 20. A stock
    /// or element rule without sidekickCardIds admits no sidekick.
    /// </summary>
    [Theory]
    [InlineData("{class: 'UserCardLevelFixed'}", "11+560 20+570 30+510 0+0")]
    [InlineData("{class: 'UserCardFixed', heroCardId: 20}", "20+570 11+560 30+510 0+0")]
    [InlineData("null, null, {class: 'UserCardFixed', heroCardId: 11}", "20+570 30+510 11+560 0+0")]
    [InlineData("{class: 'UserCardElementFixed', elements: [3], sidekickCardIds: [510]}", "30+510 11+560 20+570 0+0")]
    [InlineData("{class: 'UserCardStockFixed', heroCardStockIds: [2], sidekickCardIds: [560]}", "20+0 11+560 30+510 0+0")]
    [InlineData("{class: 'UserCardStockFixed', heroCardStockIds: [4]}", "0+0 11+560 20+570 30+510")]
    [InlineData(
        "{class: 'UserCardElementFixed', elements: [1, 2]}, {class: 'UserCardStockFixed', heroCardStockIds: [1]}",
        "20+0 11+0 30+510 0+0")]
    public void ARuledSlotGetsOnlyWhatItAllowsAndNoCardComesTwice(string constraints, string cards) => Assert.Equal(
        cards, string.Join(' ', Offered(constraints).Positions.Take(4).Select(slot => $"{slot.HeroCardId}+{slot.SidekickCardId}")));

    /// <summary>The player's team begins with one.</summary>
    [Theory]
    [InlineData("{class: 'UserCardLevelFixed'}", "0 11 20 30 0")]
    [InlineData("{class: 'SupportCardSet'}, null, null, null, {class: 'NoCardSet'}", "0 11 20 30 0")]
    [InlineData("{class: 'UserCardStockFixed', heroCardStockIds: [4]}", "0 11 20 30 0")]
    [InlineData("{class: 'UserCardStockFixed', heroCardStockIds: [3]}", "30 0 11 20 0")]
    public void NobodyStaysBehindForAGap(string constraints, string heroes)
    {
        // Slot 1 is a gap here. When stock 3 calls hero 30 forward, the gap moves down with the
        // others and gives 30 0 11 20. When nobody has stock 4, slot 1 stays empty and the old gap
        // is dropped; kept, it would give 0 0 11 20 and push hero 30 out of the team.
        UserTeam.Load("""
            {1: {teamId: 1, positions: [
              {positionId: 1}, {positionId: 2, heroCardId: 11}, {positionId: 3, heroCardId: 20}, {positionId: 4, heroCardId: 30},
              {positionId: 5, positionType: 1}
            ]}}
            """);
        Assert.Equal(heroes, string.Join(' ', Offered(constraints).Positions.Select(slot => slot.HeroCardId)));
    }

    [Theory]
    [InlineData("[1]", "[560]", false, false)]
    [InlineData("[1, 2]", "[560]", true, false)]
    [InlineData("[1]", "[560, 570]", false, true)]
    public void AnExchangeIsOfferedOnlyIfTheOtherSlotTakesWhatItGets(
        string elements, string sidekicks, bool isHeroShown, bool isSidekickShown)
    {
        // Slot 1 holds 11+560 under the rule and slot 2 holds 20+570 without one. Taking hero 11
        // into slot 2 sends 20 to slot 1, which needs element 2 in the list; taking 560 sends 570
        // there, which needs its id in the list.
        var team = Offered($"{{class: 'UserCardElementFixed', elements: {elements}, sidekickCardIds: {sidekicks}}}");

        // The pickers of the second slot, asked about the cards of the first.
        Assert.Equal(isHeroShown, !new TeamCharacterSelectWindow.HeroSelectFilter(team, 20, 570).Filtering(Hero(11)));
        // Filtering returns true for a card that is hidden, hence the negation.
        Assert.Equal(isSidekickShown, !new TeamSidekickSelectWindow.SidekickSelectFilter(team, 570, 20).Filtering(560));
    }

    /// <summary>The first slot is still empty.</summary>
    [Theory]
    [InlineData("[560]", 560)]
    [InlineData("[]", 0)]
    public void AHeroBringsItsSidekickIntoAnEmptySlotOnlyIfThatAllowsOne(string sidekicks, int expected)
    {
        // None of the three heroes has element 4, so hero 11 starts in a later slot together with
        // 560. SetCard does not apply the element rule itself and puts him in anyway.
        var team = Offered($"{{class: 'UserCardElementFixed', elements: [4], sidekickCardIds: {sidekicks}}}");
        team.SetCard(1, Hero(11), null, [], -1, true);
        Assert.Equal((11, expected), (team.Positions[0].HeroCardId, team.Positions[0].SidekickCardId));
        // A sidekick that the slot refuses leaves the team altogether and does not stay behind in
        // the hero's old slot.
        Assert.DoesNotContain(team.Positions.Skip(1), slot => slot.HeroCardId == 11 || slot.SidekickCardId == 560);
    }

    private static UserTeam Offered(string constraints) =>
        DataJson.Read<TeamEditQuestEvent>($"{{constraints: [{constraints}]}}").GetInitialTeam();
}
