/*
 * Checks how gains, fixed values, costs and the combo change the View gauge. Messages sent to the
 * battle are only gathered; ExecGetView then settles the gauge, and ExecCalcCombo the combo. A
 * test therefore sends first, settles once and reads the result.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>The View gauge and the combo.</summary>
public class GaugeTests : BattleTest
{
    [Theory]
    [InlineData(6, 3, 3, 1 + 9)]
    [InlineData(4, 90, 0, 1 + 116)]
    [InlineData(1, 5, -5, 1 + 0)]
    [InlineData(1, 5, -7, 1 - 1)]
    public void GainsAreAddedUpBeforeTheComboMultipliesThem(int combo, int first, int second, int view)
    {
        // Combo 6 multiplies by 1.5, so 3 and 3 make 9; multiplied singly, each would be 4.5.
        // Fractions are dropped: 90 at combo 4 brings 116, just short of 117.
        var hero = Hero();
        Battle.ComboModel.NowCombo.Value = combo;
        Battle.Send(new ViewMessage(hero, first, IsViewUpSkill: false, Use: false));
        Battle.Send(new ViewMessage(hero, second, IsViewUpSkill: false, Use: false));

        Battle.ExecGetView();

        Assert.Equal(view, Battle.GetNowView());
        // What is recorded for the hero is the real change, not the wish: a sum of -2 on a gauge
        // of 1 stops at zero and counts as -1.
        Assert.Equal(view - 1, Battle.ViewHolder.TurnView.GetPlusView(hero.BattleId, 0));
    }

    [Fact]
    public void AFixedValueHasTheLastWord()
    {
        Battle.Send(new ViewFixedValueMessage(10));
        Battle.Send(new ViewFixedValueMessage(4));
        Battle.Send(new ViewMessage(Hero(), 50, IsViewUpSkill: true, Use: false));

        Battle.ExecGetView();

        // The later fixed value replaces the earlier one, and the gain of 50 is ignored although
        // it was sent last.
        Assert.Equal(4, Battle.GetNowView());
    }

    [Fact]
    public void WhatTheGaugeLacksIsPaidFromTheStock()
    {
        var (hero, enemy) = (Hero(), Enemy());
        Use(hero, hero, Status("ViewStock", new { value = 4 }, Target.Own, turn: 1));
        Battle.ViewHolder.SetView(2);
        Battle.ComboModel.NowCombo.Value = 0;

        // Neither the gauge's 2 nor the stock's 4 covers the cost of 5; only together do they pay
        // it.
        Send(hero, enemy, Skill(Target.Enemy, SkillTiming.Active, 5, Once("Damage")));

        Assert.Equal(1, Battle.GetNowView());
        Assert.Empty(hero.Data.NowOwnEffectReact);
    }

    [Theory]
    [InlineData(Target.Enemy)]
    [InlineData(Target.EnemyAll)]
    public void ASkillThatTheStockPaysCanBeAimed(Target to)
    {
        var (hero, enemy) = (Hero(), Enemy());
        Use(hero, hero, Status("ViewStock", new { value = 4 }, Target.Own));
        Battle.ViewHolder.SetView(2);
        var aim = new TargetModel();
        aim.SetBattleSkill(new BattleSkill(Skill(to, SkillTiming.Active, 5, Once("Damage")), hero, 0, null), hero);

        // Both ways of aiming are tried for both kinds of target, with a gauge that alone could
        // not pay.
        aim.AimAtIcon(enemy);
        aim.AimAtSide();

        Assert.Equal(enemy, aim.NowSelectTarget);
    }

    [Fact]
    public void HeroesInTurnRaiseTheComboAndAnEnemyEndsIt()
    {
        var (first, second, enemy) = (Hero(), Hero(), Enemy());
        int[] combos = [.. new[] { first, first, second, enemy, second, first }.Select(actor =>
        {
            Battle.Send(new ComboMessage(actor, 1, FromSkill: false));
            Battle.ComboModel.ExecCalcCombo();
            return Battle.ComboModel.NowCombo.Value;
        })];

        // The same hero twice in a row does not raise the combo. The enemy sets it to zero but
        // does not wipe out who acted last among the heroes, so the second hero gains nothing
        // right after and only the first brings it back to 1.
        Assert.Equal([1, 1, 2, 0, 0, 1], combos);
    }

    [Fact]
    public void EffectsThatRaiseTheComboAddTheBestBonusOfEachStatus()
    {
        Battle.PlusAddCombo(3, statusId: 7);
        Battle.PlusAddCombo(1, statusId: 7);
        Battle.PlusAddCombo(1, statusId: 8);

        Battle.Send(new ComboMessage(Hero(), 2, FromSkill: true));
        Battle.ComboModel.ExecCalcCombo();

        // Status 7 counts with its best bonus, 3 and not 4, and status 8 adds 1. With the 2 of the
        // message that makes 6.
        Assert.Equal(6, Battle.ComboModel.NowCombo.Value);
        Assert.Equal(1.5f, Battle.GetComboMult());
    }
}
