/*
 * Checks who enters when Battle.EmitSubCharacter.EmitMessages() fills empty places, and what a
 * reserve brings along. The usual course is to create reserves, let somebody fall, and then emit.
 * Effects given to a reserve are held back until it enters, which IsWaitingForHit shows.
 */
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

        // The fallen stays in the list and the reserve is added behind, so both share one
        // PositionId and list order says nothing about who is standing.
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
        // Back on his feet before the places are filled, so his is not free. The second Death() of
        // the other hero must not open a second place either: one reserve enters and one keeps
        // waiting.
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

        // Comes after the reserve has taken the position; reviving the fallen now would put two
        // living characters in one place.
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

        // The wound dates from before the figure existed, so no change of HP will tell the figure
        // about it. Entering and subscribing again has to pass on the present state.
        reserve.SetMainPosition(0);
        reserve.Animation.Model = figure;
        reserve.Subscribe();

        Assert.True(figure.IsDamaged);
    }

    [Fact]
    public void WhatASkillGaveAReserveCountsWhenItEnters()
    {
        var (healer, fallen, reserve) = (Hero(attack: 200), Hero(), Reserve());
        // On entry the heal adds 100% of the healer's attack, 600 + 200 = 800, and the status
        // raises the reserve's attack to 150% of 1000.
        SetHp(reserve, 600);
        Use(healer, healer,
            Once("Heal", new { value = 100 }, Target.SubTeamAll),
            Status("MultipleAttack", new { value = 150 }, Target.SubTeamAll));
        Fall(fallen);

        Battle.EmitSubCharacter.EmitMessages();

        Assert.Equal((800, 1500), (reserve.Data.NowHp, reserve.Data.GetModifiedAtk()));
        Assert.False(reserve.Data.IsWaitingForHit);
    }

    [Fact]
    public void EverySkillRollsAnewForAReserve()
    {
        var (giver, reserve) = (Hero(), Reserve());
        var cheer = Once("Heal", null, Target.SubTeamAll);
        cheer.Prob = 50;
        BattleChance.Source = new Rolls(90);

        // The roll of 90 defeats the chance of 50. The same effect object is then used again and
        // must take hold, so a failed roll may not be remembered beyond its skill.
        Use(giver, giver, cheer);
        Assert.False(reserve.Data.IsWaitingForHit);

        Use(giver, giver, cheer);
        Assert.True(reserve.Data.IsWaitingForHit);
    }

    /// <summary>
    /// Creates a reserve with 1000 HP and 1000 attack. Reserves enter in the order in which they
    /// are added here.
    /// </summary>
    private BattleCharacter Reserve(bool isEnemy = false)
    {
        var record = Record(1000, 1000, 100, 0, Element.None, []);
        var reserve = new BattleCharacter(record, 4, isSub: true, isEnemy, isBoss: false);
        Battle.AddReserve(reserve);
        return reserve;
    }

    /// <summary>
    /// Takes HP to 0 before calling Death(), so that the character is already without HP when his
    /// death is handled.
    /// </summary>
    private static void Fall(BattleCharacter character)
    {
        SetHp(character, 0);
        character.Death();
    }
}
