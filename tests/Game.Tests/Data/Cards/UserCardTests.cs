/*
 * Checks the cards a player owns: how they are looked up, how their values are summed up, and when
 * they can be raised or use a skill. User data holds ids and levels, while names, growth and
 * skills come from the master tables, so the constructor loads both before each test. Cards 1 and
 * 2 are two ranks of one character, as they share stock id 10. Card 3 is owned but inactive.
 */
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Sales;
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class UserCardTests
{
    public UserCardTests()
    {
        CardMaster.Load("""
            {"1": {"heroCardId": 1, "stockId": 10, "stockOrder": 1, "rarity": 6, "resourceName": "abc",
                   "growths": [{"level": 1, "hp": 100, "attack": 10, "agility": 5, "addView": 3},
                               {"level": 60, "hp": 100, "attack": 69, "agility": 5, "addView": 3}],
                   "limitBreakItems": [{"limitBreakCount": 1, "itemId": 7, "value": 2}]},
             "2": {"heroCardId": 2, "stockId": 10, "stockOrder": 2},
             "3": {"heroCardId": 3, "stockId": 30, "stockOrder": 1}}
            """);
        SidekickMaster.Load("""
            {"5": {"sidekickCardId": 5, "stockId": 50,
                   "growths": [{"level": 1, "attack": 1}, {"level": 100, "attack": 100}]}}
            """);
        ItemMaster.Load("{'7':{'itemId':7,'effect':[{'class':'BoostItemAttackUp','value':4}]}}");
        SealEffectMaster.Load("[{'sealLevel':1,'sealEffectJson':{'atk':{'isPercent':true,'value':200}}}]");
        ParallelWeaponFormMaster.Load("[{'parallelWeaponFormId':0,'atkBase':1000}]");
        UserHeroCard.Load("""
            {"3": {"heroCardId": 3, "isActive": false}, "2": {"heroCardId": 2},
             "1": {"heroCardId": 1, "level": 20, "sealLevel": 1, "fanValue": 50, "parallelWeapon": {"level": 1}}}
            """);
        UserSidekickCard.Load("{'5':{'sidekickCardId':5}}");
        UserFavorability.Load("{}");
        UserItem.Load("{}");
    }

    [Fact]
    public void InactiveCardsAreFoundByNoLookup()
    {
        Assert.Null(UserHeroCard.Find(3));
        // IsGot and HasCardByStock take the stock id, which is 30 for card 3, and HasCard takes
        // the card id.
        Assert.False(UserHeroCard.IsGot(30) || UserHeroCard.HasCard(3) || UserHeroCard.HasCardByStock(30));
        // The order is that of the loaded data, not of the ids.
        Assert.Equal([2, 1], UserHeroCard.GetAllValues().Select(card => card.CardId));
        Assert.Equal([2, 1], UserHeroCard.GetAllDatas().Keys);
    }

    [Fact]
    public void ACharacterIsFoundByTheCardThatCameFirst()
    {
        // With false, Reload merges: card 2 is replaced but keeps its place ahead of card 1, which
        // stays although the new data does not name it. Lookups by stock id must then give the new
        // object.
        UserHeroCard.Reload("{'2':{'heroCardId':2,'level':3}}", false);

        Assert.Equal((2, 3), (UserHeroCard.FindByStock(10)!.CardId, UserHeroCard.FindByStock(10)!.Level));
        Assert.True(UserHeroCard.HasCard(1));
    }

    /// <summary>
    /// Card 1 is no longer active, so each of these has to go from its stored id to the stock id of
    /// that card and on to the active card 2. Relations are kept by stock id and are found as
    /// before.
    /// </summary>
    [Fact]
    public void WhatKeepsTheIdOfACardFindsItAfterARankUp()
    {
        UserHeroCard.Load("{'1':{'heroCardId':1,'isActive':false},'2':{'heroCardId':2}}");
        UserFavorability.Load("{'10>50':{'favorability':40,'heroCardStockId':10,'sidekickCardStockId':50}}");

        Assert.Equal(2, new UserCardPositionInfo(1, heroCardId: 1).GetHeroCard()?.CardId);
        Assert.Equal(2, new UserCardLevelFixed().GetFixHeroCard(1)?.CardId);
        Assert.Equal(2, new MySupportCard { HeroCardId = 1 }.GetHeroCard()?.CardId);
        Assert.Equal(2, new SalesResult { HeroIds = [1] }.Heroes.Single().CardId);
        Assert.Equal(40, UserFavorability.GetFavorabilityFromCardId(1, 5));
    }

    [Fact]
    public void AttackSumsUpLevelSealWeaponSidekickAndItems()
    {
        var hero = UserHeroCard.Find(1)!;
        var sidekick = UserSidekickCard.Find(5)!;
        BoostItemUseSetting[] items = [new() { ItemId = 7, UseValue = 3 }, new() { ItemId = 404, UseValue = 1 }];

        // Attack grows from 10 at level 1 to 69 at level 60, one per level, so it is 29 at level
        // 20. The seal doubles that to 58, and the weapon's 1000 is added afterwards, unscaled.
        Assert.Equal(2 * 29 + 1000, hero.GetAtk());
        Assert.Equal(hero.GetAtk() + 1, hero.GetAtk(sidekick, null));

        UserFavorability.Load("{'10>50':{'favorability':40,'heroCardStockId':10,'sidekickCardStockId':50}}");
        // In a pair the sidekick's attack follows the relation: at 40 it gives 40 where it gave 1
        // before. Item 7 adds 4 for each of its 3 uses, and the item without a row adds nothing.
        Assert.Equal(hero.GetAtk() + 40 + 12, hero.GetAtk(sidekick, items));
        // The sidekick's own value does not change with the relation.
        Assert.Equal(1, sidekick.GetAtk());
    }

    [Fact]
    public void FansCountForViewOnlyWhenAskedFor()
    {
        var hero = UserHeroCard.Find(1)!;

        // The row gives 3 and the fans 50; without the flag they are left out.
        Assert.Equal((3, 3, 53), (hero.GetView(), hero.GetView(null, false), hero.GetView(null, true)));
    }

    [Fact]
    public void ALimitBreakNeedsItsItemsAndTheHighestLevel()
    {
        var hero = UserHeroCard.Find(1)!;
        hero.Level = 60;
        Assert.False(hero.CanLimitBreak());

        // Two of item 7 are exactly what the first limit break costs.
        UserItem.Reload("{'7':{'itemId':7,'value':2}}", false);
        Assert.True(hero.CanLimitBreak());

        hero.Level = 59;
        Assert.False(hero.CanLimitBreak());
    }

    /// <summary>
    /// The hero is at level 20. Unless isLevelFix is set, the given level is only an upper bound,
    /// so 30 leaves 20 and 10 lowers it to 10.
    /// </summary>
    [Theory]
    [InlineData(30, false, 20)]
    [InlineData(10, false, 10)]
    [InlineData(30, true, 30)]
    public void ACopyAtAFixedLevelHasNoWeapon(int level, bool isLevelFix, int expected)
    {
        var copy = UserHeroCard.Find(1)!.CopyToLevelFix(level, isLevelFix);

        Assert.Equal((expected, 50, 0), (copy.Level, copy.Fan, copy.ParallelWeapon.Attack));
        Assert.NotSame(copy, UserHeroCard.Find(1));
    }

    [Fact]
    public void ACardWithoutAMasterRowHasNothing()
    {
        var card = new UserHeroCard { CardId = 404, Level = 5 };

        Assert.Equal(("", 0, 0), (card.Name, card.GetHp(), card.Skills.Count));
        // The growth table ends at level 60. A level past its end gives 0 and not the last value.
        Assert.Equal(0, new UserHeroCard { CardId = 1, Level = 61 }.GetAgility());
    }

    /// <summary>
    /// Relations count only with the hero's stock id in front, so '50&gt;10' is not one of sidekick
    /// 50. A second hero at 100 means that the highest relation is no longer the first.
    /// </summary>
    [Theory]
    [InlineData("{'10>50':{'favorability':100}}", true)]
    [InlineData("{'50>10':{'favorability':100}}", false)]
    [InlineData("{'10>50':{'favorability':100},'30>50':{'favorability':100}}", false)]
    public void TheFirstHighestRelationIsNoticed(string relations, bool isFirst)
    {
        UserHeroCard.Load("{'1':{'heroCardId':1},'3':{'heroCardId':3}}");
        UserFavorability.Load(relations);

        Assert.Equal(isFirst, UserFavorability.GetRelationMaxIsFirst(UserSidekickCard.Find(5)!));
    }

    [Fact]
    public void ACardHasTheSkillsOfItsUpgradeStepInTheOrderItLearnsThem()
    {
        SkillMaster.Load("{'10':{'skillId':10},'20':{'skillId':20},'30':{'skillId':30}}");
        CardMaster.Load("""
            {"1": {"heroCardId": 1, "hasSkillUpgrade": true, "skillProvider": {"activeSkills": [
                {"skillId": 20, "skillLearnNo": 2}, {"skillId": 404, "skillLearnNo": 3},
                {"skillId": 10, "skillLearnNo": 1}, {"skillId": 30, "skillUpgrade": 1}]}}}
            """);
        var card = new UserHeroCard { CardId = 1 };
        // Only skills of the card's current step count, which is 0 at first. They are sorted by
        // skillLearnNo, and skill 404 is left out for want of a row.
        Assert.Equal([10, 20], card.Skills.Select(skill => skill!.SkillId));
        Assert.Equal(SkillUpgradeState.CanBeUpgrade, card.GetSkillUpgradeState());

        card.SkillUpgradeStatus.SkillUpgrade = 1;
        // A step replaces the skills of the one before and does not add to them. Skills has to
        // notice the new step on the same card object.
        Assert.Equal([30], card.Skills.Select(skill => skill!.SkillId));
        Assert.Equal(SkillUpgradeState.Upgraded, card.GetSkillUpgradeState());
    }

    [Fact]
    public void EquipmentSkillsAreLearnedForAllRanksOfACharacter()
    {
        SkillMaster.Load("{'10':{'skillId':10},'20':{'skillId':20}}");
        UserEquipableSkills.Load("{'10':[10,20,404],'30':[10]}");
        UserEquipableSkillRoutes.Load("{'10':[{'skillId':10,'learnType':1},{'skillId':20,'learnType':0}]}");
        // Learned skills are kept under stock id 10, so both ranks know them.
        Assert.True(UserHeroCard.Find(1)!.IsLearnedSkill(20) && UserHeroCard.Find(2)!.IsLearnedSkill(20));
        // The id is in the list, but a skill without a row does not count as learned.
        Assert.False(UserHeroCard.Find(1)!.IsLearnedSkill(404));

        // The list for 10 is replaced as a whole, which takes skill 20 away, while that for 30 is
        // left alone.
        UserEquipableSkills.Reload("{'10':[10]}", false);

        Assert.False(UserHeroCard.Find(1)!.IsLearnedSkill(20));
        Assert.Single(UserEquipableSkills.Find(30)!);
        Assert.Null(UserEquipableSkills.Find(50));
        // Only skill 10 was learned by way of an item; the route of 20 has another learnType.
        Assert.Equal(
            [10], UserEquipableSkillRoutes.Find(10, EquipmentSkillLearnType.Item)!.Select(skill => skill!.SkillId));
    }
}
