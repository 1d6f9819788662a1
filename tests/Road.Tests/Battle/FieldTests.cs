/*
 * Checks what the field shows of the combatants: their places, HP bars, falls and revivals,
 * particles, status icons and details. Many tests change the battle data directly and then run
 * time or frames, because the display follows later than the data. Figures on the field and the
 * presenters with their bars and buttons are separate objects, so falls and revivals are checked
 * on both.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

public sealed class FieldTests : BattleScreenTest
{
    private const int ThreeEnemies = 101003;
    private const int BossAmongOthers = 101006;
    private const int WithoutDetails = 103005;
    private const int ManyStatuses = 105001;
    private const int GiantAmongOthers = 303001;

    [Fact]
    public void AnEnemyStandsMirroredAtThePlaceForItsNumber()
    {
        StartBattle(ThreeEnemies);

        var model = Battle.EnemyList[1].GetSkeletonAnimationWrapper()!.Skeleton.Place;
        // Enemies face the other way through a horizontal scale of -1.
        Assert.Equal((new Vector2(-1, 0.25f), new Vector2(-1, 1)), (model.WorldPosition, model.Scale));
        Assert.Equal(new Vector2(-117, -101), PresenterOf(Battle.EnemyList[1]).Place.Position);
    }

    [Fact]
    public void AGiantIsTouchedWhereItStands()
    {
        StartBattle(GiantAmongOthers);
        PlayUntilInput();
        var giant = Battle.EnemyList.Single(enemy => enemy.IsBoss);

        // The point (0.5, 0) is the middle of the button's lower edge, which must be within 3
        // pixels of the giant's place.
        var touched = GameDriver.ScreenPoint(PresenterOf(giant).DetailButton!.Object, new Vector2(0.5f, 0));
        Assert.InRange(Vector2.Distance(touched, Camera.Main!.WorldToScreen(giant.GetBattlePlace())), 0, 3);
    }

    [Fact]
    public void TheBarTurnsYellowBelowHalfAndItsTrailFollowsLater()
    {
        StartBattle(ThreeEnemies);
        var presenter = PresenterOf(Battle.TeamList[0]);
        // Stops the presenter from updating the bar, so the values given below stay.
        presenter.Enabled = false;
        var bar = presenter.HPBar!;

        bar.Show(100, 100);
        bar.Show(50, 100);
        // Exactly half is not low yet. The colour changes at 49 of 100.
        Assert.False(bar.IsLow);
        bar.Show(49, 100);
        Assert.True(bar.IsLow);

        Driver.Seconds(0.45);
        // The bar itself is already at its new value while the trail has not moved. About a second
        // after the change, both agree.
        Assert.Equal((0.49f, 1f), (bar.Health.Value, bar.Trail.Value));
        Driver.Seconds(0.6);
        Assert.Equal(0.49f, bar.Trail.Value, 0.001f);
    }

    [Theory]
    [InlineData(0.5, 0)]
    [InlineData(1.3, 1)]
    [InlineData(4, 1)]
    public void ABossFallsOnceAfterASecondAndIsWholeAgainWhenRevived(double secondsUntilRevival, int announcements)
    {
        StartBattle(BossAmongOthers);
        PlayUntilInput();
        var boss = Battle.EnemyList[1];
        var falls = 0;
        using var counting = Messenger.Subscribe<CharacterDeathMessage>(_ => falls++);

        boss.Data.HpReact.Value = 0;
        Driver.Seconds(secondsUntilRevival);
        Assert.Equal(announcements == 0, PresenterOf(boss).Body.IsActive);
        boss.Resurrection(100);
        boss.ShowRevival();
        // Leaves time for a late or second announcement, which would change the count.
        Driver.Seconds(4);

        var model = boss.GetSkeletonAnimationWrapper()!.Skeleton;
        Assert.Equal((announcements, true, 0f, true), (falls, model.IsActive, model.Dissolve, PresenterOf(boss).Body.IsActive));
    }

    [Theory]
    [InlineData(11630)]
    [InlineData(10330)]
    public void WhoIsRevivedRisesWhenTheHitLands(int skillId)
    {
        StartBattle(ThreeEnemies);
        PlayUntilInput();
        var fallen = Battle.TeamList.First(hero => hero != Actor);
        var figure = fallen.GetSkeletonAnimationWrapper()!.Skeleton;
        Fell(fallen);
        var before = ShownHp();
        var hasLanded = false;
        using var landing = Messenger.Subscribe<SkillEmitMessage>(_ => hasLanded = true);

        Force(skillId, () => fallen);
        Assert.True(fallen.IsAlive);
        // The data has already changed, but the displayed HP has to wait for the hit.
        Assert.Equal(before, ShownHp()); // One of the skills heals the others, too.
        // Stops at whichever comes first, so a figure that rose too early would leave hasLanded
        // false.
        PlayUntil(() => hasLanded || figure.IsActive || PresenterOf(fallen).Body.IsActive, "the hit");
        Driver.Frames();

        Assert.Equal((true, true, true), (hasLanded, figure.IsActive, PresenterOf(fallen).Body.IsActive));
        Assert.Equal(Battle.TeamList.Select(hero => hero.Data.NowHp), ShownHp());

        static int[] ShownHp() => [.. Battle.TeamList.Select(hero => hero.ShownHp)];
    }

    [Fact]
    public void WhoRisesAndFallsWithinOneFrameIsSeenToFallAgain()
    {
        StartBattle(ThreeEnemies);
        PlayUntilInput();
        var enemy = Battle.EnemyList[0];
        Fell(enemy);

        // No frame runs before the next fall, so the display may never have seen the enemy alive
        // in between.
        enemy.Resurrection(100);
        Fell(enemy);

        // Passes if this wait comes to an end, which a fall left unfinished would prevent.
        Run(Battle.Stage!.WaitForFalls);
    }

    [Fact]
    public void ParticlesThatLoadAfterTheirStatusIsGoneAreDropped()
    {
        StartBattle(ThreeEnemies);
        var (kept, dropped) = (Battle.EnemyList[0].GetSkeletonAnimationWrapper()!, Battle.EnemyList[1].GetSkeletonAnimationWrapper()!);

        kept.ShowParticles("confetti");
        // Disposed at once, before the particles have had frames in which to load.
        dropped.ShowParticles("confetti").Dispose();
        Driver.Frames(10);

        Assert.NotNull(kept.Skeleton.Object.Find<ParticleEmitter>());
        Assert.Null(dropped.Skeleton.Object.Find<ParticleEmitter>());
    }

    [Fact]
    public void IconsOfStatusesAndActionsThatAreOverDoNotPileUp()
    {
        EnsureStarted();
        // The fixed seed makes the chances repeatable. It is set after the game has started and
        // before the battle draws on it.
        BattleChance.Source = new Random(1);
        StartBattle(ManyStatuses);
        var hero = Battle.TeamList[0];
        var (mostAtOnce, statuses) = (0, new HashSet<object>());

        while (Battle.NowTurn.Value < 10)
        {
            Driver.Frames();
            var shown = hero.Data.NowOwnEffectReact.Where(StatusIcon.IsShown).ToList();
            statuses.UnionWith(shown);
            mostAtOnce = Math.Max(mostAtOnce, shown.Count);
            if (Battle.NowAttackCharacter is { AwaitsCommand: true })
            {
                // Healing both sides keeps the battle undecided long enough for many statuses to
                // come and go.
                Array.ForEach(Battle.GetLivingCharacters(), character => character.Data.ForceHeal(100));
                UseSkill(0);
            }

            Assert.Null(Battle.Failure ?? (object?)Battle.End);
        }

        const int strips = 3;
        var actions = InScene<BattleOrderView>().Object.FindAll<BattleOrderIcon>(includeHidden: true);
        // Each combatant may have at most one icon per strip, hidden ones included.
        Assert.InRange(actions.Count, 1, strips * Battle.GetAllCharacter().Length);
        // Icons have to be reused: if five statuses passed but only two were shown together, two
        // icons are the limit.
        Assert.InRange(PresenterOf(hero).Object.FindAll<StatusIcon>(includeHidden: true).Count, 1, mostAtOnce);
        // Makes sure that reuse was needed. Otherwise the limit above would prove nothing.
        Assert.True(statuses.Count > mostAtOnce);
    }

    [Theory]
    [InlineData(ThreeEnemies, true)]
    [InlineData(WithoutDetails, false)]
    public void ATapOnACombatantOpensItsDetailsUnlessTheFightForbidsIt(int questId, bool opens)
    {
        StartBattle(questId);
        PlayUntilInput();
        var enemy = Battle.EnemyList[1];

        Driver.TapAt(GameDriver.ScreenPoint(PresenterOf(enemy).DetailButton!.Object));
        Driver.Seconds(1);

        // The enemy's second skill name stands for the details window, so it must be visible
        // exactly when the fight allows details.
        Assert.Equal(opens, Driver.Sees(enemy.Skill.HeroSkills[1].SkillName));
    }
}
