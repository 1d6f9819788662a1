/*
 * Pins the engine's arithmetic to numbers worked out by hand: damage, critical hits, limits,
 * attack multipliers, maximum HP, guards, healing and revival. Most tests apply effects with Use
 * and read the final figure. Where announced and real HP must be told apart, Send announces the
 * damage first and each Hit then makes one step of it real.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

public class WorkedNumbersTests : BattleTest
{
    [Fact]
    public void DamageIsTheShareOfTheAttackTimesTheElement()
    {
        var hero = Hero(attack: 1000, element: Element.Fire);
        var enemy = Enemy(hp: 10000, element: Element.Earth);

        Use(hero, enemy, Once("Damage", new { value = 150 }));

        // 150 percent of 1000 is 1500, and fire against earth makes it half as much again, 2250.
        Assert.Equal(10000 - 2250, enemy.Data.NowHp);
    }

    [Fact]
    public void ACriticalHitComesAsItWasAnnounced()
    {
        var hero = Hero(agility: 150, element: Element.Fire);
        var enemy = Enemy(hp: 10000, element: Element.Earth);
        Use(hero, hero, Status("Critical", new { mult = 150, rate = 1 }, Target.Own));

        // The rolls are set before Send, which settles the critical hit: 2250 times 150 percent is
        // 3375. Hit must land that same amount and not draw afresh.
        BattleChance.Source = new Rolls(0, 49, 98);
        Send(hero, enemy, Skill(Target.Enemy, Once("Damage", new { value = 150 })));
        Assert.Equal(10000 - 3375, enemy.Data.TemporaryNowHpBeforeCalculation);
        Hit();

        Assert.Equal(10000 - 3375, enemy.Data.NowHp);
    }

    [Fact]
    public void ADamageLimitHoldsForAllHitsOfAnActionTogether()
    {
        var hero = Hero(attack: 100);
        var enemy = Enemy(hp: 5000);
        // The limit is 10 percent of 5000, so 500. The hits of 400 and 500 are cut to 500 in sum:
        // the first lands whole and the second adds only 100.
        Use(enemy, enemy, Status("DamageLimit", new { mult = 10, isMult = true }, Target.Own));

        Send(hero, enemy, Skill(Target.Enemy,
            Once("Damage", new { value = 400 }, group: 1), Once("Damage", new { value = 500 }, group: 2)));
        Assert.Equal(5000 - 500, enemy.Data.TemporaryNowHpBeforeCalculation);
        Hit();
        Assert.Equal(5000 - 400, enemy.Data.NowHp);
        Hit();
        Assert.Equal(5000 - 500, enemy.Data.NowHp);
    }

    /// <summary>
    /// Two lasting multipliers add their gains, 1 + 0.2 + 0.5 = 1.7. If either one is passing they
    /// multiply, 1.2 * 1.5 = 1.8.
    /// </summary>
    [Theory]
    [InlineData(false, false, 1800)]
    [InlineData(true, true, 1700)]
    [InlineData(true, false, 1800)]
    public void PassingMultipliersMultiplyAndLastingOnesAddUp(bool first, bool second, int attack)
    {
        var hero = Hero(attack: 1000);
        Use(hero, hero,
            Status("MultipleAttack", new { value = 120 }, Target.Own, change: record => record.Persistence = first),
            Status("MultipleAttack", new { value = 150 }, Target.Own, change: record => record.Persistence = second));

        Assert.Equal(attack, hero.Data.GetModifiedAtk());
    }

    [Fact]
    public void PointsAreAddedAfterTheMultipliers()
    {
        var hero = Hero(attack: 1000);
        Use(hero, hero,
            Status("AddFixAttack", new { value = 50 }, Target.Own),
            Status("MultipleAttack", new { value = 120 }, Target.Own));

        // 1000 * 1.2 + 50 is 1250. Adding the points first would give 1260, even though their
        // status was given first.
        Assert.Equal(1250, hero.Data.GetModifiedAtk());
    }

    [Theory]
    [InlineData(1000, false, 1100)]
    [InlineData(900, false, 900)]
    [InlineData(1000, true, 1000)]
    public void WhoEntersTheBattleWithAllHPHasAllOfTheRaisedOnes(int before, bool isLoaded, int after)
    {
        var hero = Hero(hp: 1000);
        Use(hero, hero, Status("MultipleHp", new { value = 110 }, Target.Own, change: record => record.Parameter = true));
        // ChangeHp takes the loss as a positive number, and ApplyTemporaryHp has to follow for
        // NowHp to show it.
        hero.Data.ChangeHp(1000 - before, null);
        hero.Data.ApplyTemporaryHp();

        // Only full HP rises along with the maximum, from 1000 to 1100. A wounded hero keeps 900,
        // and a loaded one keeps the HP it was saved with.
        hero.Data.SetModifyMaxHP(isLoaded);

        Assert.Equal((after, 1100), (hero.Data.NowHp, hero.Data.MaxHp));
    }

    [Fact]
    public void AGuardAgainstHitsCountsThemFromTheLastReset()
    {
        var hero = Hero();
        Use(hero, hero, Status("MultipleDefence", new { value = 70 }, Target.Own, turn: 2));

        // The status's turn of 2 is used up by hits here: two are cut to 70 percent and the third
        // comes in full.
        Assert.Equal([700, 700, 1000], Enumerable.Range(0, 3).Select(_ => hero.Data.GetDefencedDamage(1000)));
    }

    /// <summary>
    /// The signed change is what gets rounded down. A tenth of 1234 is 123.4, so healing turns
    /// -123.4 into -124 and gives 624, while a loss becomes 123 and leaves 377.
    /// </summary>
    [Theory]
    [InlineData(-10, 500, 624)]
    [InlineData(10, 500, 377)]
    public void AShareOfTheHPIsRoundedDown(float value, int before, int after)
    {
        var hero = Hero(hp: 1234);
        hero.Data.ChangeHp(1234 - before, null);
        hero.Data.ApplyTemporaryHp();

        Use(hero, hero, Once("ChangeHp", new { value }, Target.Own));

        Assert.Equal(after, hero.Data.NowHp);
    }

    [Fact]
    public void ARevivalGivesAShareOfTheHP()
    {
        var (hero, fallen) = (Hero(), Hero(hp: 999));
        fallen.Data.ChangeHp(999, null);
        fallen.Data.ApplyTemporaryHp();

        Use(hero, fallen, Once("Ressurection", new { value = 30 }, Target.Team));

        // 30 percent of 999 is 299.7, and the fraction is dropped.
        Assert.Equal(299, fallen.Data.NowHp);
    }
}
