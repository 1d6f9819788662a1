using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>What costs statuses their turns.</summary>
public class StatusTurnTests : EffectTest
{
    [Theory]
    [InlineData("OnTurnEnd", "Hide HidePenetration Penetration Provocation TargetMark AllAttack Aggregation")]
    [InlineData("OnTurnEnd", "IgnoreElement ForceAuto CannotDuplicate Wait NoneEffect Silence ParticleStatus")]
    [InlineData("OnTurnEnd", "RegistBuff RegistDebuff RegistSystemEffect DamageLimit NowHPDependDamageLimit")]
    [InlineData("OnTurnEnd", "SpdRateEmitDefence InvokerSkillTurnExtension ChangeSkillProbElapseTurnEnd Heal")]
    [InlineData("OnTurnEnd", "HealthHeal AddMultHeal ChangeHp ViewChangeHp ChangeViewChangeHp ChangeView")]
    [InlineData("OnTurnEnd", "RateChangeView FixView ChangeViewBeforeCharacterNumber")]
    [InlineData("BeforeSkill", "MultipleAttack AddFixAttack PersistenceIconChangeMultipleAttack")]
    [InlineData("BeforeSkill", "PersistenceIconChangeMultipleDefence HealthMultipleAttack")]
    [InlineData("BeforeSkill", "StatusNumberMultipleAttack ComboMultipleAttack ViewPowerMultipleAttack")]
    [InlineData("BeforeSkill", "HighestMultipleAttack HighestViewPowerMultipleAttack HighestComboMultipleAttack")]
    [InlineData("BeforeSkill", "ChangeAgi ChangeBaseView MultipleBaseView HealMultipleAttack")]
    [InlineData("BeforeSkill", "ChangeHpExecBeforeSkill Critical ElementMultAdd BeforeSkillTriggerMultipleAttack")]
    [InlineData("BeforeSkill", "SpdDifferenceMultipleAttack SpdDifferenceMultipleDefence ChangeSkillProve")]
    [InlineData("BeforeSkill", "NeedViewChange NeedViewValueChange HighestNeedViewValueChange")]
    [InlineData("BeforeSkill", "NotDamageSkillNeedViewChange NotDamageSkillNeedViewValueChange")]
    [InlineData("BeforeSkill", "ChangeViewCoefficient MoreTurnExecBeforeSkill DeleteTurn")]
    [InlineData("BeforeSkill", "NoneEffectElapseTurnBeforeSkill")]
    [InlineData("Defenced", "MultipleDefence ViewPowerMultipleDefence HighestMultipleDefence")]
    [InlineData("Defenced", "HighestViewPowerMultipleDefence Burst HealExecDefenced NoneEffectElapseTurnDamage")]
    [InlineData("OnTurnEnd Defenced", "NoneEffectElapseTurnDamageAndTurnEnd")]
    [InlineData("Attacked", "MultipleHp")]
    [InlineData("HealDefenced", "HealMultipleDefence")]
    [InlineData("AfterSkill", "SkillSkip")]
    [InlineData("AfterTurnEnd", "NoneEffectElapseAfterTurnEnd")]
    [InlineData("UseStockView", "ViewStock")]
    [InlineData("", "RemoveGainViewStock ItemEffectMark CounterAttack OwnAttack TeamAttackRandomEnemy")]
    [InlineData("", "ChangeSkillBaseView IncreaseExp")]
    public void EachStatusCountsAtItsOwnMoments(string moments, string names)
    {
        var hero = Hero();
        foreach (var name in names.Split(' '))
        {
            var status = Give(hero, name, turn: 90);
            var counted = Enum.GetValues<EffectTiming>().Where(timing =>
            {
                var before = status.NowTurnValue;
                hero.Data.ExecStatusEffect(timing);
                return status.NowTurnValue < before;
            });

            Assert.Equal((name, moments), (name, string.Join(' ', counted)));
            Assert.Equal((name, Unit(moments)), (name, SampleGame.Effects.GetValueOrDefault(name)?.Unit ?? Unit(moments)));
            hero.Data.NowOwnEffectReact.Remove(status);
        }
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
        Give(hero, "RegistBuffExecBuffed", turn: 2);
        for (var turn = 0; turn < 5; turn++)
        {
            hero.Data.ExecStatusEffect(EffectTiming.OnTurnEnd);
        }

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
        Give(giver, "InvokerSkillTurnExtension", "{value: 1, statusTypeValue: 1}");
        Use(giver, hero, Status(name, Json(parameter), Target.Team));
        var status = hero.Data.NowOwnEffectReact[0];
        Assert.Equal(given, status.NowTurnValue);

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

        Give(hero, "NoneEffect", type: StatusType.DeBuff);

        Use(hero, hero, Once("SkillTurnExtension", Json(parameter), Target.Own));

        Assert.Equal(turns, string.Join(' ', hero.Data.NowOwnEffectReact.Select(status => status.NowTurnValue)));
    }
}
