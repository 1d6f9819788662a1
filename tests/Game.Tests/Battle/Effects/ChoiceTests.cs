/*
 * Tests effects that steer automatic play: whom a combatant aims at and which skill it picks. A
 * test first uses the effect on the hero itself, which leaves it in force, then sets up View or
 * luck, and at last asks for the decision through `DrawPlace` or `GetRoutineSkillIndex`. No attack
 * has to land for this; the expected values are places in a side or indexes into the hero's
 * skills.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Effects on what combatants choose when nobody commands them.</summary>
public class ChoiceTests : EffectTest
{
    /// <summary>Each candidate stands out in something; of equal ones the first is meant.</summary>
    [Theory]
    [InlineData("AimLowestHPCharacter", 1)]
    [InlineData("AimHighestHPCharacter", 0)]
    [InlineData("AimMostDamagedCharacter", 1)]
    [InlineData("AimHighestAtkCharacter", 2)]
    [InlineData("AimHighestSpdCharacter", 2)]
    [InlineData("AimLowestSpdCharacter", 3)]
    [InlineData("AimBossCharacter", 3)]
    [InlineData("AimPositionIdCharacter", 2)]
    [InlineData("AimHighestBuffCountCharacter", 1)]
    [InlineData("AimLowestBuffCountCharacter", 0)]
    [InlineData("AimHighestDebuffCountCharacter", 3)]
    [InlineData("AimLowestDebuffCountCharacter", 0)]
    [InlineData("AimHighestTurnViewChargeCharacter", 3)]
    [InlineData("AimHighestTurnViewConsumeCharacter", 2)]
    public void ATasteInTargetsDecidesEveryDraw(string name, int place)
    {
        var hero = Hero();
        BattleCharacter[] enemies =
        [
            Enemy(hp: 900), Enemy(hp: 900),
            Enemy(hp: 800, attack: 1001, agility: 101), Enemy(hp: 800, agility: 99, isBoss: true),
        ];
        // This leaves the second enemy 600 of 900 HP, the lowest of all and the greatest loss,
        // while the first one keeps the highest. For the lowest count of buffs or debuffs several
        // enemies tie at 0, and the first is expected.
        Wound(enemies[1], 300);
        Give(enemies[1], "NoneEffect");
        Give(enemies[3], "NoneEffect", type: StatusType.DeBuff);
        Battle.ViewHolder.TurnView.AddView(enemies[3], 5);
        Battle.ViewHolder.TurnView.MinusView(enemies[2], 5);
        // An earlier taste for place 0 that the later one has to override.
        Use(hero, hero, Once("AimPositionIdCharacter", new { isTarget = true, posId = 0 }, Target.Own));

        Use(hero, hero, Once(name, new { isTarget = true, posId = 2 }, Target.Own));

        // A low and a high roll have to give the same place, which shows that luck no longer
        // decides.
        foreach (var roll in new[] { 1, 100 })
        {
            BattleChance.Source = new Rolls(roll);
            Assert.Equal(place, DrawPlace(hero));
        }
    }

    [Theory]
    [InlineData("AimBossCharacter", true, Target.Enemy)]
    [InlineData("AimPositionIdCharacter", true, Target.Enemy)]
    [InlineData("AimHighestHPCharacter", false, Target.Enemy)]
    [InlineData("AimHighestHPCharacter", true, Target.Team)]
    [InlineData("AimHighestHPCharacter", true, Target.EnemyRandom)]
    public void WithoutAnybodyToItsTasteTheDrawIsTheUsualOne(string name, bool isTarget, Target target)
    {
        var hero = Hero(skills: [Skill(target)]);
        // The second of each side has more HP, so a working taste for the highest HP would give
        // place 1 twice. Place 7 and a boss don't exist here.
        Hero(hp: 2000);
        Enemy();
        Enemy(hp: 2000);
        Use(hero, hero, Once(name, new { isTarget, posId = 7 }, Target.Own));
        // The two numbers lie on either side of the border between the candidates: 150 still draws
        // the first, 151 the second.
        BattleChance.Source = new Rolls(150, 151);

        Assert.Equal((0, 1), (DrawPlace(hero), DrawPlace(hero)));
    }

    [Fact]
    public void ATasteIsAboutThoseWhoCanBeDrawn()
    {
        var hero = Hero();
        Enemy(hp: 100);
        foreach (var marked in new[] { Enemy(hp: 900), Enemy(hp: 800) })
        {
            Give(marked, "TargetMark");
        }

        Use(hero, hero, Once("AimLowestHPCharacter", new { isTarget = true }, Target.Own));

        // The enemy with 100 HP is the weakest but bears no mark, so the choice is between 900 and
        // 800.
        Assert.Equal(2, DrawPlace(hero));
    }

    /// <summary>Skills for 0, 3 and 2 View, and one that happens by itself.</summary>
    [Theory]
    [InlineData("DecideAutoSkill 2", 5, 2)]
    [InlineData("DecideAutoSkill 1, DecideAutoSkill 2", 5, 1)]
    [InlineData("DecideAutoSkill 2, DecideAutoSkill 1", 5, 1)]
    [InlineData("DecideAutoSkill 2, DecideAutoSkill 1", 2, 2)]
    [InlineData("DecideAutoSkill 3, DecideAutoSkill 4, DecideAutoSkill -1", 5, 0)]
    [InlineData("TriggerDecideAutoSkill 1", 5, 1)]
    [InlineData("TurnDecideAutoSkill 1", 5, 1)]
    public void EquipmentDecidesForTheDearestSkillThatCanBePaid(string deciders, int view, int chosen)
    {
        // With 5 View, index 1 for 3 View beats index 2 for 2, in whichever order the deciders
        // came; with 2 View only index 2 can be paid. Indexes 3 (not an active skill), 4 and -1
        // (no skill at all) are passed over, which leaves index 0.
        var hero = Hero(skills: [Attack(0), Attack(3), Attack(2), Skill(Target.Own, SkillTiming.Buffed, 4)]);
        foreach (var decider in deciders.Split(", "))
        {
            Use(hero, hero, Once(decider.Split(' ')[0], new { value = decider.Split(' ')[1] }, Target.Own));
        }

        SetState(combo: 0, view);

        Assert.Equal(chosen, hero.Skill.GetRoutineSkillIndex(hero));
    }

    [Theory]
    [InlineData(3, "001001")]
    [InlineData(1, "111111")]
    [InlineData(0, "000000")]
    public void SomeDecideOnlyEverySoManyTurns(int modValue, string chosen)
    {
        var hero = Hero(skills: [Attack(0), Attack(1)]);
        Use(hero, hero, Once("TurnDecideAutoSkill", new { value = 1, modValue }, Target.Own));
        SetState(combo: 0, view: 9);

        // With a `modValue` of 3 the decider speaks in turns 3 and 6, with 1 in every turn. With 0
        // it stays silent and must not divide by zero.
        Assert.Equal(chosen, string.Concat(Enumerable.Range(1, 6).Select(turn =>
        {
            Battle.NowTurn.Value = turn;
            return hero.Skill.GetRoutineSkillIndex(hero);
        })));
    }

    [Fact]
    public void DecidersLookAtTheirOwnerAlsoInConditionsOnTheReceiver()
    {
        var hero = Hero(skills: [Attack(0), Attack(0), Attack(0)]);
        foreach (var (name, value) in new[] { ("TriggerDecideAutoSkill", 1), ("DecideAutoSkill", 2) })
        {
            const string Condition = """[{"class":"ReceiverAliveTrigger"}]""";
            Use(hero, hero, OnceIf(Condition, name, $"{{value: {value}}}", Target.Own));
        }

        // Nobody has been aimed at yet, so the condition on the receiver can only hold if the
        // owner stands in for it. Both skills cost nothing, and the decider given first prevails.
        Assert.Equal(1, hero.Skill.GetRoutineSkillIndex(hero));
    }

    [Theory]
    [InlineData("DecideAutoSkill")]
    [InlineData("TriggerDecideAutoSkill")]
    [InlineData("TurnDecideAutoSkill")]
    public void WithoutTheirConditionsDecidersAreSilent(string name)
    {
        var hero = Hero(skills: [Attack(0), Attack(0)]);
        Use(hero, hero, OnceIf(Condition(holds: false), name, "{value: 1}", Target.Own));

        Assert.Equal(0, hero.Skill.GetRoutineSkillIndex(hero));
    }

    /// <summary>
    /// Draws for the hero's first skill, so that skill's target settles which side the candidates
    /// come from. A draw without any candidate fails the test.
    /// </summary>
    private static int DrawPlace(BattleCharacter hero) =>
        DecideSkillTarget.CreateRandomTarget(hero, hero.Skill.Skills[0], isInAuto: true)!.PositionId;

    private SkillMaster Attack(int cost) => Skill(Target.Enemy, SkillTiming.Active, cost, Once("Damage"));
}
