/*
 * Checks whom the battle engine picks when a target is drawn. Each test sets up a hero and enemies
 * with the base class's helpers, steers chance through the shared BattleChance.Source where a roll
 * matters, and then either asks DecideSkillTarget directly or plays a skill and reads the HP left.
 * Statuses and announced damage have to be in place before the draw, because they decide who can
 * be drawn at all.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

public class TargetTests : BattleTest
{
    [Fact]
    public void TheFrontPlacesAreDrawnMostOften()
    {
        var hero = Hero();
        int[] places = [2, 0, 1];
        foreach (var place in places)
        {
            Enemy().Data.PositionId = place;
        }

        var skill = hero.Skill.Skills[0];

        // The query is lazy, so each draw runs right after its own roll is set. The counts are
        // shares of 5:4:3 over 360 rolls, and CountBy keeps the order of first appearance, so
        // place 0 must also turn up before places 1 and 2 as the rolls rise.
        var drawn = Enumerable.Range(1, 360).Select(roll =>
        {
            BattleChance.Source = new Rolls(roll);
            return DecideSkillTarget.CreateRandomTarget(hero, skill, isInAuto: true)!.PositionId;
        });

        Assert.Equal([new(0, 150), new(1, 120), new(2, 90)], drawn.CountBy(place => place));
    }

    /// <summary>
    /// Hiding stops counting once all enemies hide, and provocation beats it. A mark narrows the
    /// draw only for a random range or in auto mode.
    /// </summary>
    [Theory]
    [InlineData("", Target.Enemy, false, "abc")]
    [InlineData("a:Hide", Target.Enemy, false, "bc")]
    [InlineData("a:Hide b:Hide c:Hide", Target.Enemy, false, "abc")]
    [InlineData("a:Hide hero:HidePenetration", Target.Enemy, false, "abc")]
    [InlineData("a:Hide a:Provocation", Target.Enemy, false, "a")]
    [InlineData("a:Provocation b:TargetMark", Target.EnemyRandom, false, "ab")]
    [InlineData("a:Provocation hero:Penetration", Target.Enemy, false, "abc")]
    [InlineData("b:TargetMark", Target.Enemy, false, "abc")]
    [InlineData("b:TargetMark", Target.Enemy, true, "b")]
    public void OpponentsCanDrawAttacksOrHide(string statuses, Target range, bool isInAuto, string expected)
    {
        var hero = Hero();
        var enemies = "abc".ToDictionary(name => name.ToString(), _ => Enemy());
        foreach (var status in statuses.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var (name, effect) = (status.Split(':')[0], status.Split(':')[1]);
            var holder = name == "hero" ? hero : enemies[name];
            Use(holder, holder, Status(effect, null, Target.Own));
        }

        var targets = DecideSkillTarget.CreateEnemyRandomTargetList(hero, range, isInAuto);

        Assert.Equal(expected, string.Concat(enemies.Keys.Where(name => targets.Contains(enemies[name]))));
    }

    [Fact]
    public void WhoeverIsAboutToFallIsNoTargetForADraw()
    {
        // The skill is sent but not hit, so the enemy still has its 500 HP and only the announced
        // damage of 1000 rules it out.
        var (hero, falling, standing) = (Hero(attack: 1000), Enemy(hp: 500), Enemy());
        Send(hero, falling, Skill(Target.Enemy, Once("Damage")));

        Assert.Equal([standing], DecideSkillTarget.CreateEnemyRandomTargetList(hero, Target.Enemy, isInAuto: false));
    }

    [Fact]
    public void EffectsThatLandTogetherHitTheSameDrawnTarget()
    {
        var (hero, first, second) = (Hero(attack: 100), Enemy(), Enemy());
        BattleChance.Source = new Rolls(1, 0, 0);

        Use(hero, first, Skill(Target.EnemyRandom,
            Once("Damage", null, Target.EnemyRandom), Once("Damage", null, Target.EnemyRandom)));

        // Both hits of 100 land on the second enemy, although Use was given the first.
        Assert.Equal([1000, 800], [first.Data.NowHp, second.Data.NowHp]);
    }
}
