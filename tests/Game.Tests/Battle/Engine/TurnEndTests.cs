/*
 * Checks that the end of a turn pauses only if it changed somebody's HP. The battle gets a clock
 * that counts delays, and TurnEndState is run once on a hero with either a status or a passive
 * skill.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

public class TurnEndTests : BattleTest
{
    /// <summary>A status that is about HP need not change them, and a passive skill may.</summary>
    [Theory]
    [InlineData("a burn that hurts with each skill", 500, 0)]
    [InlineData("poison", 500, 1)]
    [InlineData("a snack", 500, 1)]
    [InlineData("a snack", 1000, 0)]
    public async Task ThereIsAPauseWhenTheTurnsEndHasChangedHp(string what, int hp, int pauses)
    {
        var clock = new Clock();
        Battle.Clock = clock;
        // A negative value heals, so the snack changes nothing at 1000 of 1000 HP and no pause is
        // due.
        var snack = Skill(Target.Own, SkillTiming.TurnEnd, 0, Once("ChangeHp", new { value = -4 }, Target.Own));
        var hero = Hero(skills: what == "a snack" ? [snack] : []);
        Enemy();
        SetHp(hero, hp);
        if (what != "a snack")
        {
            Use(hero, hero, Status(what == "poison" ? "ChangeHp" : "ChangeHpExecBeforeSkill", new { value = 4 }));
        }

        await new TurnEndState().StartState();

        Assert.Equal(pauses, clock.Pauses);
    }

    /// <summary>
    /// IBattleClock is named again so that Delay can be implemented anew for calls through the
    /// interface.
    /// </summary>
    private sealed class Clock : InstantClock, IBattleClock
    {
        public int Pauses { get; private set; }

        Task IBattleClock.Delay(int milliseconds)
        {
            Pauses++;
            return Task.CompletedTask;
        }
    }
}
