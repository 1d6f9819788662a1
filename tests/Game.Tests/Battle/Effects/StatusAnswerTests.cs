/*
 * Each case gives statuses to heroes by class name and JSON parameter, then asks the hero's data
 * what has become of its attack, defence, costs, rates or flags. Give, Hero, SetState and
 * Condition come from EffectTest; Measure and GetFlag turn the text of a case into a call of the
 * matching getter. Conditions and scaling read the combo and the gauge as they stand when the
 * getter is called, so SetState has to come before the question. Most expected numbers follow from
 * a base of 1000, which makes 1125 read as 112.5 percent.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>What statuses make of their holder while they last.</summary>
public class StatusAnswerTests : EffectTest
{
    /// <summary>
    /// These ids link three places: StatusMaster records a type for them, Measure asks about them,
    /// and the RegistDebuff cases name 902 in their parameter. Changing a number here means
    /// changing those parameters too.
    /// </summary>
    private const int Buff = 901;
    private const int Debuff = 902;

    /// <summary>
    /// The holder has 1000 attack, 250 of 1000 HP, 100 agility and View, two more buffs and a debuff. There are 8
    /// combos and 50 in the gauge.
    /// </summary>
    [Theory]
    [InlineData("MultipleAttack", "{value: 112.5}", "Attack", 1125)]
    [InlineData("AddFixAttack", "{value: 50}", "Attack", 1050)]
    [InlineData("PersistenceIconChangeMultipleAttack", "{value: 130}", "Attack", 1300)]
    [InlineData("HealthMultipleAttack", "{}", "Attack", 1750)]
    [InlineData("HealthMultipleAttack", "{EvaluationIsMax: true, MaxMult: 3}", "Attack", 1500)]
    [InlineData("StatusNumberMultipleAttack", "{statusMult: 10, isGoodStatus: true}", "Attack", 1300)]
    [InlineData("StatusNumberMultipleAttack", "{statusMult: 9, isGoodStatus: true, limitStatusNum: 2}", "Attack", 1180)]
    [InlineData("StatusNumberMultipleAttack", "{statusMult: 10}", "Attack", 1100)]
    [InlineData("ComboMultipleAttack", "{comboMult: 5}", "Attack", 1400)]
    [InlineData("ViewPowerMultipleAttack", "{minMult: 100, maxMult: 200, maxView: 160}", "Attack", 1310)]
    [InlineData("ViewPowerMultipleAttack", "{minMult: 100, maxMult: 200, maxView: 40}", "Attack", 2000)]
    [InlineData("ViewPowerMultipleAttack", "{minMult: 100, maxMult: 200}", "Attack", 2000)]
    [InlineData("HighestMultipleAttack", "{value: 130}", "Attack", 1300)]
    [InlineData("HighestViewPowerMultipleAttack", "{minMult: 100, maxMult: 200, maxView: 160}", "Attack", 1312)]
    [InlineData("HighestComboMultipleAttack", "{minMult: 100, maxMult: 200, maxCombo: 10}", "Attack", 1800)]
    [InlineData("HighestComboMultipleAttack", "{minMult: 100, maxMult: 200}", "Attack", 2000)]
    [InlineData("MultipleDefence", "{value: 70}", "Defence", 700)]
    [InlineData("PersistenceIconChangeMultipleDefence", "{value: 70}", "Defence", 700)]
    [InlineData("HighestMultipleDefence", "{value: 70}", "Defence", 700)]
    [InlineData("ViewPowerMultipleDefence", "{minMult: 100, maxMult: 50, minView: 20, maxView: 100}", "Defence", 810)]
    [InlineData("ViewPowerMultipleDefence", "{minMult: 100, maxMult: 50, minView: 60, maxView: 100}", "Defence", 1000)]
    [InlineData("ViewPowerMultipleDefence", "{minMult: 100, maxMult: 50, minView: 50, maxView: 50}", "Defence", 500)]
    [InlineData("HighestViewPowerMultipleDefence", "{minMult: 100, maxMult: 50, minView: 20, maxView: 84}", "Defence", 765)]
    [InlineData("ChangeAgi", "{value: -20}", "Agility", 80)]
    [InlineData("ChangeBaseView", "{value: 10}", "View", 110)]
    [InlineData("MultipleBaseView", "{value: 150}", "View", 150)]
    [InlineData("MultipleHp", "{value: 120}", "Hp", 1200)]
    [InlineData("HealMultipleAttack", "{value: 150}", "HealAttack", 1500)]
    [InlineData("HealMultipleDefence", "{value: 150}", "HealDefence", 1500)]
    [InlineData("ChangeViewCoefficient", "{value: 150}", "ChangeView", 15)]
    [InlineData("ChangeSkillProve", "{value: 30}", "Prob", 80)]
    [InlineData("ChangeSkillProve", "{value: 50, isPercent: true, skillId: 7}", "Prob", 25)]
    [InlineData("ChangeSkillProve", "{value: 30, skillId: 8}", "Prob", 50)]
    [InlineData("ChangeSkillProbElapseTurnEnd", "{value: 30}", "Prob", 80)]
    [InlineData("NeedViewChange", "{value: 50}", "NeedView", 5)]
    [InlineData("NeedViewValueChange", "{value: -2, skillId: 7}", "NeedView", 8)]
    [InlineData("NeedViewValueChange", "{value: -2, skillId: 8}", "NeedView", 10)]
    [InlineData("HighestNeedViewValueChange", "{value: -2}", "NeedView", 8)]
    [InlineData("RegistBuff", "{value: 30}", "ResistBuff", 30)]
    [InlineData("RegistBuffExecBuffed", "{}", "ResistBuff", 100)]
    [InlineData("RegistDebuff", "{value: 30, statusId: 902}", "ResistDebuff", 30)]
    [InlineData("RegistDebuff", "{value: 30, statusId: 5}", "ResistDebuff", 0)]
    [InlineData("RegistSystemEffect", "{value: 30}", "ResistSystem", 30)]
    [InlineData("InvokerSkillTurnExtension", "{value: 1, statusTypeValue: 1}", "BuffTurns", 3)]
    [InlineData("InvokerSkillTurnExtension", "{value: 1, statusTypeValue: 1}", "DebuffTurns", 2)]
    public void StatusesChangeAParameter(string name, string parameter, string measure, int expected)
    {
        // With 250 of 1000 HP left the share is 0.25. HealthMultipleAttack grows with the loss by
        // default, 1 + 0.75 = 1.75, and with EvaluationIsMax it grows with what is left: 1 + (3 -
        // 1) × 0.25 = 1.5.
        var hero = Hero(agility: 100, view: 100);
        Wound(hero, 750);
        // GetSkillExtensionTurn receives an id and no type, so the types must be on record first.
        // That is how one extension for statusTypeValue 1 turns 2 into 3 for the buff and leaves
        // the debuff at 2.
        foreach (var (id, type) in new[] { (Buff, StatusType.Buff), (Debuff, StatusType.DeBuff) })
        {
            StatusMaster.SetData(new StatusMaster { StatusId = id, StatusType = type });
        }

        // Together with the status under test the hero holds three buffs, so a statusMult of 10
        // adds 30 percent; a limit of two with 9 adds 18. Without isGoodStatus the single debuff
        // counts and adds 10.
        Give(hero, "NoneEffect");
        Give(hero, "NoneEffect");
        Give(hero, "NoneEffect", type: StatusType.DeBuff);
        // A gauge of 50 against a maxView of 160 is 0.3125 of the way from 100 to 200, which is
        // 131.25 percent. ViewPowerMultipleAttack drops the fraction of the percentage and gives
        // 1310, while the Highest variant keeps it and gives 1312. A gauge above maxView, or a
        // missing maxView, yields the full maxMult.
        SetState(combo: 8, view: 50);

        // For defence the scale begins at minView: from 20 to 100 a gauge of 50 is 30/80 of the
        // way from 100 down to 50, thus 81.25 percent, cut to 81. Below minView the factor stays
        // at minMult, and where minView equals maxView, reaching it gives maxMult instead of a
        // division by zero.
        Give(hero, name, parameter);

        Assert.Equal(expected, Measure(hero.Data, measure));
    }

    [Theory]
    [InlineData("Hide")]
    [InlineData("HidePenetration")]
    [InlineData("Penetration")]
    [InlineData("Provocation")]
    [InlineData("TargetMark")]
    [InlineData("AllAttack")]
    [InlineData("SkillSkip")]
    [InlineData("Aggregation")]
    [InlineData("IgnoreElement")]
    [InlineData("ForceAuto")]
    [InlineData("CannotDuplicate")]
    public void StatusesRaiseAFlagWhileTheirConditionsHold(string name)
    {
        // The second hero gets the same status with a failing condition, which shows that the flag
        // comes from the condition and not from merely holding the status.
        var (hero, other) = (Hero(), Hero());
        Give(hero, name, change: record => record.TriggerString = Condition(holds: true));
        Give(other, name, change: record => record.TriggerString = Condition(holds: false));

        Assert.Equal((true, false), (GetFlag(hero.Data, name), GetFlag(other.Data, name)));
    }

    [Theory]
    [InlineData("Hide", false)]
    [InlineData("Provocation", true)]
    public void OfSeveralFlagsTheLastOneDecidesOrOneIsEnough(string name, bool expected)
    {
        // The later status has the failing condition. For Hide its "no" overrules the earlier
        // "yes", whereas Provocation stands as soon as one of its statuses holds, so the order of
        // these two calls matters to the first case.
        var hero = Hero();
        Give(hero, name);
        Give(hero, name, change: record => record.TriggerString = Condition(holds: false));

        Assert.Equal(expected, GetFlag(hero.Data, name));
    }

    [Theory]
    [InlineData("{}", "11110")]
    [InlineData("{index: 2}", "00100")]
    public void SilenceBarsSkillsByTheirNumber(string parameter, string barred)
    {
        var hero = Hero();
        Give(hero, "Silence", parameter);

        // The answers for skill indexes 0 to 4 become one digit each, 1 for barred. Without an
        // index, Silence bars 0 to 3 and leaves 4 usable; with index 2 it bars that one alone.
        var answers = Enumerable.Range(0, 5).Select(index => hero.Data.GetDontUseSkill(index) ? 1 : 0);
        Assert.Equal(barred, string.Concat(answers));
    }

    [Theory]
    [InlineData("NotDamageSkillNeedViewChange", 50, 10, 5)]
    [InlineData("NotDamageSkillNeedViewValueChange", -2, 10, 8)]
    public void SkillsWithoutDamageCostSomethingElse(string name, int value, int attackCost, int healCost)
    {
        // Both skills cost 10 and differ in target and effect. The one that deals damage keeps its
        // cost, while the healing one falls to 50 percent, 5, or by 2 to 8.
        var attack = Skill(Target.Enemy, SkillTiming.Active, 10, Once("Damage"));
        var heal = Skill(Target.Own, SkillTiming.Active, 10, Once("Heal"));
        var hero = Hero(skills: [attack, heal]);
        Give(hero, name, $"{{value: {value}}}");

        Assert.Equal([attackCost, healCost], hero.Skill.Skills.Select(skill => skill.GetModifiedNeedView(hero)));
    }

    [Theory]
    [InlineData("HighestMultipleAttack", "{value: 130}", "{value: 150}", "Attack", 1500)]
    [InlineData("HighestMultipleAttack", "{value: 150}", "{value: 150}", "Attack", 1500)]
    [InlineData("HighestMultipleDefence", "{value: 80}", "{value: 60}", "Defence", 800)]
    [InlineData("HighestMultipleDefence", "{value: 80, isBig: false}", "{value: 60, isBig: false}", "Defence", 600)]
    [InlineData("HighestViewPowerMultipleAttack", "{maxMult: 130}", "{maxMult: 150}", "Attack", 1500)]
    [InlineData("HighestViewPowerMultipleDefence", "{maxMult: 80}", "{maxMult: 60}", "Defence", 800)]
    [InlineData("HighestComboMultipleAttack", "{target: 1, maxMult: 130}", "{target: 1, maxMult: 150}", "Attack", 1500)]
    [InlineData("HighestComboMultipleAttack", "{target: 1, maxMult: 130}", "{target: 2, maxMult: 150}", "Attack", 1950)]
    [InlineData("HighestNeedViewValueChange", "{value: -2}", "{value: -5}", "NeedView", 5)]
    [InlineData("HighestNeedViewValueChange", "{value: -5}", "{value: -5}", "NeedView", 5)]
    [InlineData("HighestNeedViewValueChange", "{value: 2}", "{value: 5}", "NeedView", 15)]
    public void OfOneStatusTheStrongestAloneCounts(
        string name, string first, string second, string measure, int expected)
    {
        // Sharing one StatusId makes these statuses rivals, so 130 and 150 give 1500 and not 1950.
        // The combo variant also separates them by target: with targets 1 and 2 both count, 1.3 ×
        // 1.5 = 1.95. For costs the larger amount wins whatever its sign, and for defence isBig
        // decides which end is the stronger.
        var hero = Hero();
        foreach (var parameter in new[] { first, second })
        {
            Give(hero, name, parameter, change: record => record.StatusId = Buff);
        }

        // A third rival whose condition fails must leave the result alone. Dropping the minus
        // turns -5 into 5, so it is as strong as the real one but pulls the other way, and it
        // would show if it counted.
        Give(hero, name, first.Replace("-", ""), change: record =>
            (record.StatusId, record.TriggerString) = (Buff, Condition(holds: false)));

        Assert.Equal(expected, Measure(hero.Data, measure));
    }

    [Fact]
    public void WithoutAnyHPTheShareThatIsLeftIsNone()
    {
        // At 0 HP the share counts as 0. A multiplier that favours fullness then falls to its
        // minimum, 1.2 here and 1 by default, and the opposite one rises to its default maximum of
        // 2.
        var hero = Hero(hp: 0);
        Give(hero, "HealthMultipleAttack", "{EvaluationIsMax: true, MinMult: 1.2}");

        Assert.Equal(1200, hero.Data.GetModifiedAtk());
        Assert.Equal(1, EffectCalculationModel.HealthDamageMult(hero.Data, isFullerStronger: true));
        Assert.Equal(2, EffectCalculationModel.HealthDamageMult(hero.Data, isFullerStronger: false));
    }

    [Fact]
    public void TheGaugeMakesAFactorBeforeItMakesAPercentage()
    {
        var hero = Hero();
        // 1999 of 10000 lies 0.1999 of the way from 100 to 110, which is 101.999 percent. The
        // expected 1010 shows that this is cut to 101 and not rounded to 102.
        SetState(combo: 0, view: 1999);

        Give(hero, "ViewPowerMultipleAttack", "{minMult: 100, maxMult: 110, maxView: 10000}");

        Assert.Equal(1010, hero.Data.GetModifiedAtk());
    }

    [Fact]
    public void OfDifferentStatusesAllCount()
    {
        var hero = Hero();
        // No common StatusId is set here, unlike in OfOneStatusTheStrongestAloneCounts, so the two
        // do not compete and multiply: 1000 × 1.3 × 1.5 = 1950.
        foreach (var value in new[] { 130, 150 })
        {
            Give(hero, "HighestMultipleAttack", $"{{value: {value}}}");
        }

        Assert.Equal(1950, hero.Data.GetModifiedAtk());
    }

    [Fact]
    public void WithoutItsConditionsAComboMultiplierStillCompetes()
    {
        var hero = Hero();
        // The status with the failing condition enters the comparison as 100 percent and beats the
        // 90 of the other, which leaves 1000. Were it left out, the result would be 900.
        Give(hero, "HighestComboMultipleAttack", "{maxMult: 90}");
        Give(hero, "HighestComboMultipleAttack", "{maxMult: 200}", change: record =>
            record.TriggerString = Condition(holds: false));

        Assert.Equal(1000, hero.Data.GetModifiedAtk());
    }

    [Theory]
    [InlineData("PersistenceIconChangeMultipleAttack")]
    [InlineData("PersistenceIconChangeMultipleDefence")]
    public void AStatusLastsAndLooksDifferentWhileItsConditionsHold(string name)
    {
        var hero = Hero();
        const string Parameter = """
            {persistence: true, isDisplay: true, iconFileName: 'special', overrideStatusDescription: 'Special',
            avoidExtensionTurn: true}
            """;
        // Within this method the constant hides the inherited Condition method. The status depends
        // on a combo of at least 5, so SetState can switch it on and off below.
        const string Condition = """[{"class":"MinComboTrigger","value":5}]""";
        var status = Give(hero, name, Parameter, change: record =>
            (record.Filename, record.TriggerString) = ("usual", Condition));
        // This persistent rival with a single turn tests CanOverrideEffect: the status may replace
        // it while it is persistent itself, and may not once its condition fails, although it
        // still has more turns.
        var lasting = Give(hero, "NoneEffect", turn: 1, change: record => record.Persistence = true);

        // While the condition holds, the status is persistent and BeforeSkill takes no turn from
        // its 3.
        SetState(combo: 5, view: 0);
        hero.Data.ExecStatusEffect(EffectTiming.BeforeSkill);
        Assert.Equal((3, true, true, "special", "Special", true), Look());

        SetState(combo: 0, view: 0);
        hero.Data.ExecStatusEffect(EffectTiming.BeforeSkill);
        // BeforeSkill has now cost one turn, 3 to 2. The extension by 5 changes nothing because
        // avoidExtensionTurn applies even when the condition does not hold.
        status.ExtensionTurn(5);
        Assert.Equal((2, false, false, "usual", "", false), Look());

        (int, bool, bool, string, string, bool) Look() => (
            status.NowTurnValue, status.GetPersistence(), status.GetIsDisplayPersistenceStatus(),
            status.GetIconFileName(), status.GetStatusDescription(), status.CanOverrideEffect(lasting));
    }

    [Fact]
    public void ASpentGuardSilencesTheLinksWithin()
    {
        var hero = Hero();
        var links = new[] { Link("MultipleAttack", new { value = 200 }), Link("MultipleDefence", new { value = 70 }) };
        Give(hero, Entry(new SkillEffectJsonBase { Turn = 1, Effects = [.. links] }));

        // The tuple is evaluated from left to right, and that order is the test. The single turn
        // of the status is spent by the defence in the middle, so the attack link inside it
        // doubles the first answer and no longer the last.
        Assert.Equal((2000, 700, 1000), (
            hero.Data.GetModifiedAtk(), hero.Data.GetDefencedDamage(1000), hero.Data.GetModifiedAtk()));
    }

    /// <summary>
    /// The fixed arguments are the bases of the expected values: 1000 damage or healing, a
    /// probability of 50, a cost of 10, 2 turns. Probability and cost are asked for skill 7, which
    /// is why cases that name skillId 8 expect them unchanged. An unknown measure throws, so a
    /// misspelt case can't pass.
    /// </summary>
    private static int Measure(BattleCharacterData hero, string measure) => measure switch
    {
        "Attack" => hero.GetModifiedAtk(),
        "Defence" => hero.GetDefencedDamage(1000),
        "Agility" => hero.GetModifiedAgi(),
        "View" => hero.GetModifiedView(),
        "Hp" => hero.GetModifiedHP(),
        "HealAttack" => hero.GetModifiedHealAtk(),
        "HealDefence" => hero.GetHealValue(1000),
        "ChangeView" => hero.GetModifiedChangeView(10),
        "Prob" => hero.GetSkillProb(50, 7),
        "NeedView" => hero.GetSkillNeedView(10, 7),
        "ResistBuff" => hero.GetModifiedGoodEffectResistRate(Buff),
        "ResistDebuff" => hero.GetModifiedBadEffectResistRate(Debuff),
        "ResistSystem" => hero.GetModifiedSystemEffectResistRate(Buff),
        "BuffTurns" => hero.GetSkillExtensionTurn(2, Buff),
        "DebuffTurns" => hero.GetSkillExtensionTurn(2, Debuff),
        _ => throw new ArgumentOutOfRangeException(nameof(measure)),
    };

    /// <summary>
    /// The names are those of the status classes, so one string both gives the status and picks its
    /// getter. TargetMark needs two calls, since the mark must draw random attacks and leave aimed
    /// ones alone; asking just the first would miss a mark that works on both.
    /// </summary>
    private static bool GetFlag(BattleCharacterData hero, string name) => name switch
    {
        "Hide" => hero.IsHide(),
        "HidePenetration" => hero.GetHidePenetration(),
        "Penetration" => hero.GetPenetration(),
        "Provocation" => hero.GetProvocation(),
        "TargetMark" => hero.GetTargetMark(isRandomAttack: true, isAutoAction: false)
            && !hero.GetTargetMark(isRandomAttack: false, isAutoAction: false),
        "AllAttack" => hero.GetAllAttack(),
        "SkillSkip" => hero.GetSkillSkip(),
        "Aggregation" => hero.GetAggregation(),
        "IgnoreElement" => hero.GetIgnoreElement(),
        "ForceAuto" => hero.GetForceAuto(),
        "CannotDuplicate" => hero.GetCannotStatusDuplicate(),
        _ => throw new ArgumentOutOfRangeException(nameof(name)),
    };
}
