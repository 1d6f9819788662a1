using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

public class OrderTests : BattleTest
{
    private BattleOrderModel Order => Battle.BattleOrderModel;

    [Fact]
    public void The_fastest_acts_first_and_who_waits_last()
    {
        int[] agilities = [50, 200, 120, 90, 120];
        var heroes = agilities.Select(agility => Hero(agility: agility)).ToArray();
        Use(heroes[1], heroes[1], Status("Wait", null, Target.Own));

        Order.DecideOrder();

        Assert.Equal([2, 4, 3, 0, 1], Order.BattleOrder.Select(hero => hero.BattleId));
    }

    [Fact]
    public void An_extra_action_before_the_first_decision_joins_the_whole_turn()
    {
        var (slow, fast) = (Hero(agility: 50), Hero(agility: 90));
        Battle.Send(new AddOrderMessage(slow));
        Battle.Send(new AddOrderMessage(slow));

        Order.DecideOrder();

        Assert.Equal([fast, slow, slow], Order.BattleOrder);
    }

    [Fact]
    public void An_extra_action_in_the_last_action_still_belongs_to_the_turn()
    {
        var (slow, _) = (Hero(agility: 50), Hero(agility: 90));
        Act();
        Battle.Send(new AddOrderMessage(Act()));

        Assert.True(Order.ExistUnActedCharacter());
        Assert.Same(slow, Act());
        Assert.False(Order.ExistUnActedCharacter());
    }

    [Fact]
    public void The_fallen_lose_all_their_actions()
    {
        var (hero, fallen) = (Hero(), Hero(agility: 200));
        Order.DecideOrder();
        Battle.Send(new AddOrderMessage(fallen));
        fallen.Data.ChangeHp(1000, null);
        fallen.Data.ApplyTemporaryHp();

        Assert.Same(hero, Order.DecideOrder());
        Assert.Equal([hero], Order.BattleOrder);
    }

    [Fact]
    public void An_aimed_skill_shows_the_order_that_it_would_make()
    {
        var (actor, slowed, other) = (Hero(agility: 200), Enemy(agility: 120), Enemy(agility: 100));
        OrderAnnouncement shown = default;
        using var watching = Order.OrderSubject.Subscribe(order => shown = order);
        Order.Subscribe();
        Battle.Send(new AddOrderMessage(slowed));
        Order.DecideOrder();
        var skill = new BattleSkill(Skill(Target.Enemy, Status("ChangeAgi", new { value = -30 })), actor, 0, null);

        Messenger.Publish(new TargetMessage(skill, slowed, actor));
        Assert.Equal([actor, other, slowed, slowed], shown.Order);

        Messenger.Publish(TargetMessage.Empty);
        Assert.Equal([actor, slowed, slowed, other], shown.Order);
    }

    private BattleCharacter Act()
    {
        var actor = Order.DecideOrder();
        Battle.Send(new RemoveOrderMessage(actor));
        return actor;
    }
}
