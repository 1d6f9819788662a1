/*
 * Checks how a UserTeam moves cards between its positions and how teams are read, written,
 * reloaded and built for a quest. Moves go through SetCard on _team, a new empty team for each
 * test, and Describe and Cards turn a position into a short text to compare. Teams from the server
 * come in through UserTeam.Load, quest teams through SystemTeam and its list of constraints.
 * Loaded teams live in a static table, so a test that needs some loads its own.
 */
using Xunit;

namespace Quillfen.Tests.Data;

public class UserTeamTests : PlayTest
{
    private readonly UserTeam _team = UserTeam.CreateEmptyTeam();

    [Fact]
    public void AHeroMovesIntoAnEmptyPositionWithAllThatItCarries()
    {
        _team.SetCard(2, Hero(11), Sidekick(560), Skills(101), 5, false);
        // The null, empty list, -1 and true given here yield to what hero 11 already carries in
        // position 2, his sidekick included. The position he leaves falls back to its empty
        // values.
        _team.SetCard(1, Hero(11), null, [], -1, true);

        Assert.Equal("11-560 101 5 False", Describe(1));
        Assert.Equal("--- - -1 True", Describe(2));
    }

    [Fact]
    public void TwoHeroesChangePlacesWithWhatTheyCarryAndTheirSidekicksStay()
    {
        _team.SetCard(1, Hero(11), Sidekick(560), Skills(101), 5, true);
        _team.SetCard(2, Hero(20), Sidekick(570), Skills(102), 6, false);
        // Skill 103 and fan value 9 are ignored, because hero 20 brings his own from position 2.
        // Unlike a move into an empty position, an exchange leaves 560 and 570 where they are.
        _team.SetCard(1, Hero(20), null, Skills(103), 9, true);

        Assert.Equal("20-560 102 6 False", Describe(1));
        Assert.Equal("11-570 101 5 True", Describe(2));
    }

    [Fact]
    public void TwoSidekicksChangePlacesUnlessOneWouldAccompanyItself()
    {
        _team.SetCard(1, Hero(11), Sidekick(560), null, -1, true);
        _team.SetCard(2, Hero(20), Sidekick(570), null, -1, true);
        _team.SetCard(1, Hero(11), Sidekick(570), null, -1, true);
        Assert.Equal(("11-570", "20-560"), (Cards(1), Cards(2)));

        // 520 is hero 20 as a sidekick.
        _team.SetCard(1, Hero(11), Sidekick(520), null, -1, true);
        // 560 stands beside hero 20. A plain exchange would hand him 520, which is himself, so 520
        // leaves the team and his sidekick place stays empty, written as 20--.
        _team.SetCard(1, Hero(11), Sidekick(560), null, -1, true);
        Assert.Equal(("11-560", "20--"), (Cards(1), Cards(2)));
    }

    [Fact]
    public void PositionsThatTheClientDoesNotKnowLeaveAGap()
    {
        // The entries with types 6 and 9 and the null are dropped, and the others keep their ids
        // instead of closing ranks.
        UserTeam.Load("""
            {3: {teamId: 3, teamName: 'Gaps', supportPosition: 5, positions: [
              {positionId: 1, heroCardId: 11}, {positionId: 2, positionType: 6}, {positionId: 3, positionType: 9},
              null, {positionId: 4, positionType: 0, heroCardId: 20}, {positionId: 5, positionType: 1}
            ]}}
            """);
        var team = UserTeam.Find(3)!;
        Assert.Equal([1, 4, 5], team.Positions.Select(position => position.PositionId));

        // Setting a card creates the missing position 2 and puts it in order, while 3 remains a
        // gap.
        team.SetCard(2, Hero(30), null, null, -1, true);
        Assert.Equal([1, 2, 4, 5], team.Positions.Select(position => position.PositionId));

        // The support position is stored as a number, so it has to follow the swap from 5 to 4
        // while hero 20 goes to 5.
        team.SwapPosition(4, 5);
        Assert.Equal((4, 20), (team.SupportPosition, team.FindPosition(5)!.HeroCardId));
    }

    [Fact]
    public void AWindowGetsEveryKindOfPosition()
    {
        var constraints = DataJson.Read<List<TeamConditionBase?>>("""
            [
              {class: 'UserCardStockFixed', heroCardStockIds: [1]}, {class: 'NoCardSet'},
              {class: 'UserCardFixed', heroCardId: 20}, {class: 'SystemCardFixed', systemHeroCard: {heroCardId: 40}},
              {class: 'UserCardLevelFixed', fixedLevel: 60, isFix: true}
            ]
            """);
        var team = new SystemTeam(constraints, false);
        team.SetCard(5, Hero(11), null, null, -1, true);

        // The team passes through JSON, so each position's type has to be recoverable from the
        // text, and the set level 60 has to outlast hero 11's own 40.
        var copy = UserTeamConverter.Read(DataJson.Write(team))!;

        Assert.Equal(Kinds(team), Kinds(copy));
        Assert.Equal([20, 40, 11], copy.GetTeamHero().Select(hero => hero.CardId));
        Assert.Equal(60, copy.FindPosition(5)!.GetHeroCard()!.Level);
        // An unknown team type gives null and no exception.
        Assert.Null(UserTeamConverter.Read("{teamType: 3}"));

        static IEnumerable<Type> Kinds(UserTeam team) => team.Positions.Select(position => position.GetType());
    }

    /// <summary>
    /// The digits are the position types in order. A slot with no constraint or an unknown class
    /// gets 0, and enabled support gives the last slot 1. SystemCardFixed in slot 2 takes over as
    /// the support position even though slot 5 keeps its type.
    /// </summary>
    [Theory]
    [InlineData("[]", true, "0 0 0 0 1", 5)]
    [InlineData("[{class: 'NoCardSet'}, {class: 'Unheard'}]", false, "6 0 0 0 0", 0)]
    [InlineData("[{class: 'RoguelikeUserCardSet'}, {class: 'SystemCardFixed'}]", true, "8 5 0 0 1", 2)]
    public void AQuestMakesItsTeam(string constraints, bool supportEnable, string kinds, int supportPosition)
    {
        var team = new SystemTeam(DataJson.Read<List<TeamConditionBase?>>(constraints), supportEnable);
        Assert.Equal(kinds, string.Join(' ', team.Positions.Select(position => (int)position.PositionType)));
        Assert.Equal(supportPosition, team.SupportPosition);
    }

    [Fact]
    public void AnEmptyTeamIsSavedUnderTheIdItStandsFor()
    {
        UserProfile.Instance!.ActiveTeamId = 3;
        var team = UserTeam.GetActiveTeam();

        // No team 3 is loaded, so an empty one takes its place. It calls itself 1 but is found and
        // written as 3; saving it under 1 would overwrite another team.
        Assert.Equal((1, "Team1"), (team.TeamId, team.Name));
        Assert.Same(team, UserTeam.Find(3));
        Assert.Equal(3, (int)JObject.Parse(DataJson.Write(team))["teamId"]!);

        UserTeam.Load("{1: {teamId: 1, teamName: 'Other'}, 3: {teamId: 3, teamName: 'Saved'}}");
        Assert.Equal("Saved", team.ReloadTeam().Name);
    }

    [Fact]
    public void ASavedTeamComesBackWithTheHeroBorrowedMeanwhile()
    {
        var borrowed = DataJson.Read<SupportHeroCard>("{heroCardId: 40}");
        // The borrowed hero stands in position 5, but the saved team has its support position at
        // 2. After the reload he has to be there, as the same object, and position 5 gets the
        // saved hero 20.
        _team.SetCard(5, borrowed, null, null, -1, true);
        UserTeam.Load("""
            {1: {teamId: 1, supportPosition: 2, positions: [
              {positionId: 1, heroCardId: 11}, {positionId: 2, positionType: 1}, {positionId: 5, heroCardId: 20}
            ]}}
            """);
        _team.ReloadTeam();

        Assert.Same(borrowed, _team.FindPosition(2)!.GetHeroCard());
        Assert.Equal([11, 40, 20], _team.GetTeamHero().Select(hero => hero.CardId));
    }

    [Fact]
    public void CardsRankedUpSinceTheLastSaveTakeTheirPlaceAgain()
    {
        SkillMaster.Load("{10102: {skillId: 10102}, 10501: {skillId: 10501}}");
        UserHeroCard.Load("{12: {heroCardId: 12}}");
        UserEquipableSkills.Reload("{1: [10102, 10501]}", true);
        _team.Positions[0].HeroCardId = 11;
        // 10101 is replaced by its next rank 10102, and 10501 can still be equipped and stays.
        // 10901 has no usable successor and becomes 0, so the list keeps its length and each skill
        // its place.
        _team.Positions[0].EquipSkillIds = [10101, 10501, 0, 10901];
        _team.Positions[1].HeroCardId = 40;

        _team.RefreshRankUpCharacter();

        Assert.Equal(12, _team.Positions[0].HeroCardId);
        Assert.Equal([10102, 10501, 0, 0], _team.Positions[0].EquipSkillIds);
        // Nothing loaded here succeeds hero 40, and his id must be kept, not cleared.
        Assert.Equal(40, _team.Positions[1].HeroCardId);
    }

    /// <summary>
    /// The parts are cards, equipment, fan value and seal flag, with a dash for what is missing: an
    /// empty position reads "--- - -1 True".
    /// </summary>
    private string Describe(int positionId)
    {
        var position = _team.FindPosition(positionId)!;
        var equipment = position.EquipSkillIds.Count == 0 ? "-" : string.Join(',', position.EquipSkillIds);
        return $"{Cards(positionId)} {equipment} {position.UseFanValue} {position.UseSealSkillEffect}";
    }

    private string Cards(int positionId)
    {
        var position = _team.FindPosition(positionId)!;
        return Name(position.HeroCardId) + "-" + Name(position.SidekickCardId);

        static string Name(int cardId) => cardId == 0 ? "-" : $"{cardId}";
    }

    private static List<SkillMaster?> Skills(int id)
    {
        // The table is loaded on each call, so Find has its row whatever an earlier test left
        // there.
        SkillMaster.Load("{101: {skillId: 101}, 102: {skillId: 102}, 103: {skillId: 103}}");
        return [SkillMaster.Find(id)];
    }
}
