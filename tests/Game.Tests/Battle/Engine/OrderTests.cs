/*
 * Checks who acts when, and what the order display shows. DecideOrder sorts the characters and
 * returns the next actor, Add and RemoveOrderMessage change the actions that are left, and
 * OrderSubject announces the result to watchers. After Order.Subscribe a TargetMessage makes the
 * model announce the order that an aimed skill would bring about, and TargetMessage.Empty brings
 * back the real one. Those tests keep the latest announcement in a local variable and compare it.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

public class OrderTests : BattleTest
{
    private BattleOrderModel Order => Battle.BattleOrderModel;

    [Fact]
    public void AnAnnouncedOrderStaysAsItWas()
    {
        var (first, second) = (Hero(agility: 200), Hero());
        IReadOnlyList<BattleCharacter> announced = [];
        using var bar = Battle.BattleOrderModel.OrderSubject.Subscribe(announcement => announced = announcement.Order);
        Battle.BattleOrderModel.DecideOrder();

        // The removal comes after the announcement. If the model handed out its own working list,
        // the first hero would vanish from what was already announced.
        Battle.Send(new RemoveOrderMessage(first));

        Assert.Equal([first, second], announced);
    }

    [Fact]
    public void TheFastestActsFirstAndWhoWaitsLast()
    {
        int[] agilities = [50, 200, 120, 90, 120];
        var heroes = agilities.Select(agility => Hero(agility: agility)).ToArray();
        Use(heroes[1], heroes[1], Status("Wait", null, Target.Own));

        Order.DecideOrder();

        // The hero with 200 waits and so comes last. The two with 120 keep the order in which they
        // joined, 2 before 4, followed by 90 and 50.
        Assert.Equal([2, 4, 3, 0, 1], Order.BattleOrder.Select(hero => hero.BattleId));
    }

    [Fact]
    public void AnExtraActionBeforeTheFirstDecisionJoinsTheWholeTurn()
    {
        var (slow, fast) = (Hero(agility: 50), Hero(agility: 90));
        // Two requests before any order exists leave the slow hero with two actions in all, not
        // three, and must not cost the fast one its own.
        Battle.Send(new AddOrderMessage(slow));
        Battle.Send(new AddOrderMessage(slow));

        Order.DecideOrder();

        Assert.Equal([fast, slow, slow], Order.BattleOrder);
    }

    [Fact]
    public void AnExtraActionInTheLastActionStillBelongsToTheTurn()
    {
        var (slow, _) = (Hero(agility: 50), Hero(agility: 90));
        Act();
        // Act runs before the message is built, so the order is already empty when the extra
        // action arrives. It must prolong this turn and not start a new one, in which the faster
        // hero would act first.
        Battle.Send(new AddOrderMessage(Act()));

        Assert.True(Order.ExistUnActedCharacter());
        Assert.Same(slow, Act());
        Assert.False(Order.ExistUnActedCharacter());
    }

    [Fact]
    public void TheFallenLoseAllTheirActions()
    {
        var (hero, fallen) = (Hero(), Hero(agility: 200));
        Order.DecideOrder();
        // Gives the fallen a second action, so that the check covers more than the removal of a
        // single entry.
        Battle.Send(new AddOrderMessage(fallen));
        SetHp(fallen, 0);

        Assert.Same(hero, Order.DecideOrder());
        Assert.Equal([hero], Order.BattleOrder);
    }

    [Fact]
    public void WhoComesBackToLifeHasOneActionInTheNextTurn()
    {
        var (fallen, actor, enemy) = (Hero(agility: 50), Hero(agility: 90), Enemy(agility: 200));
        Act();
        Battle.SetNowAttackCharacter(Order.DecideOrder());
        SetHp(fallen, 0);
        new TurnEndCheckState().StartState();
        // The next turn is decided while the fallen has no HP and therefore no place in it. Coming
        // back afterwards must add one action, placed by agility, and leave the others as they
        // are.
        Order.TurnEndDecideNextOrder();
        fallen.Resurrection(100);

        Order.DecideOrder();

        Assert.Equal([enemy, actor, fallen], Order.BattleOrder);
    }

    [Theory]
    [InlineData(120, 100, -30, "actor other slowed slowed", "actor slowed slowed other")]
    [InlineData(-20, -30, -5, "actor slowed slowed other", "actor slowed slowed other")]
    public void AnAimedSkillShowsTheOrderThatItWouldMake(
        int agility, int others, int change, string aimed, string real)
    {
        // In the first case the change takes the slowed one from 120 to below the other's 100, and
        // both of its actions move back together. In the second, agilities are negative, and -5 is
        // too little to drop from -20 behind -30.
        var (actor, slowed, other) = (Hero(agility: 200), Enemy(agility: agility), Enemy(agility: others));
        var shown = "";
        using var watching = Order.OrderSubject.Subscribe(order => shown = string.Join(' ', order.Order.Select(
            character => character == actor ? "actor" : character == slowed ? "slowed" : "other")));
        Order.Subscribe();
        Battle.Send(new AddOrderMessage(slowed));
        Order.DecideOrder();
        var skill = new BattleSkill(Skill(Target.Enemy, Status("ChangeAgi", new { value = change })), actor, 0, null);

        Messenger.Publish(new TargetMessage(skill, slowed, actor));
        Assert.Equal(aimed, shown);

        // With nothing aimed at, the real order must return, untouched by the preview.
        Messenger.Publish(TargetMessage.Empty);
        Assert.Equal(real, shown);
    }

    /// <summary>With the held status alone the quickened one has 130, with the new one alone 150, and with both 180.</summary>
    [Theory]
    [InlineData(false, 2, 0, 2)]
    [InlineData(false, 5, 0, 3)]
    [InlineData(true, 5, 0, 1)]
    [InlineData(true, 5, 100, 3)]
    public void AnAimedSkillMayRenewAStatusAddToItOrComeToNothing(bool stacks, int heldTurns, int resistance, int place)
    {
        // The others have 200, 170 and 140. A held status of 2 turns gives way to the new one of
        // 3, which makes 150 and place 2. One of 5 turns stays, which makes 130 and place 3.
        // Stacked they make 180 and place 1, and full resistance leaves 130.
        var (actor, quickened, status) = (Hero(agility: 200), Hero(agility: 100), StatusId(StatusType.Buff));
        Hero(agility: 140);
        Hero(agility: 170);
        IReadOnlyList<BattleCharacter> shown = [];
        using var watching = Order.OrderSubject.Subscribe(announcement => shown = announcement.Order);
        Order.Subscribe();
        Use(actor, quickened, Quicken(30, heldTurns));
        // Comes after the held status, because a resistance of 100 would otherwise keep that one
        // away too.
        Use(actor, quickened, Status("RegistBuff", new { value = resistance }));
        Order.DecideOrder();
        var skill = new BattleSkill(Skill(Target.Team, Quicken(50, 3)), actor, 0, null);

        Messenger.Publish(new TargetMessage(skill, quickened, actor));
        var aimed = shown;
        // Now the skill is really used, and the order announced next must match the preview.
        Use(actor, quickened, Quicken(50, 3));
        Messenger.Publish(TargetMessage.Empty);

        Assert.Equal(place, aimed.ToList().IndexOf(quickened));
        Assert.Equal(aimed, shown);

        // The held and the new status share one StatusId, so they meet as the same status; stacks
        // decides whether they may add up.
        SkillEffectTiming Quicken(int value, int turns) =>
            Status("ChangeAgi", new { value }, Target.Team, turns, change: record =>
                (record.StatusId, record.CanDuplicate) = (status, stacks));
    }

    [Fact]
    public void WhoeverActsIsShownFirstEvenIfAnotherHasBecomeFaster()
    {
        var (actor, other) = (Hero(agility: 200), Hero(agility: 100));
        IReadOnlyList<BattleCharacter> shown = [];
        using var watching = Order.OrderSubject.Subscribe(announcement => shown = announcement.Order);
        Order.Subscribe();
        Order.DecideOrder();
        Use(other, other, Status("ChangeAgi", new { value = 200 }, Target.Own));
        // Secures the premise: if the other were not faster by now, the final check would pass
        // without proving anything.
        Assert.True(other.Data.GetModifiedAgi() > actor.Data.GetModifiedAgi());

        Messenger.Publish(TargetMessage.Empty);

        Assert.Equal([actor, other], shown);
    }

    [Fact]
    public void AimingAtRandomTargetsLeavesTheBattleItsLuck()
    {
        var (actor, enemy) = (Hero(agility: 200), Enemy());
        // A second enemy gives the random target something to choose between.
        Enemy();
        using var watching = Order.OrderSubject.Subscribe(_ => { });
        Order.Subscribe();
        Order.DecideOrder();
        var slowing = Status("ChangeAgi", new { value = -30 }, Target.EnemyRandom);
        // Set last, so that nothing in the preparation uses up the prepared roll. If the preview
        // drew from this source, the 7 would be gone before the final check asks for it.
        BattleChance.Source = new Rolls(7);

        Messenger.Publish(new TargetMessage(
            new BattleSkill(Skill(Target.Enemy, slowing), actor, 0, null), enemy, actor));

        Assert.Equal(7, BattleChance.Range(0, 10));
    }

    /// <summary>
    /// Plays one whole action as far as the order is concerned. Without the removal the same
    /// character would still be next in line.
    /// </summary>
    private BattleCharacter Act()
    {
        var actor = Order.DecideOrder();
        Battle.Send(new RemoveOrderMessage(actor));
        return actor;
    }
}
