/*
 * Checks the hero used in battle, whose values, skills and file names are put together from its
 * own data and its sidekick's. The constructor loads two seal levels and the skill tables, among
 * them a separate one for the roguelike that only knows skill 20.
 */
using Quillfen.Game.Event.Roguelike;
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class UserBattleHeroTests
{
    public UserBattleHeroTests()
    {
        SealEffectMaster.Load("""
            [{"sealLevel": 0, "sealEffectJson": {"hp": {"isPercent": true, "value": 100}}},
             {"sealLevel": 5, "sealEffectJson": {"hp": {"isPercent": true, "value": 200}}}]
            """);
        SkillMaster.Load("{'10':{'skillId':10},'20':{'skillId':20},'30':{'skillId':30}}");
        UnexploredSupportSkillMaster.Load("{'20':{'baseSkillId':20}}");
    }

    /// <summary>
    /// The seal doubles only the hero's own 100 HP. The parts added after it are 1 + 2 + 4 from
    /// item, weapon and quest and 8 + 16 from the sidekick, 31 in all, so the totals are 231 and
    /// 131.
    /// </summary>
    [Theory]
    [InlineData(true, 200)]
    [InlineData(false, 100)]
    public void HpSumsUpSealItemsWeaponQuestAndSidekick(bool useSeal, int ownHp)
    {
        var hero = DataJson.Read<UserBattleHero>("""
            {"parameter": {"hp": 100, "agility": 8}, "sealLevel": 5, "boostItemEffect": {"hpUp": 1},
             "parallelWeapon": {"hpUp": 2}, "bonusFixAdjustment": {"hpUp": 4},
             "sidekick": {"parameter": {"hp": 8, "agility": 3}, "bonusFixAdjustment": {"hpUp": 16}}}
            """);
        hero.UseSealSkillEffect = useSeal;

        Assert.Equal((ownHp + 31, 11), (hero.HP, hero.Agility));
        // The copy must carry each part of the sum, the seal switch included, to reach the same
        // HP.
        Assert.Equal(hero.HP, DataJson.Read<UserBattleHero>(DataJson.Write(hero)).HP);
    }

    [Fact]
    public void SkillsWithoutARowAreLeftOut()
    {
        var hero = new UserBattleHero { SkillIds = [10, 404], Sidekick = new() { SkillIds = [30] } };

        // HeroSkills keeps a null in the place of the unknown skill, whereas Skills drops it and
        // appends those of the sidekick.
        Assert.Equal([10, 0], hero.HeroSkills.Select(skill => skill?.SkillId ?? 0));
        Assert.Equal([10, 30], hero.Skills.Select(skill => skill.SkillId));
    }

    [Fact]
    public void EquipmentComesFromTheSkillsOrFromThoseOfTheRoguelike()
    {
        // The flags belong to the ids by position. Skill 20 is marked as not normal and comes from
        // the roguelike table, 404 has no row and is dropped, and 30 lies beyond the flags and
        // counts as normal.
        var hero = new UserBattleHero { EquipmentSkillIds = [10, 20, 404, 30], EquipIsNormal = [true, false] };

        Assert.Equal(
            [typeof(SkillMaster), typeof(UnexploredSupportSkillMaster), typeof(SkillMaster)],
            hero.EquipmentSkills!.Select(skill => skill.GetType()));
        Assert.Equal([10, 20, 30], hero.EquipmentSkills!.Select(skill => skill.SkillId));
    }

    [Fact]
    public void ThePlayersOwnCharacterLooksAndSoundsLikeItsOwner()
    {
        var hero = new UserBattleHero
        {
            CharacterId = 999,
            ResourceName = "player",
            BodyType = BodyType.HumanFemale,
            VoiceType = VoiceType.D,
        };

        // The number in the picture names follows the body type, that in the voice name the voice
        // type.
        Assert.Equal("icon_player2_s01", hero.GetIconFilename());
        Assert.Equal("fg_player2_h01", hero.GetFigureFilename());
        Assert.Equal("voice_player4_win", hero.GetVoiceFilename(VoiceKind.win));
    }
}
