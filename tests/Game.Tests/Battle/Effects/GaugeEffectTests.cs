/*
 * Tests what effects do to the View gauge and the combo, and how percentages of View and HP are
 * rounded. Most tests set combo and gauge with SetState, let an effect act and read the gauge
 * after ExecGetView, which pays out gains still on their way. SetState has to come after any
 * preparing skill, or what that skill brought would be counted too. The last tests ask about
 * values instead: usable View, modified traits and whether a skill counts as raising View.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Effects on the View gauge and the combo.</summary>
public class GaugeEffectTests : EffectTest
{
    /// <summary>
    /// The sender brings 40 View and strengthens gains by half. Two heroes and three enemies have still to act. There
    /// are 3 combos, which make 1.2 times as much of gains, and 100 in the gauge.
    /// </summary>
    [Theory]
    [InlineData("ChangeView", "{value: 10}", 118)]
    [InlineData("ChangeView", "{value: 0}", 100)]
    [InlineData("ChangeView", "{value: -3}", 97)]
    [InlineData("ChangeViewBeforeCharacterNumber", "{value: 2, target: 0}", 110)]
    [InlineData("ChangeViewBeforeCharacterNumber", "{value: 2, target: 1}", 107)]
    [InlineData("ChangeViewBeforeCharacterNumber", "{value: 2, target: 2}", 118)]
    [InlineData("ChangeViewBeforeCharacterNumber", "{value: 2, target: 3}", 100)]
    [InlineData("RateChangeView", "{value: 50}", 124)]
    [InlineData("FixView", "{value: 7}", 7)]
    public void TheGaugeChangesOnArrivalOrWithEachTurn(string name, string parameter, int view)
    {
        // Gains take both factors and are cut to whole numbers: 10 × 1.5 × 1.2 = 18, and for two
        // heroes 2 × 2 × 1.8 = 7.2, so 7. A loss of 3 stays 3. RateChangeView takes 50% of the
        // sender's 40 and only the combo factor: 20 × 1.2 = 24. FixView replaces the gauge.
        var (hero, receiver) = (Hero(view: 40), Hero());
        Hero();
        for (var count = 0; count < 3; count++)
        {
            Enemy();
        }

        Give(hero, "ChangeViewCoefficient", "{value: 150}");
        // The number of those who have still to act comes from the order, so it must be decided
        // before the effect arrives.
        Battle.BattleOrderModel.DecideOrder();

        SetState(combo: 3, view: 100);
        var effect = SkillEffectBaseFactory.CreateSkillEffectBase(Once(name, Json(parameter)), hero)!.SkillEffectBase;
        effect.ExecSkillEffect(EffectTiming.Receive, receiver.Data);
        Battle.ExecGetView();
        Assert.Equal(view, Battle.GetNowView());

        // The same effect as a status must give the same gauge. It lasts one turn, so the second
        // turn end must add nothing.
        SetState(combo: 3, view: 100);
        Give(receiver, Status(name, Json(parameter), turn: 1), invoker: hero);
        for (var turn = 0; turn < 2; turn++)
        {
            receiver.Data.ExecStatusEffect(EffectTiming.OnTurnEnd);
        }

        Battle.ExecGetView();
        Assert.Equal(view, Battle.GetNowView());
    }

    [Fact]
    public void ASavedGainIsPaidOutWhenItsStatusEnds()
    {
        var hero = Hero();
        SetState(combo: 0, view: 10);
        var record = new SkillEffectJsonBase
        {
            Turn = 1,
            Effects = [Link("RemoveGainViewStock", new { value = 5 }), Link("NoneEffect")],
        };
        // Acting at the turn end leaves the gauge at 10. Only removing the status pays the 5, and
        // with no combo they are not multiplied.
        var status = Give(hero, Entry(record));
        hero.Data.ExecStatusEffect(EffectTiming.OnTurnEnd);
        Battle.ExecGetView();
        Assert.Equal(10, Battle.GetNowView());

        hero.Data.RemoveEffect(status);
        Battle.ExecGetView();

        Assert.Equal(15, Battle.GetNowView());
    }

    [Fact]
    public void KozuesThirdSkillPaysItsViewWhenTheTurnEnds()
    {
        // Made only for what its construction sets up; the object itself is not used.
        _ = new SampleBattles(SampleGame.Data);
        var skills = CardMaster.GetAllValues().Where(card => card.StockId == 109).MaxBy(card => card.Rarity)!
            .SkillProvider;
        // Takes the third active skill without upgrades, as ElementAt counts from 0.
        var third = SkillMaster.Find(skills.ActiveSkills.Where(skill => skill.SkillUpgrade == 0).ElementAt(2).SkillId)!;
        var kozue = Hero(skills: [third, SkillMaster.Find(skills.PassiveSkills[0].SkillId)!]);
        Battle.IsSaving = false;
        Use(kozue, kozue, third);
        // Emptied after the skill was used, so that the 66 below come from the turn end alone. No
        // status may be left on the holder by then.
        SetState(combo: 0, view: 0);

        new TurnEndState().StartState();

        Assert.Equal(6 + 60, Battle.GetNowView());
        Assert.Empty(kozue.Data.NowOwnEffectReact);
    }

    [Theory]
    [InlineData(true, 6)]
    [InlineData(false, 1)]
    public void AStockIsUsableOnlyWhileItPays(bool holds, int usable)
    {
        var hero = Hero();
        Give(hero, "ViewStock", "{value: 5}", change: record => record.TriggerString = Condition(holds));

        // The hero has 1 View of its own; the stock adds its 5 only while its condition holds.
        Assert.Equal(usable, Battle.GetUsableView(hero));
    }

    [Theory]
    [InlineData("MultipleHp")]
    [InlineData("MultipleBaseView")]
    public void APercentageIsTheSameIntegerInBattleAndOnTheCard(string name)
    {
        var parameter = new { value = 110.4f };
        var onCard = Game.Character.ParameterSkillEffectBaseFactory.CreateParameterSkillEffect(Link(name, parameter))!;
        var hero = Hero(hp: 1000, view: 1000);

        // Both traits start at 1000 and the effect changes one, so the larger is the changed one.
        // The 110.4 is cut to 110 before it is used: 1100, not 1104.
        Give(hero, Status(name, parameter));

        Assert.Equal(110, onCard.GetValue());
        Assert.Equal(1100, Math.Max(hero.Data.GetModifiedHP(), hero.Data.GetModifiedView()));
    }

    [Fact]
    public void APercentageLeavesTheFansAsTheyAre()
    {
        var record = Record(hp: 1000, attack: 1000, agility: 100, view: 10, Game.Character.Element.None, []);
        record.Fan = 5;
        var hero = new BattleCharacter(record, 0, isSub: false, isEnemy: false, isBoss: false);
        Battle.AddCharacter(hero);

        Give(hero, "MultipleBaseView", "{value: 150}");

        // Only the base is multiplied: 10 × 1.5 + 5 = 20. With the fans included it would be 22.
        Assert.Equal(15 + 5, hero.Data.GetModifiedView());
    }

    [Fact]
    public void BonusesJoinEveryEffectThatRaisesTheCombo()
    {
        var (hero, enemy) = (Hero(), Enemy());
        // The bonus of 3 is given first and the combo then set to 0, so 2 + 3 = 5 shows the bonus
        // alone. The same effect used by an enemy leaves the combo at 0.
        Use(hero, hero, Once("AddPlusCombo", new { value = 3 }, Target.Own));
        SetState(combo: 0, view: 0);

        Use(hero, hero, Once("ComboPlus", new { value = 2 }, Target.Own));
        Assert.Equal(5, Battle.GetComboNumber().CurrentValue);

        Use(enemy, enemy, Once("ComboPlus", new { value = 2 }, Target.Own));
        Assert.Equal(0, Battle.GetComboNumber().CurrentValue);
    }

    [Theory]
    [InlineData("ChangeView", "{value: 10}", true)]
    [InlineData("MultipleBaseView", "{value: 120}", true)]
    [InlineData("MultipleBaseView", "{value: 80}", false)]
    [InlineData("Heal", "{value: 120}", false)]
    public void ASkillIsKnownToRaiseView(string name, string parameter, bool raises)
    {
        // The effect sits behind a condition and must still be recognised. A percentage raises
        // View only above 100, so 80 does not count.
        var skill = new BattleSkill(Skill(Target.Team, OnceIf(Condition(true), name, parameter)), Hero(), 0, null);
        Assert.Equal(raises, ViewerSkillRoutine.IsViewUpSkill(skill));
    }
}
