/*
 * Tests effects that add or remove actions in the battle order, and those that make somebody use a
 * skill at once. The first kind is read from GetOrder after DecideOrder has run again; the second
 * is read from the HP or View that the extra skill leaves behind. Attack builds skills whose
 * damage is a percentage of attack, so the HP lost tells which skill was used and by whom. Battle
 * is shared by the helpers, so combo and gauge are set just before the use that is measured.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Effects that change who acts when, or let somebody act out of turn.</summary>
public class ExtraActionTests : EffectTest
{
    [Theory]
    [InlineData("MoreTurn", 2, "1 1 0 2")]
    [InlineData("MoreTurn", 0, "1 0 2")]
    [InlineData("DeleteTurn", 1, "0 2")]
    [InlineData("DeleteTurn", 9, "0 2")]
    public void ActionsAreGrantedAndTakenAway(string name, int value, string order)
    {
        // Numbers follow the order of creation: the heroes are 0 and 1, the enemy is 2. By agility
        // the plain order is "1 0 2". Taking 9 actions from number 1 does no more than taking its
        // only one.
        var (hero, other) = (Hero(agility: 100), Hero(agility: 200));
        Enemy(agility: 50);
        Battle.BattleOrderModel.DecideOrder();

        Use(hero, other, Once(name, new { value }, Target.Team));
        Battle.BattleOrderModel.DecideOrder();

        Assert.Equal(order, GetOrder());
    }

    [Theory]
    [InlineData("MoreTurnExecBeforeSkill", EffectTiming.BeforeSkill, 2)]
    [InlineData("DeleteTurn", EffectTiming.OnActionStart, 0)]
    public void StatusesDoSoWheneverTheirHolderActs(string name, EffectTiming moment, int actions)
    {
        var hero = Hero();
        Hero();
        Battle.BattleOrderModel.DecideOrder();
        Give(hero, name, "{value: 1}");

        foreach (var timing in new[] { EffectTiming.OnTurnStart, moment })
        {
            hero.Data.ExecStatusEffect(timing);
        }

        // The status acts on the holder's moments, and its result shows only in an order decided
        // afterwards. Number 0 then stands in it twice or not at all.
        Battle.BattleOrderModel.DecideOrder();

        Assert.Equal(actions, GetOrder().Count(id => id == '0'));
    }

    [Theory]
    [InlineData("{}", true, 100)]
    [InlineData("{value: 1}", true, 200)]
    [InlineData("{value: 9}", true, 0)]
    [InlineData("{}", false, 0)]
    public void WhoIsAttackedStrikesBackAtOpponents(string parameter, bool isOpponent, int damage)
    {
        // The value is the index of the skill used to strike back: 0 deals 100, 1 deals 200, and 9
        // names no skill, so nothing happens. Two hits in different groups still bring one
        // counter, and an attacker from the same side gets none.
        var counter = Skill(Target.Own, SkillTiming.Damaged, 0, Once("CounterAttack", Json(parameter), Target.Own));
        var enemy = Enemy(hp: 5000, attack: 100, skills: [Attack(100), Attack(200), counter]);
        var attacker = isOpponent ? Hero(attack: 1) : Enemy(attack: 1);

        Use(attacker, enemy, Once("Damage", group: 1), Once("Damage", group: 2));

        Assert.Equal(1000 - damage, attacker.Data.NowHp);
    }

    [Theory]
    [InlineData("OwnAttack", "{index: 1}", 0, 700, 1000)]
    [InlineData("OwnAttack", "{index: 2}", 0, 900, 1000)]
    [InlineData("OwnAttack", "{index: 1, executeTiming: 3}", 0, 900, 1000)]
    [InlineData("RandomTeamAttack", "{}", 0, 890, 1000)]
    [InlineData("TeamAttackRandomEnemy", "{}", 1, 900, 990)]
    [InlineData("TeamAttackRandomEnemy", "{isAutoSkill: true, isRecalculateTarget: true}", 1, 900, 990)]
    public void OthersJoinIn(string name, string parameter, int target, int first, int second)
    {
        // At a cost of 99 this skill cannot be paid for, so index 2 adds nothing to the first hit
        // of 100. Index 1 adds 200 and leaves 700.
        var tooDear = Skill(Target.Enemy, SkillTiming.Active, 99, Once("Damage"));
        var hero = Hero(attack: 100, skills: [Attack(100), Attack(200), tooDear]);
        var (_, enemy, front) = (Hero(attack: 10), Enemy(), Enemy());

        // The one in front hides, so that random attacks find the other.
        Give(target == 0 ? front : enemy, "Hide");
        // RandomTeamAttack is aimed at the enemy and a teammate joins in; TeamAttackRandomEnemy is
        // aimed at the teammates, who find their own target. The friend has 10 attack, so its hit
        // is told apart from the hero's 100.
        var receiver = target == 0 ? Target.Enemy : Target.TeamAllWithoutOwn;
        Use(hero, enemy, Once("Damage"), Once(name, Json(parameter), receiver));

        Assert.Equal((first, second), (enemy.Data.NowHp, front.Data.NowHp));
    }

    [Theory]
    [InlineData("ChangeView", 3, true)]
    [InlineData("NeedViewValueChange", -3, false)]
    public void WhoJoinsInKnowsWhatTheSkillHasBrought(string name, int value, bool isImmediate)
    {
        const Target Friend = Target.TeamAllWithoutOwn;
        var strong = Skill(Target.Enemy, SkillTiming.Active, 3, Once("Damage", new { value = 300 }));
        var (hero, friend, enemy) = (Hero(), Hero(attack: 100, skills: [Attack(100), strong]), Enemy());
        // Makes the friend choose index 1, the strong skill that costs 3. The gauge is emptied
        // afterwards, so the skill can be afforded only through the first entry of the next use: 3
        // more View, or a cost lowered by 3.
        Use(friend, friend, Once("DecideAutoSkill", new { value = 1 }, Target.Own));
        SetState(combo: 0, view: 0);

        Use(hero, enemy,
            isImmediate ? Once(name, new { value }, Friend) : Status(name, new { value }, Friend),
            Once("TeamAttackRandomEnemy", new { isAutoSkill = true }, Friend));

        Assert.Equal(1000 - 300, enemy.Data.NowHp);
    }

    [Theory]
    [InlineData("TeamAttackRandomEnemy", 1)]
    [InlineData("RandomTeamAttack", 0)]
    public void LinksWithinGetTheMomentOnceOrNotAtAll(string name, int times)
    {
        // The enemy's skill has no effects, so the View can come only from the link within. The
        // hero has no teammate, so RandomTeamAttack cannot begin and its link brings nothing.
        var (hero, enemy) = (Hero(), Enemy(skills: [Skill(Target.None)]));
        SetState(combo: 0, view: 0);
        var record = new SkillEffectJsonBase
        {
            IsTemporary = true,
            Effects = [Link("ChangeView", new { value = 5 }), Link(name)],
        };

        Use(hero, enemy, Entry(record));

        Assert.Equal(5 * times, Battle.GetNowView());
    }

    [Fact]
    public void AFollowUpThatNamesItsOwnSkillIsCutOffInEveryAction()
    {
        // OwnAttack without an index uses skill 0, which is this same skill. Each use ends after
        // 51 hits of 1 with an error. The second use gets its full 51 again, so the limit starts
        // anew with each action.
        var endless = Skill(Target.Enemy, Once("Damage"), Once("OwnAttack"));
        var (hero, enemy) = (Hero(attack: 1, skills: [endless]), Enemy());

        Use(hero, enemy, endless);
        Use(hero, enemy, endless);

        Assert.Equal(1000 - 2 * 51, enemy.Data.NowHp);
        ExpectError("keep granting extra actions");
    }

    /// <summary>
    /// Somebody with two actions is listed twice, as in "1 1 0 2".
    /// </summary>
    private static string GetOrder() =>
        string.Join(' ', Battle.BattleOrderModel.BattleOrder.Select(character => character.BattleId));

    private SkillMaster Attack(int value) => Skill(Target.Enemy, Once("Damage", new { value }));
}
