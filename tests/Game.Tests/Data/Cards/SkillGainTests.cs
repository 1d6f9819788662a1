/*
 * Checks which skill SkillGain reports as new, and which as replaced, after a hero's rank up or a
 * raised relation. Skills and cards come from static tables that the constructor loads, and
 * Describe turns a gain into "old>new" for comparison.
 */
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class SkillGainTests : GameTest
{
    public SkillGainTests()
    {
        SkillMaster.Load($"{{{string.Join(',', Enumerable.Range(1, 9).Select(id => $"{id}: {{skillId: {id}}}"))}}}");

        // Out of order, and too short for the relation levels from 80 on.
        SidekickMaster.Load("{21: {sidekickCardId: 21, stockId: 2, equipmentSkills: [7, 5, 6]}}");
        CardMaster.Load("{11: {heroCardId: 11, stockId: 1}}");
    }

    /// <summary>
    /// Each read builds a new card that holds just its id; its row is looked up in SidekickMaster.
    /// </summary>
    private static UserSidekickCard Sidekick => new() { CardId = 21 };

    /// <summary>
    /// The order of the skills does not matter: the same three in reverse are no gain. Without a
    /// next rank there is none either.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 9, 3 }, new[] { 1, 2, 3 }, "9>2")]
    [InlineData(new[] { 1, 2, 3 }, new[] { 1, 2, 3, 4 }, ">4")]
    [InlineData(new[] { 1, 2, 3 }, new[] { 3, 2, 1 }, null)]
    [InlineData(new[] { 1, 2, 3 }, null, null)]
    public void AHerosNextRankTeachesOrReplacesASkill(int[] before, int[]? after, string? gain) => Assert.Equal(gain, Describe(
        SkillGain.OfRankUp(new CardMaster { SkillIds = [.. before] }, after is null ? null : new CardMaster { SkillIds = [.. after] })));

    [Theory]
    [InlineData(45, 49, null)]
    [InlineData(49, 50, ">7")]
    [InlineData(48, 63, ">5")]
    [InlineData(55, 58, null)]
    [InlineData(58, 61, "7>5")]
    [InlineData(75, 80, null)]
    public void PreviewAndResultOfARelationRaiseNameTheSameSkill(int before, int after, string? gain)
    {
        // The preview is not given the old level and has to tell the replaced skill from what the
        // hero's character, stock id 1, has learned. So the skill taught at the old level is
        // entered here, or skill 2, which this sidekick does not teach, when there is none yet.
        UserEquipableSkills.Load($"{{1: [1, {Sidekick.Master!.GetTaughtSkill(before)?.SkillId ?? 2}]}}");

        Assert.Equal(gain, Describe(SkillGain.OfRelation(new UserHeroCard { CardId = 11 }, Sidekick, after)));
        Assert.Equal(gain, Describe(SkillGain.OfRelation(Sidekick, before, after)));
    }

    private static string? Describe(SkillGain? gain) => gain is null ? null : $"{gain.Replaced?.SkillId}>{gain.Skill.SkillId}";
}
