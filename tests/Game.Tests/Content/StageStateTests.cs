using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Tests.Battle;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The states that the player or the stage sets on purpose, with the skills that nobody owns.</summary>
public class StageStateTests : EffectTest
{
    [Fact]
    public void NobodySpoilsThrowsBackOrRemovesThem()
    {
        SampleGame.Deploy("SkillMaster", "SkillEffectMaster", "StatusMaster");
        var skills = SkillMaster.GetAllValues().FindAll(skill => skill.SkillId <= BattleSkill.LastSystemSkillId);

        var kept = skills.ConvertAll(skill => (skill.Name, CountKept(skill, isGuarded: true)));

        Assert.Equal(skills.Select(skill => (skill.Name, CountKept(skill, isGuarded: false))), kept);
        Assert.Contains(("出番を待つ", 1), kept);
    }

    [Fact]
    public void WhoeverFailsWithEverySkillCanStillWait()
    {
        SampleGame.Deploy("SkillMaster", "SkillEffectMaster", "StatusMaster");
        var hero = Hero();
        Give(hero, "ChangeSkillProve", "{value: -100}");
        Battle.BattleOrderModel.DecideOrder();

        Use(hero, hero, SkillMaster.Find(BattleCharacterSkill.CreateWaitSkill(hero).SkillId)!);
        Battle.Send(new RemoveOrderMessage(hero));

        Assert.Equal((true, true), (hero.IsWait(), Battle.BattleOrderModel.ExistUnActedCharacter()));
    }

    /// <summary>
    /// How many of the skill's states are left to somebody who fails with every skill and keeps off all that can be, after all
    /// others were removed.
    /// </summary>
    private int CountKept(SkillMaster skill, bool isGuarded)
    {
        var (hero, other) = (Hero(), Hero());
        (string Name, int Value)[] guards =
            [("ChangeSkillProve", -100), ("RegistBuff", 100), ("RegistDebuff", 100), ("RegistSystemEffect", 100)];
        string[] cures = ["RemoveBuff", "Cure", "RemoveSystemEffect"];
        foreach (var (name, value) in isGuarded ? guards : [])
        {
            Give(hero, name, $"{{value: {value}}}", change: record => record.Persistence = true);
        }

        Use(hero, hero, skill);
        foreach (var cure in isGuarded ? cures : [])
        {
            Use(other, hero, Once(cure, new { value = 9 }, Target.Team));
        }

        return hero.Data.NowOwnEffectReact.Count - (isGuarded ? guards.Length : 0);
    }
}
