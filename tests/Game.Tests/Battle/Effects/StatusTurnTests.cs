/*
 * The tests pin down when a status loses turns and what may lengthen or shorten its life. Moments
 * is the expected table from class name to timings, and EachStatusCountsAtItsOwnMoments checks it
 * by sending a fresh status through the values of EffectTiming. The remaining tests cover the
 * guard that counts buffs instead of timings, and the extensions made by the giver or by a skill.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>What costs statuses their turns.</summary>
public class StatusTurnTests : EffectTest
{
    /// <summary>
    /// This class loses a turn for a buff it keeps away and not at a timing, so Names leaves it out
    /// and it has a test of its own.
    /// </summary>
    private const string CountsBuffs = "RegistBuffExecBuffed";

    /// <summary>Whatever isn't here counts no turns; the check of the content then lets no skill promise any.</summary>
    private static readonly Dictionary<string, string> Moments = new (string Moments, string Names)[]
    {
        ("OnTurnEnd", "Hide HidePenetration Penetration Provocation TargetMark AllAttack Aggregation IgnoreElement"),
        ("OnTurnEnd", "ForceAuto CannotDuplicate Wait NoneEffect Silence ParticleStatus RegistBuff RegistDebuff"),
        ("OnTurnEnd", "RegistSystemEffect DamageLimit NowHPDependDamageLimit SpdRateEmitDefence InvokerSkillTurnExtension"),
        ("OnTurnEnd", "ChangeSkillProbElapseTurnEnd Heal HealthHeal AddMultHeal ChangeHp ViewChangeHp ChangeViewChangeHp"),
        ("OnTurnEnd", "ChangeView RateChangeView FixView ChangeViewBeforeCharacterNumber"),
        ("BeforeSkill", "MultipleAttack AddFixAttack PersistenceIconChangeMultipleAttack PersistenceIconChangeMultipleDefence"),
        ("BeforeSkill", "HealthMultipleAttack StatusNumberMultipleAttack ComboMultipleAttack ViewPowerMultipleAttack"),
        ("BeforeSkill", "HighestMultipleAttack HighestViewPowerMultipleAttack HighestComboMultipleAttack ChangeAgi"),
        ("BeforeSkill", "ChangeBaseView MultipleBaseView HealMultipleAttack ChangeHpExecBeforeSkill Critical ElementMultAdd"),
        ("BeforeSkill", "BeforeSkillTriggerMultipleAttack SpdDifferenceMultipleAttack SpdDifferenceMultipleDefence"),
        ("BeforeSkill", "ChangeSkillProve NeedViewChange NeedViewValueChange HighestNeedViewValueChange"),
        ("BeforeSkill", "NotDamageSkillNeedViewChange NotDamageSkillNeedViewValueChange ChangeViewCoefficient"),
        ("BeforeSkill", "MoreTurnExecBeforeSkill DeleteTurn NoneEffectElapseTurnBeforeSkill"),
        ("Defenced", "MultipleDefence ViewPowerMultipleDefence HighestMultipleDefence HighestViewPowerMultipleDefence"),
        ("Defenced", "Burst HealExecDefenced NoneEffectElapseTurnDamage"),
        ("OnTurnEnd Defenced", "NoneEffectElapseTurnDamageAndTurnEnd"),
        ("Attacked", "MultipleHp"),
        ("HealDefenced", "HealMultipleDefence"),
        ("AfterSkill", "SkillSkip"),
        ("AfterTurnEnd", "NoneEffectElapseAfterTurnEnd"),
        ("UseStockView", "ViewStock"),
    }.SelectMany(row => row.Names.Split(' '), (row, name) => (name, row.Moments)).ToDictionary();

    /// <summary>
    /// The names come from EffectClasses and not from Moments, so a class that is missing from the
    /// table is still tested, with the expectation that it counts nowhere. A name must not appear
    /// in two rows of Moments: ToDictionary throws on a duplicate key. One with two moments has
    /// them in a single string.
    /// </summary>
    public static TheoryData<string> Names => [.. EffectClasses.Names.Where(name => name != CountsBuffs)];

    [Theory]
    [MemberData(nameof(Names))]
    public void EachStatusCountsAtItsOwnMoments(string name)
    {
        var (hero, moments) = (Hero(), Moments.GetValueOrDefault(name, ""));
        // The turns have to outlast the whole run through the timings; a status that expired
        // midway would seem not to count at the later ones.
        var status = Give(hero, name, turn: 90);
        // The filter has a side effect, as it spends turns, and it is lazy. It runs once, inside
        // string.Join below; enumerating it again would spend more.
        var counted = Enum.GetValues<EffectTiming>().Where(timing =>
        {
            var before = status.NowTurnValue;
            hero.Data.ExecStatusEffect(timing);
            return status.NowTurnValue < before;
        });

        // The timings are joined in the order of the enum's values, so a row with two moments must
        // list them in that order, as in "OnTurnEnd Defenced".
        Assert.Equal(moments, string.Join(' ', counted));
        // Where the sample game has no unit for the class, the expected text is compared with
        // itself and the line passes. Otherwise the unit in the skill's text must fit the moments.
        Assert.Equal(Unit(moments), SampleGame.Effects.GetValueOrDefault(name)?.Unit ?? Unit(moments));
    }

    /// <summary>How a skill's text tells the time of a status that counts at these moments.</summary>
    private static string Unit(string moments) => moments switch
    {
        "BeforeSkill" => "技{0}回",
        "AfterSkill" => "{0}回休み",
        "Attacked" => "攻撃{0}回",
        "Defenced" or "HealDefenced" or "UseStockView" => "{0}回",
        _ => "{0}ターン",
    };

    [Fact]
    public void AGuardAgainstBuffsWearsOffWithEachBuffThatItKeepsAway()
    {
        var (giver, hero) = (Hero(), Hero());
        Give(hero, CountsBuffs, turn: 2);
        // Five turn ends are more than the guard's 2 turns, so it would be gone already if it
        // counted them.
        for (var turn = 0; turn < 5; turn++)
        {
            hero.Data.ExecStatusEffect(EffectTiming.OnTurnEnd);
        }

        // Three buffs arrive one after another. The first leaves the guard with 1 turn, the second
        // uses it up and is still kept away, and the third gets through with its 3 turns.
        var left = Enumerable.Range(0, 3).Select(_ =>
        {
            Use(giver, hero, Status("MultipleAttack", null, Target.Team));
            var statuses = hero.Data.NowOwnEffectReact;
            return string.Join(' ', statuses.Select(status => status.ClassName + status.NowTurnValue));
        });

        Assert.Equal(["RegistBuffExecBuffed1", "", "MultipleAttack3"], left);
    }

    [Theory]
    [InlineData("ChangeHp", "{avoidExtensionTurn: true}", 3, 3)]
    [InlineData("NoneEffectElapseTurnBeforeSkill", "{avoidExtensionTurn: true}", 3, 3)]
    [InlineData("NoneEffectElapseTurnBeforeSkill", "{}", 4, 6)]
    [InlineData("SkillSkip", "{}", 4, 4)]
    public void SomeStatusesLastNoLongerWhateverExtendsOthers(
        string name, string parameter, int given, int extended)
    {
        var (giver, hero) = (Hero(), Hero());
        // The giver's own status adds one turn to buffs it hands out, so it must be in place
        // before the next line. A plain status then starts with 4 turns instead of 3, while
        // avoidExtensionTurn keeps it at 3.
        Give(giver, "InvokerSkillTurnExtension", "{value: 1, statusTypeValue: 1}");
        Use(giver, hero, Status(name, Json(parameter), Target.Team));
        var status = hero.Data.NowOwnEffectReact[0];
        Assert.Equal(given, status.NowTurnValue);

        // This second way of extending adds 2 to a status already held, 4 to 6. SkillSkip accepts
        // the first way but not this one and stays at 4.
        Use(giver, hero, Once("SkillTurnExtension", new { value = 2, statusTypeValue = 1 }, Target.Team));

        Assert.Equal(extended, status.NowTurnValue);
    }

    [Theory]
    [InlineData("{value: 2, statusTypeValue: 1}", "5 5 5 3")]
    [InlineData("{value: -1, statusTypeValue: 1, statusNum: 2}", "2 2 3 3")]
    [InlineData("{value: 2, statusTypeValue: 1, statusNum: 9}", "5 5 5 3")]
    [InlineData("{value: 2, statusTypeValue: 7}", "3 3 3 5")]
    public void TurnsAreAddedToTheOldestStatusesOfAType(string parameter, string turns)
    {
        var hero = Hero();
        for (var count = 0; count < 3; count++)
        {
            Give(hero, "NoneEffect");
        }

        // The debuff comes last and shows whether the type is respected: statusTypeValue 1 reaches
        // the three buffs, 7 reaches this one.
        Give(hero, "NoneEffect", type: StatusType.DeBuff);

        Use(hero, hero, Once("SkillTurnExtension", Json(parameter), Target.Own));

        // The list keeps the order in which the statuses were given, so a statusNum of 2 shows up
        // in the first two places. A number above the matches, such as 9, changes the three that
        // exist.
        Assert.Equal(turns, string.Join(' ', hero.Data.NowOwnEffectReact.Select(status => status.NowTurnValue)));
    }
}
