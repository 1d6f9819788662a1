/*
 * Checks the path of an effect to its receiver: the roll against its chance, the roll against
 * resistance, the hit it arrives with, and the merging with a status already there.
 * BattleChance.Source is replaced by a scripted list of rolls, which are drawn in order, so a
 * change in the number or order of draws changes the results here. Two small effect classes at the
 * end record what happens when statuses are removed.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Whether effects take hold, which hit lands them, and how statuses replace each other.</summary>
public class ReceivingTests : BattleTest
{
    /// <summary>
    /// The comparison is strict: a chance of 50 beats a roll of 49 but not 50, and a chance of 0
    /// fails even against the lowest roll, 0.
    /// </summary>
    [Theory]
    [InlineData(99, 98, true)]
    [InlineData(50, 49, true)]
    [InlineData(50, 50, false)]
    [InlineData(0, 0, false)]
    public void AnEffectTakesHoldWhenItsChanceIsAboveTheRoll(float chance, int roll, bool takesHold)
    {
        var (hero, enemy) = (Hero(), Enemy());
        var effect = Once("Damage");
        effect.Prob = chance;
        BattleChance.Source = new Rolls(roll);

        Use(hero, enemy, effect);

        Assert.Equal(takesHold, enemy.Data.NowHp < 1000);
    }

    [Fact]
    public void EffectsOfAGroupShareOneRollAtEachReceiver()
    {
        var (hero, first, second) = (Hero(attack: 100), Enemy(), Enemy());
        var effects = new[] { Once("Damage", null, Target.EnemyAll), Once("Damage", null, Target.EnemyAll) };
        foreach (var effect in effects)
        {
            (effect.Prob, effect.ProbGroupId) = (50, 1);
        }

        // The first enemy draws 0 and takes both hits, 1000 - 2 * 100 = 800. The second draws 90,
        // which a chance of 50 does not beat, and takes neither. If the second effect rolled for
        // itself it would draw from the later numbers, and the pair could be split.
        BattleChance.Source = new Rolls(0, 90, 90, 0, 0);

        Use(hero, first, effects);

        Assert.Equal([800, 1000], [first.Data.NowHp, second.Data.NowHp]);
    }

    [Fact]
    public void ASkillThatAnswersInBetweenLeavesTheRollAlone()
    {
        // The passive has no effects; it only has to run between the two damage effects. The first
        // of them fails on 90, and the last must fail with it. If the answer cleared the group's
        // roll, the last would roll again and could hit.
        var answer = Skill(Target.Own, SkillTiming.Debuffed, 0);
        var (hero, enemy) = (Hero(attack: 100), Enemy(skills: [Skill(Target.Enemy), answer]));
        var (first, last) = (Once("Damage"), Once("Damage"));
        (first.Prob, first.ProbGroupId, last.Prob, last.ProbGroupId) = (50, 1, 50, 1);
        BattleChance.Source = new Rolls(90);

        Use(hero, enemy, first, Status("MultipleDefence", type: StatusType.DeBuff), last);

        Assert.Equal(1000, enemy.Data.NowHp);
    }

    [Theory]
    [InlineData(40, false)]
    [InlineData(41, true)]
    public void AStatusLandsAboveTheResistance(int roll, bool lands)
    {
        var hero = Hero();
        Use(hero, hero, Status("RegistBuff", new { value = 40 }, Target.Own));
        // Set only after the resistance is in place, so that giving it uses up none of these
        // rolls. The first number passes the chance of the status, the second is held against the
        // resistance of 40: 40 is resisted, 41 lands.
        BattleChance.Source = new Rolls(0, roll);

        Use(hero, hero, Status("MultipleAttack", new { value = 200 }, Target.Own));

        Assert.Equal(lands, hero.Data.GetModifiedAtk() > 1000);
    }

    [Fact]
    public void AStatusLandsWithTheHitOfItsGroup()
    {
        var (hero, enemy) = (Hero(attack: 100), Enemy());
        Send(hero, enemy, Skill(Target.Enemy,
            Once("Damage", group: 1),
            Once("Damage", group: 2),
            Status("MultipleAttack", group: 2),
            Once("Damage", group: 3)));

        // The query is lazy: each Hit() runs while Assert.Equal walks through it. Walking it a
        // second time would land further hits. The status belongs to group 2, so the count goes
        // from 0 to 1 with the second hit.
        var counts = Enumerable.Range(0, 3).Select(_ =>
        {
            Hit();
            return (enemy.Data.NowHp, enemy.Data.NowOwnEffectReact.Count);
        });

        Assert.Equal([(900, 0), (800, 1), (700, 1)], counts);
    }

    [Theory]
    [InlineData(false, 1, 3, 3)]
    [InlineData(false, 3, 2, 3)]
    [InlineData(true, 3, 3, 3)]
    [InlineData(true, 2, 3, 2)]
    public void OfOneStatusTheLongerStaysAndOfACountdownTheShorter(
        bool isCountDown, int before, int after, int left)
    {
        var (giver, hero) = (Hero(), Hero());
        // A shared id together with CanDuplicate = false makes the two statuses count as the same
        // one, so a single entry is left. With 2 and then 3 turns a countdown keeps 2, while an
        // ordinary status given 3 and then 2 keeps 3.
        var id = StatusId(StatusType.Buff);
        foreach (var turn in new[] { before, after })
        {
            Use(giver, hero, Status("MultipleAttack", null, Target.Team, turn, change: record =>
                (record.StatusId, record.CanDuplicate, record.IsCountDownEffect) = (id, false, isCountDown)));
        }

        Assert.Equal([left], hero.Data.NowOwnEffectReact.Select(status => status.NowTurnValue));
    }

    [Fact]
    public void AStatusThatRunsOutCanTakeOthersAlong()
    {
        var hero = Hero();
        // The leader stands last and all three have the same default record, so they end at the
        // same turn end. A follower may thus run out by itself or be taken by the leader, but its
        // removal must be acted on once, not twice.
        EffectClass[] classes = [EffectClass.Of<Follower>(), EffectClass.Of<Follower>(), EffectClass.Of<Leader>()];
        foreach (var link in classes.Select(found => found.CreateLink(null)))
        {
            var definition = new EffectDefinition { Record = new SkillEffectJsonBase(), Links = [link] };
            hero.Data.NowOwnEffectReact.Add(definition.CreateEffect(hero.BattleId));
        }

        // Copied out beforehand, because the status list is empty once the turn has ended.
        var followers = hero.Data.NowOwnEffectReact.OfType<Follower>().ToArray();

        hero.Data.ExecStatusEffect(EffectTiming.OnTurnEnd);

        Assert.Empty(hero.Data.NowOwnEffectReact);
        Assert.Equal([1, 1], followers.Select(follower => follower.LastWords));
    }

    private sealed class Leader : EffectDecorator
    {
        protected override bool ActsAt(EffectTiming timing) => timing == EffectTiming.StatusRemove;

        /// <summary>
        /// ToList() takes a copy first, since RemoveEffect() changes the collection being searched.
        /// </summary>
        protected override void Act(EffectTiming timing, BattleCharacterData receiver) =>
            receiver.NowOwnEffectReact.OfType<Follower>().ToList().ForEach(receiver.RemoveEffect);
    }

    private sealed class Follower : EffectDecorator
    {
        /// <summary>
        /// Counts how often the removal was acted on; 2 would mean that the status was removed
        /// twice.
        /// </summary>
        public int LastWords { get; private set; }

        protected override bool ActsAt(EffectTiming timing) => timing == EffectTiming.StatusRemove;

        protected override void Act(EffectTiming timing, BattleCharacterData receiver) => LastWords++;
    }
}
