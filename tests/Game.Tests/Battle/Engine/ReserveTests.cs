using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Reserves take the places of the fallen when a turn starts.</summary>
public class ReserveTests : BattleTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AReserveJoinsItsOwnSide(bool isEnemy)
    {
        var (hero, enemy, reserve) = (Hero(), Enemy(), Reserve(isEnemy));
        Battle.StartEnemyCount = 1;
        var fallen = isEnemy ? enemy : hero;
        Fall(fallen);

        Battle.EmitSubCharacter.EmitMessages();

        Assert.Equal([fallen, reserve], Battle.GetOwnSide(fallen));
        Assert.Single(Battle.GetOtherSide(fallen));
        Assert.Equal((fallen.PositionId, false), (reserve.PositionId, reserve.IsSub));
    }

    [Fact]
    public void NobodyEntersWhereSomebodyStands()
    {
        var (hero, revived) = (Hero(), Hero());
        var (first, second) = (Reserve(), Reserve());
        Fall(revived);
        revived.Resurrection(50);
        Fall(hero);
        hero.Death();

        Battle.EmitSubCharacter.EmitMessages();

        Assert.Equal([hero, revived, first], Battle.TeamList);
        Assert.Equal([second], Battle.SubTeamList);
    }

    [Fact]
    public void WhosePlaceIsTakenDoesNotComeBack()
    {
        var (healer, fallen) = (Hero(), Hero());
        var reserve = Reserve();
        Fall(fallen);
        Battle.EmitSubCharacter.EmitMessages();

        Use(healer, fallen, Once("Ressurection", new { value = 50 }, Target.Team));

        Assert.False(fallen.IsAlive);
        Assert.Equal(fallen.PositionId, reserve.PositionId);
    }

    [Fact]
    public void AWoundedReserveShowsItsWoundsWhenItEnters()
    {
        var reserve = Reserve();
        SetHp(reserve, 100);
        reserve.Subscribe();
        var figure = new Figure();

        reserve.SetMainPosition(0);
        reserve.Animation.Model = figure;
        reserve.Subscribe();

        Assert.True(figure.IsDamaged);
    }

    private BattleCharacter Reserve(bool isEnemy = false)
    {
        var record = Record(1000, 1000, 100, 0, Element.None, []);
        var reserve = new BattleCharacter(record, 4, isSub: true, isEnemy, isBoss: false);
        Battle.AddReserve(reserve);
        return reserve;
    }

    private static void Fall(BattleCharacter character)
    {
        SetHp(character, 0);
        character.Death();
    }
}
