/*
 * Checks that passive skills fire at their SkillTiming and that conditions can be evaluated while
 * another value is being worked out. Each test builds characters with the helpers of BattleTest,
 * sets things off with Use() or Send(), and reads the resulting HP, statuses, combo or view. Where
 * a passive deals damage in return, Battle.Settle() has to run before HP is read. Loops without a
 * natural end are checked by a logged error together with a range, so the exact cut-off may change
 * without breaking a test.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Skills that happen by themselves, and conditions that ask questions while one is being answered.</summary>
public class PassiveTests : BattleTest
{
    /// <summary>
    /// The hero holds the answering passive twice, so each answer could call up two more. The
    /// statuses and the view are added up so that one range serves both rows: the first row grows
    /// the status list, the second moves the view. At least 2 shows that the passive did answer, at
    /// most 60 that it was stopped.
    /// </summary>
    [Theory]
    [InlineData(SkillTiming.Buffed, "MultipleAttack", false)]
    [InlineData(SkillTiming.PlusViewSkill, "ChangeView", true)]
    public void APassiveThatAnswersItsOwnEffectIsCutOff(SkillTiming moment, string name, bool isTemporary)
    {
        var effect = Status(name, new { value = 1 }, Target.Own, change: record => record.IsTemporary = isTemporary);
        var answer = Skill(Target.Own, moment, 0, effect);
        var hero = Hero(skills: [Skill(Target.Enemy), answer, answer]);

        Use(hero, hero, effect);

        ExpectError("keeps answering itself");
        Assert.InRange(hero.Data.NowOwnEffectReact.Count + Battle.GetNowView(), 2, 60);
    }

    [Fact]
    public void AComboThatRaisesItselfIsCutOff()
    {
        // The hit raises the combo, which calls the passive, which raises the combo again. A combo
        // of at least 2 proves that the passive ran before it was cut off.
        var raise = Once("ComboPlus", new { value = 1 }, Target.Own);
        var hero = Hero(skills: [Skill(Target.Enemy), Skill(Target.Own, SkillTiming.ChangeComboValue, 0, raise)]);

        Use(hero, Enemy(), Once("Damage"));

        ExpectError("The combo keeps raising itself");
        Assert.InRange(Battle.ComboModel.NowCombo.Value, 2, 60);
    }

    [Fact]
    public void ConditionsOnSpeedAndElementDoNotAskEachOtherForEver()
    {
        // Working out speed asks a condition on speed, and working out the element asks a
        // condition on the element. Both must come to an end and still hold: 100 + 30 = 130 for
        // speed, and Fire ignored becomes None.
        var (first, second) = (Hero(agility: 100, element: Element.Fire), Hero(agility: 100));
        foreach (var hero in new[] { first, second })
        {
            Use(hero, hero,
                Status("ChangeAgi", new { value = 30 }, Target.Own, change: record =>
                    record.TriggerString = """[{"class":"AboveSpdValueTrigger","value":90}]"""),
                Status("IgnoreElement", null, Target.Own, change: record =>
                    record.TriggerString = """[{"class":"OwnElementExecTrigger","element":1}]"""));
        }

        Assert.Equal(130, first.Data.GetModifiedAgi());
        Assert.Equal(Element.None, first.GetElement());
    }

    [Fact]
    public void AQuestionWithinAQuestionLeavesTheOuterAnswerAlone()
    {
        // The attack asks the third status, whose condition asks for the speed, which walks the
        // same statuses again. That inner walk must not disturb the outer product: 1000 * 200% *
        // 150% = 3000.
        var hero = Hero(agility: 100);
        Use(Hero(), hero,
            Status("ChangeAgi", new { value = 50 }, Target.Team),
            Status("MultipleAttack", new { value = 200 }, Target.Team),
            Status("MultipleAttack", new { value = 150 }, Target.Team, change: record =>
                record.TriggerString = """[{"class":"AboveSpdValueTrigger","value":90}]"""));

        Assert.Equal(3000, hero.Data.GetModifiedAtk());
    }

    [Fact]
    public void DamageOfAPassiveSkillIsDealtOnceWhenTheHitRaisesTheCombo()
    {
        // The sting is worth 10% of the enemy's attack of 100, so 10 HP. The hero's hit raises the
        // combo while the sting is pending, and a second payout would leave 980 instead of 990.
        var sting = Skill(Target.Enemy, SkillTiming.Damaged, 0, Once("Damage", new { value = 10 }));
        var hero = Hero(attack: 100);
        var enemy = Enemy(attack: 100, skills: [Skill(Target.Enemy), sting]);

        Use(hero, enemy, Once("Damage"));
        Battle.Settle();

        Assert.Equal(1, Battle.ComboModel.NowCombo.Value);
        Assert.Equal(1000 - 10, hero.Data.NowHp);
    }

    [Fact]
    public void APassiveForOneStatusIgnoresOthers()
    {
        var answer = Skill(Target.Own, SkillTiming.Buffed, 0, Once("ChangeHp", new { value = 10 }, Target.Own));
        var buff = Status("MultipleAttack", null, Target.Team);
        // Ties the passive to the id of this one buff. The first Use() gives a status made by a
        // separate call, which leaves HP at 1000; the second gives this buff, and the answer takes
        // 10% of 1000.
        answer.TimingEntity.TriggerJsonObject =
            new JObject { ["statusId"] = buff.GetSkill()!.GetStatusId(), ["isActive"] = 1 };
        var (giver, hero) = (Hero(), Hero(skills: [Skill(Target.Enemy), answer]));

        Use(giver, hero, Status("MultipleAttack", null, Target.Team));
        Assert.Equal(1000, hero.Data.NowHp);

        Use(giver, hero, buff);
        Assert.Equal(900, hero.Data.NowHp);
    }

    [Fact]
    public void TheKillingBlowCallsTheFallenAndThenTheKiller()
    {
        // Revenge costs the hero 10% of the enemy's attack of 1000, so 100. Triumph costs 20% of
        // his full 1000 HP, so 200; taken from the remaining 900 it would be only 180.
        var revenge = Skill(Target.Enemy, SkillTiming.DeathCounter, 0, Once("Damage", new { value = 10 }));
        var triumph = Skill(Target.Own, SkillTiming.Kill, 0, Once("ChangeHp", new { value = 20 }, Target.Own));
        var hero = Hero(skills: [Skill(Target.Enemy), triumph]);
        var enemy = Enemy(attack: 1000, skills: [Skill(Target.Enemy), revenge]);

        Use(hero, enemy, Once("Damage"));
        Battle.Settle();

        Assert.Equal(1000 - 100 - 200, hero.Data.NowHp);
    }

    [Fact]
    public void AnExtraActionFollowsTheCutInAndIsDroppedWhenItHasBecomeImpossible()
    {
        var (hero, late, enemy) = (Hero(attack: 100), Hero(hp: 1), Enemy());
        var attack = hero.Skill.Skills[0];
        Send(hero, enemy, Skill(Target.Enemy, Once("Damage")));
        Battle.SkillInvoker.AddActiveSkill(late, enemy, attack, isActive: true, isReCalculateTarget: false);
        Battle.SkillInvoker.AddActiveSkill(hero, enemy, attack, isActive: true, isReCalculateTarget: true);
        // Falls only after his action has been queued, so the check has to come when the action is
        // due. His attack would have finished the enemy; without it two hits of 100 leave 800.
        SetHp(late, 0);

        PlayCutin();

        Assert.Equal(800, enemy.Data.NowHp);
        Assert.False(Battle.SkillInvoker.IsCharacterActiveSkillQueued(hero));
    }
}
