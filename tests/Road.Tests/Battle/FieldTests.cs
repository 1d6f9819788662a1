using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

public sealed class FieldTests : BattleScreenTest
{
    private const int ThreeEnemies = 101003;
    private const int BossAmongOthers = 101006;

    [Fact]
    public void AnEnemyStandsMirroredAtThePlaceForItsNumber()
    {
        StartBattle(ThreeEnemies);

        var model = Battle.EnemyList[1].GetSkeletonAnimationWrapper()!.Skeleton.Place;
        Assert.Equal((new Vector2(-1, 0.25f), new Vector2(-1, 1)), (model.WorldPosition, model.Scale));
        Assert.Equal(new Vector2(-117, -101), PresenterOf(Battle.EnemyList[1]).Place.Position);
    }

    [Fact]
    public void TheBarTurnsYellowBelowHalfAndItsTrailFollowsLater()
    {
        StartBattle(ThreeEnemies);
        var presenter = PresenterOf(Battle.TeamList[0]);
        presenter.Enabled = false;
        var bar = presenter.HPBar!;

        bar.Show(100, 100);
        bar.Show(50, 100);
        Assert.False(bar.IsLow);
        bar.Show(49, 100);
        Assert.True(bar.IsLow);

        Driver.Seconds(0.45);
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
        Driver.Seconds(4);

        var model = boss.GetSkeletonAnimationWrapper()!.Skeleton;
        Assert.Equal((announcements, true, 0f, true), (falls, model.IsActive, model.Dissolve, PresenterOf(boss).Body.IsActive));
    }

    [Fact]
    public void ParticlesThatLoadAfterTheirStatusIsGoneAreDropped()
    {
        StartBattle(ThreeEnemies);
        var (kept, dropped) = (Battle.EnemyList[0].GetSkeletonAnimationWrapper()!, Battle.EnemyList[1].GetSkeletonAnimationWrapper()!);

        kept.ShowParticles("confetti");
        dropped.ShowParticles("confetti").Dispose();
        Driver.Frames(10);

        Assert.NotNull(kept.Skeleton.Object.Find<ParticleEmitter>());
        Assert.Null(dropped.Skeleton.Object.Find<ParticleEmitter>());
    }

    private BattleCharacterPresenter PresenterOf(BattleCharacter character) => InScene<BattleField>().PresenterOf(character)!;
}
