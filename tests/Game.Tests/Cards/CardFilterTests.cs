/*
 * Checks which cards the list filters pick out and which filters a list remembers. The tests fill
 * the master tables or preferences with small JSON samples and then call Filtering. What true
 * means depends on the filter: the rank filter gives it for a rank in its list, the sidekick
 * filter for a card that lacks the chosen skill.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;
using Quillfen.Tests.UI;
using Xunit;

namespace Quillfen.Tests.Cards;

public class CardFilterTests : WidgetTest
{
    [Fact]
    public void ARankIsTheRarityWithTheLimitBreaks()
    {
        // Rarity 3 and two limit breaks make rank 5, so a filter for 3 does not respond.
        var hero = DataJson.Read<SupportHeroCard>("""{ "rarity": 3, "limitBreakCount": 2 }""");
        Assert.True(new HeroCardRankFilter([5]).Filtering(hero));
        Assert.False(new HeroCardRankFilter([3]).Filtering(hero));
    }

    [Theory]
    [InlineData(1, 1, false)]
    [InlineData(1, 2, true)]
    [InlineData(2, 2, false)]
    [InlineData(2, 1, true)]
    [InlineData(3, 1, true)]
    public void ASidekickIsFoundByTheChosenSkillsButNotByEffectsOfTheSkillTree(int category, int skillType, bool isHidden)
    {
        // Each effect's id is also its filter id, so a category in the rows names one effect.
        // Skill type 1 looks in skillIds and type 2 in equipmentSkills. Effect 3 depends on a
        // condition entity, so it is not found although skill 1 has it.
        SkillEffectMaster.Load(DataJson.Write(Enumerable.Range(1, 3).ToDictionary(
            id => id, id => new { skillEffectId = id, skillEffectJson = new { filterIds = new[] { id } } })));
        SkillMaster.Load("""
            {
              "1": { "skillId": 1, "effects": [{ "skillEffectId": 1 }, { "skillEffectId": 3, "conditionEntityId": 7 }] },
              "2": { "skillId": 2, "effects": [{ "skillEffectId": 2 }] }
            }
            """);
        SidekickMaster.Load("""{ "5": { "sidekickCardId": 5, "skillIds": [1], "equipmentSkills": [2] } }""");
        Assert.Equal(isHidden, new SidekickSkillFilter([category], [skillType]).Filtering(5));
    }

    [Fact]
    public void OnlyNpcsAreHiddenByTheStorysPreferences()
    {
        // The empty piece between the commas is read as 0. The stored text replaces the default
        // "7", while "unset" has nothing stored and falls back to 103.
        Preferences.Set("away", "101,,102");
        var filter = new NPCCardFilter([new("away", "7"), new("unset", "103")]);
        Assert.Equal([101, 0, 102, 103], filter.FilterTargetCardIds);
        Assert.True(filter.Filtering(new SupportHeroCard { CardId = 102 }));
        // A card that belongs to a player stays, even with a listed id.
        Assert.False(filter.Filtering(new SupportHeroCard { CardId = 102, PlayerId = 4 }));
    }

    [Fact]
    public void AListGetsBackOnlyThePlayersFiltersOfItsOwnType()
    {
        var (cards, supports) = (new TemporaryFilterSaveData(), new TemporarySupportFilterSaveData());
        ISelectorFilter[] filters = [new NotFiltering(), new HeroSkillFilter([]), new SidekickRankFilter([]),
            new SidekickEventItemFilter([])];
        Array.ForEach(filters, cards.SaveFilter);
        Array.ForEach(filters, supports.SaveFilter);
        // NotFiltering is not kept at all, and the list of supports also drops the rank filter for
        // sidekicks.
        Assert.Equal([filters[1]], cards.LoadFilter(IconType.Hero).Values);
        Assert.Equal([filters[2], filters[3]], cards.LoadFilter(IconType.Sidekick).Values);
        Assert.Equal([filters[1], filters[3]], supports.LoadFilter().Values);
    }
}
