/*
 * Tests effects that give or take HP, on arrival and as statuses that act at a moment of the turn.
 * Wound first brings combatants to a known HP without sending messages, and the expected numbers
 * follow from there. Immediate effects go through Use and are read from NowHp; statuses are driven
 * by ExecStatusEffect and read from TemporaryNowHp, where their changes wait to be applied. The
 * last tests cover revival, HP above the maximum and the end of a pinch.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Xunit;

namespace Quillfen.Tests.Battle;

public class HealingTests : EffectTest
{
    /// <summary>
    /// The healer has 501 attack and half its HP. The healed one has 3000 of 5000 HP. There are 6 combos, 1000 in the
    /// gauge and 20 more on their way.
    /// </summary>
    [Theory]
    [InlineData("Heal", "{value: 120}", true, 601)]
    [InlineData("HealthHeal", "{value: 100}", true, 751)]
    [InlineData("HealthHeal", "{value: 100, MinMult: 3, MaxMult: 2}", true, 1002)]
    [InlineData("AddMultHeal", "{value: 100, addMult: 20}", true, 601)]
    [InlineData("Heal", "{value: 120}", false, 0)]
    [InlineData("HealthHeal", "{value: 100}", false, 0)]
    [InlineData("AddMultHeal", "{value: 100, addMult: 20}", false, 501)]
    [InlineData("ChangeHp", "{value: -10}", true, 500)]
    [InlineData("ChangeHp", "{value: 10}", true, -500)]
    [InlineData("ChangeHp", "{value: 10}", false, 0)]
    [InlineData("ViewChangeHp", "{value: -10}", true, 100)]
    [InlineData("ViewChangeHp", "{value: 10}", true, -100)]
    [InlineData("ChangeViewChangeHp", "{value: -2}", true, 60)]
    [InlineData("ChangeViewChangeHp", "{value: -2}", false, 0)]
    public void HealingOnArrival(string name, string parameter, bool holds, int healed)
    {
        // Heal gives 501 × 1.2 = 601. At half HP HealthHeal gives 1.5 times as much, 751, and with
        // MinMult above MaxMult it stops at MaxMult: 1002. ChangeHp takes a percentage of the
        // receiver's 5000, ViewChangeHp one of the 1000 in the gauge, and a negative value heals.
        // Without its condition AddMultHeal loses only the added 20, the others do nothing.
        var (healer, hero) = (Hero(attack: 501, view: 20), Hero(hp: 5000));
        Wound(healer, 500);
        Wound(hero, 2000);
        SetState(combo: 6, view: 1000);

        Use(healer, hero, OnceIf(Condition(holds), name, parameter, Target.Team));

        Assert.Equal(healed, hero.Data.NowHp - 3000);
    }

    [Theory]
    [InlineData("Heal", "{value: 50}", EffectTiming.OnTurnEnd, 50)]
    [InlineData("HealthHeal", "{value: 50}", EffectTiming.OnTurnEnd, 75)]
    [InlineData("HealExecDefenced", "{value: 50}", EffectTiming.Defenced, 50)]
    [InlineData("ChangeHp", "{value: 5}", EffectTiming.OnTurnEnd, -50)]
    [InlineData("ChangeHpExecBeforeSkill", "{value: 5}", EffectTiming.BeforeSkill, -50)]
    public void HealingWhileItLasts(string name, string parameter, EffectTiming moment, int healed)
    {
        var hero = Hero(hp: 1000, attack: 100);
        Wound(hero, 500);
        Give(hero, name, parameter, turn: 2);

        // Going through all moments once must make the status act once, at its own moment.
        foreach (var timing in Enum.GetValues<EffectTiming>())
        {
            hero.Data.ExecStatusEffect(timing);
        }

        Assert.Equal(500 + healed, hero.Data.TemporaryNowHp);
        // Of the two turns one is left, so only the first of these two acts and the total is twice
        // the amount.
        for (var more = 0; more < 2; more++)
        {
            hero.Data.ExecStatusEffect(moment);
        }

        Assert.Equal(500 + 2 * healed, hero.Data.TemporaryNowHp);
    }

    [Theory]
    [InlineData(true, 40)]
    [InlineData(false, 0)]
    public void TheFirstViewChangeCountsForGood(bool holdsAtFirst, int healed)
    {
        var hero = Hero();
        Wound(hero, 500);
        Give(hero, "ChangeViewChangeHp", "{value: -2}", change: record =>
            record.TriggerString = ComboCondition);

        // The first change of 10 heals 2 × 10 at both turn ends, 40 in all, and the later 99 is
        // ignored. If the condition fails at first, the amount stays at nothing even when it holds
        // later.
        foreach (var (combo, change) in new[] { (holdsAtFirst ? 1 : 0, 10), (1, 99) })
        {
            SetState(combo, view: 0);
            Battle.Send(new ViewMessage(hero, change, IsViewUpSkill: false, Use: false));
            hero.Data.ExecStatusEffect(EffectTiming.OnTurnEnd);
        }

        Assert.Equal(500 + healed, hero.Data.TemporaryNowHp);
    }

    [Theory]
    [InlineData("Ressurection", false, 500)]
    [InlineData("RessurectOrHeal", false, 500)]
    [InlineData("Ressurection", true, 900)]
    [InlineData("RessurectOrHeal", true, 1400)]
    public void TheFallenReturnAndSomeEffectsHealTheLiving(string name, bool isAlive, int hp)
    {
        var (healer, hero) = (Hero(), Hero());
        // A loss of 1000 is fatal, and both effects bring back half the maximum. On the living
        // only RessurectOrHeal acts: 900 + 500 = 1400, which is not cut to the maximum.
        Wound(hero, isAlive ? 100 : 1000);

        Use(healer, hero, Once(name, new { value = 50 }, Target.Team));

        Assert.Equal(hp, hero.Data.NowHp);
    }

    [Theory]
    [InlineData("Heal", 1500)]
    [InlineData("Damage", 1490)]
    public void HpAboveTheMaximumIsLostToDamageAlone(string name, int hp)
    {
        var (other, hero) = (Hero(attack: 10), Hero());

        // Lifts the hero to 1500 of 1000 HP. A normal heal then neither adds to it nor cuts it
        // down, while damage takes its 10 from the 1500.
        Use(other, hero, Once("RessurectOrHeal", new { value = 50 }, Target.Team));
        Use(other, hero, Once(name, new { value = 100 }, Target.Team));

        Assert.Equal(hp, hero.Data.NowHp);
    }

    [Theory]
    [InlineData(99, 100, 99, false)]
    [InlineData(99, 1, 1, true)]
    [InlineData(60, 50, 88, false)]
    [InlineData(60, 5, 43, true)]
    public void APinchEndsWithTheHpThatARevivalGives(int damage, int value, int hp, bool isPinch)
    {
        var (healer, hero) = (Hero(), Hero(hp: 99));
        // A loss of 60 leaves 39. Half of 99 adds 49 and 5% adds 4, both cut to whole numbers. For
        // the fallen 1% would be 0.99, yet 1 HP is given, so a revival never leaves them at 0
        // here.
        Wound(hero, damage);

        Use(healer, hero, Once("RessurectOrHeal", new { value }, Target.Team));

        Assert.Equal((hp, isPinch), (hero.Data.NowHp, hero.Data.IsTakeOff));
    }
}
