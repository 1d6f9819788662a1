/*
 * Checks the amounts that damage effects and the statuses around them produce, from the
 * announcement to the hit. `Send` uses a skill and forecasts its damage, `Hit` lands it, and `Use`
 * does both; tests that change the battle in between show which of the two moments counts. Most
 * combatants have 1000 attack or 100, so a percentage can be read directly from the HP lost.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

public class DamageTests : EffectTest
{
    /// <summary>
    /// The attacker has 100 attack, 250 of 1000 HP, 20 points more speed and brings 30 View; the target two buffs and a
    /// debuff. There are 25 combos and 5000 in the gauge.
    /// </summary>
    [Theory]
    [InlineData("Damage", "{}", 75)]
    [InlineData("HealthDamage", "{value: 200}", 262)]
    [InlineData("HealthDamage", "{value: 200, evaluationIsMax: true}", 187)]
    [InlineData("ComboDamage", "{value: 200, combpMult: 2}", 225)]
    [InlineData("ComboDamage", "{value: 200, combpMult: 10}", 300)]
    [InlineData("NowViewDamage", "{value: 200, viewMult: 50}", 187)]
    [InlineData("SpdDeferenceDamage", "{value: 200, spdMult: 10}", 210)]
    [InlineData("StatusNumDamage", "{value: 200, statusMult: 20}", 180)]
    [InlineData("StatusNumDamage", "{value: 200, statusMult: 20, isGoodStatus: true}", 210)]
    [InlineData("AddMultDamage", "{value: 120, addMult: 50}", 127)]
    [InlineData("ChangeViewDamage", "{value: 200, viewMult: 4}", 135)]
    [InlineData("ElementPenetrateDamage", "{}", 75)]
    [InlineData("ElementPenetrateDamage", "{element: true}", 150)]
    [InlineData("AbsorbDamage", "{value: 200}", 150)]
    [InlineData("GetViewDamage", "{value: 200}", 150)]
    public void DamageComesAsItWasAnnounced(string name, string parameter, int damage)
    {
        // Fire does 75 per cent to Water, and fractions are dropped. Plain damage is 100 × 0.75 =
        // 75. With a value of 200 and 20 per status, one debuff gives 200 × 1.2 × 0.75 = 180 and
        // two buffs give 200 × 1.4 × 0.75 = 210. The combo bonus ends at double: 25 × 10 per cent
        // counts as 100, so 400 × 0.75 = 300.
        var hero = Hero(attack: 100, agility: 120, view: 30, element: Element.Fire);
        var enemy = Enemy(hp: 10000, element: Element.Water);
        Wound(hero, 750);
        Give(enemy, "NoneEffect");
        Give(enemy, "NoneEffect");
        Give(enemy, "NoneEffect", type: StatusType.DeBuff);
        SetState(combo: 25, view: 5000);

        Send(hero, enemy, Skill(Target.Enemy, Once(name, Json(parameter))));
        // Before the hit only the temporary HP have fallen.
        Assert.Equal(damage, 10000 - enemy.Data.TemporaryNowHpBeforeCalculation);

        // What happens in between comes too late.
        Give(hero, "MultipleAttack", "{value: 200}");
        Wound(hero, 100);
        Give(enemy, "NoneEffect");
        Give(enemy, "NoneEffect", type: StatusType.DeBuff);
        SetState(combo: 0, view: 0);
        Battle.Send(new ViewMessage(hero, 99, IsViewUpSkill: false, Use: false));
        Hit();

        // The doubled attack, the new wound and the changed statuses, combo and View must not
        // alter the announced amount.
        Assert.Equal(damage, 10000 - enemy.Data.NowHp);
    }

    [Fact]
    public void TheForecastOfADamageLimitStartsAnewWithEveryAction()
    {
        var (hero, enemy) = (Hero(), Enemy());
        Give(enemy, "DamageLimit", "{value: 500}");
        Use(hero, enemy, Once("Damage"));

        Send(hero, enemy, Skill(Target.Enemy, Once("Damage")));

        // The first hit of 1000 was limited to 500 and left 500 HP. The second forecast may use
        // the whole limit again and reaches 0; if the first hit still counted against it, the
        // enemy would seem to survive.
        Assert.False(enemy.TemporaryIsAlive);
    }

    [Theory]
    [InlineData(500, 300)]
    [InlineData(300, 500)]
    public void OfTwoDamageLimitsTheLowerOneHolds(int first, int second)
    {
        var (hero, enemy) = (Hero(), Enemy());
        Give(enemy, "DamageLimit", $"{{value: {first}}}");
        Give(enemy, "DamageLimit", $"{{value: {second}}}");
        var before = enemy.Data.NowHp;

        Use(hero, enemy, Once("Damage"));

        // The limits neither add up nor replace one another, so the order in which they were given
        // has no effect.
        Assert.Equal(300, before - enemy.Data.NowHp);
    }

    [Fact]
    public void AShareOfHPIsRoundedInTheOrderOfItsSteps()
    {
        var (hero, enemy) = (Hero(hp: 5000, attack: 2003), Enemy(hp: 5000));
        // 2998 of 5000 HP remain, a share of 0.5996. 2003 × 1.5996 is 3203.9988, and 3203 is
        // expected: the fraction is cut off, not rounded up.
        Wound(hero, 2002);

        Use(hero, enemy, Once("HealthDamage", new { evaluationIsMax = true }));

        Assert.Equal(5000 - 3203, enemy.Data.NowHp);
    }

    /// <summary>Statuses of the attacker and of the target at a hit of 1000.</summary>
    [Theory]
    [InlineData("SpdDifferenceMultipleAttack", "{spdMult: 2, maxMult: 50}", null, null, 120, 100, 1400)]
    [InlineData("SpdDifferenceMultipleAttack", "{spdMult: 2, maxMult: 50}", null, null, 100, 130, 1500)]
    [InlineData(null, null, "SpdDifferenceMultipleDefence", "{spdMult: -1, minMult: -30}", 120, 100, 800)]
    [InlineData(null, null, "SpdDifferenceMultipleDefence", "{spdMult: -1, minMult: -30}", 100, 150, 700)]
    [InlineData("Critical", "{mult: 150, rate: 0.5}", null, null, 142, 100, 1500)]
    [InlineData("Critical", "{mult: 150, rate: 0.5}", null, null, 141, 100, 1000)]
    [InlineData(null, null, "SpdRateEmitDefence", "{mult: 40}", 100, 121, 400)]
    [InlineData(null, null, "SpdRateEmitDefence", "{mult: 40}", 121, 100, 1000)]
    [InlineData("ElementMultAdd", "{value: 20}", null, null, 100, 100, 950)]
    [InlineData("ElementMultAdd", "{value: 20, isAdvantage: true}", null, null, 100, 100, 750)]
    [InlineData("IgnoreElement", "{}", null, null, 100, 100, 1000)]
    [InlineData(null, null, "DamageLimit", "{value: 300}", 100, 100, 300)]
    [InlineData(null, null, "NowHPDependDamageLimit", "{isMult: true, mult: 10}", 100, 100, 800)]
    public void StatusesOfBothSidesChangeAHit(
        string? own, string? ownParameter, string? others, string? othersParameter,
        int speed, int othersSpeed, int damage)
    {
        // Only these two statuses need the 75 per cent of Fire against Water; elsewhere it would
        // blur the numbers. Adding 20 gives 95 per cent, or 950, but an addition meant for an
        // advantage leaves 750.
        var isAboutElement = own is "ElementMultAdd" or "IgnoreElement";
        var hero = Hero(agility: speed, element: isAboutElement ? Element.Fire : Element.None);
        var enemy = Enemy(hp: 10000, agility: othersSpeed, element: Element.Water);
        // The target keeps 8000 of 10000 HP, which shows that a limit of 10 per cent goes by the
        // present HP: 800, not 1000.
        Wound(enemy, 2000);
        if (own != null)
        {
            Give(hero, own, ownParameter!);
        }

        if (others != null)
        {
            Give(enemy, others, othersParameter!);
        }

        // The 20 is the roll that decides on a critical hit. A lead of 42 at a rate of 0.5 gives a
        // chance of 21 and succeeds; 41 gives 20.5, cut to 20, and fails. For the speed bonus the
        // difference counts in either direction: 30 × 2 is 60 and is capped at 50, hence 1500.
        BattleChance.Source = new Rolls(0, 20);

        Use(hero, enemy, Once("Damage"));

        Assert.Equal(damage, 8000 - enemy.Data.NowHp);
    }

    [Fact]
    public void WhoHasNotActedYetIsHitHarder()
    {
        var (hero, early, late) = (Hero(agility: 150), Enemy(hp: 9000, agility: 200), Enemy(hp: 9000));
        Give(hero, "BeforeSkillTriggerMultipleAttack", "{value: 30}");
        Battle.BattleOrderModel.DecideOrder();
        // Taken out of the order, the first enemy counts as having acted. This has to follow
        // `DecideOrder`, which draws up the order.
        Battle.Send(new RemoveOrderMessage(early));

        Use(hero, early, Once("Damage", null, Target.EnemyAll));

        Assert.Equal([1000, 1300], Battle.EnemyList.Select(enemy => 9000 - enemy.Data.NowHp));
    }

    [Theory]
    [InlineData(0, 1050)]
    [InlineData(3, 1050)]
    [InlineData(14, 1020)]
    public void DamageDealtHealsWhomTheEffectNames(int target, int hp)
    {
        var (hero, friend, enemy) = (Hero(hp: 2000, attack: 100), Hero(hp: 2000), Enemy());
        foreach (var wounded in new[] { hero, friend })
        {
            Wound(wounded, 1000);
        }

        // Half of the 100 damage heals 50. The hero's own effect costs 1.5 per cent of its maximum
        // of 2000, which is 30, whoever is healed. Target 0 heals the hero, 3 both, and 14 only
        // the friend.
        Use(hero, enemy,
            Once("AbsorbDamage", new { target, healMult = 50 }),
            Once("ChangeHp", new { value = 1.5 }, Target.Own));

        Assert.Equal(target == 14 ? 1000 - 30 : hp - 30, hero.Data.NowHp);
        Assert.Equal(target == 0 ? 1000 : 1050, friend.Data.NowHp);
    }

    [Theory]
    [InlineData(50, 150, true, 75)]
    [InlineData(50, 150, false, 0)]
    [InlineData(0, 150, true, 0)]
    [InlineData(-10, 150, true, -10)]
    public void DamageDealtBringsView(int mult, int coefficient, bool holds, int view)
    {
        var (hero, enemy) = (Hero(attack: 100), Enemy());
        Give(hero, "ChangeViewCoefficient", $"{{value: {coefficient}}}");
        SetState(combo: 0, view: 100);

        Use(hero, enemy, OnceIf(Condition(holds), "GetViewDamage", $"{{viewMult: {mult}}}"));

        // 50 per cent of 100 damage is 50 View, and the coefficient of 150 makes it 75. A loss is
        // not multiplied: -10 stays -10 instead of becoming -15.
        Assert.Equal(100 + view, Battle.GetNowView());
    }

    [Theory]
    [InlineData(1, 150)]
    [InlineData(0, 100)]
    public void ConditionsForMoreDamageCountWhenItIsAnnounced(int combo, int damage)
    {
        var (hero, enemy) = (Hero(attack: 100), Enemy());
        SetState(combo, view: 0);
        Send(hero, enemy, Skill(Target.Enemy, OnceIf(ComboCondition, "AddMultDamage", "{addMult: 50}")));
        // Turns the condition into its opposite before the hit, so the result shows which moment
        // was asked.
        SetState(1 - combo, view: 0);
        Hit();

        Assert.Equal(1000 - damage, enemy.Data.NowHp);
    }

    [Theory]
    [InlineData("{value: 33}", 33)]
    [InlineData("{value: 50, isFixDamage: true}", 50)]
    public void ABurstHurtsWhoeverIsHit(string parameter, int damage)
    {
        var (hero, other, enemy) = (Hero(attack: 101), Hero(attack: 10), Enemy());
        // The burst goes by the attack of the one who gave it: 33 per cent of 101 is 33, whereas
        // the one who hits has only 10. A fixed value is taken as it is.
        Give(enemy, Status("Burst", Json(parameter), turn: 1), invoker: hero);

        Use(other, enemy, Once("Damage"));
        Use(other, enemy, Once("Damage"));

        // Two hits of 10 make 20, and the burst is added once, not with each hit.
        Assert.Equal(1000 - 20 - damage, enemy.Data.NowHp);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 3)]
    public void SkillsThatCostViewReachAWholeSideAndTheAimShowsIt(int cost, int hit)
    {
        var (hero, enemy) = (Hero(attack: 10), Enemy());
        Enemy();
        Enemy();
        Give(hero, "AllAttack");
        SetState(combo: 0, view: 10);

        var skill = Skill(Target.Enemy, SkillTiming.Active, cost, Once("Damage"), Status("ChangeAgi", new { value = -30 }));
        var aim = new TargetMessage(new BattleSkill(skill, hero, 0, null), enemy, hero);
        // `ToList` takes the forecast now; a lazy query would run only after the skill has been
        // used.
        var (marked, slowed) = (aim.GetTargetList(), Battle.EnemyList.Where(one => aim.ChangeAgi(one) < 0).ToList());

        Use(hero, enemy, skill);

        // The damage, the marks and the forecast of the slowdown have to name the same enemies:
        // the first alone for a free skill, all three for one that costs 2 View.
        Assert.Equal(Battle.EnemyList.Take(hit), Battle.EnemyList.Where(one => one.Data.NowHp < 1000));
        Assert.Equal(Battle.EnemyList.Take(hit), marked);
        Assert.Equal(Battle.EnemyList.Take(hit), slowed);
    }

    [Fact]
    public void OneTakesTheDamageOfAll()
    {
        var (hero, enemy, taker) = (Hero(attack: 100), Enemy(), Enemy());
        Enemy();
        Give(taker, "Aggregation");

        Use(hero, enemy, Once("Damage", null, Target.EnemyAll));

        // Three hits of 100 gather on the second enemy, and the other two lose nothing.
        Assert.Equal([1000, 700, 1000], Battle.EnemyList.Select(character => character.Data.NowHp));
    }
}
