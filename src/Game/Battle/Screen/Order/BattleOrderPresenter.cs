/*
 * Routes the order model's announcements to the bar's view. While a turn runs, IsRunning sends
 * them to a re-sort of the strips in place. Otherwise a turn is changing: the next order fills the
 * hidden strip, and the current order moves the strips down.
 */
namespace Quillfen.Game.Battle;

/// <summary>Keeps the order bar in step with the battle's order model.</summary>
public sealed class BattleOrderPresenter : Component, IBattleView
{
    [Fill] public BattleOrderView BattleOrderView { get; set; } = null!;

    public async Task Prepare(BattleDataHolder battle)
    {
        // Awaited before subscribing, because Load creates the strips that the handlers below use.
        await BattleOrderView.Load(battle.GetAllCharacter());
        var model = battle.BattleOrderModel;
        model.OrderSubject.Subscribe(ShowOrder).AddTo(this);
        model.NextOrderSubject.Subscribe(ShowNextOrder).AddTo(this);
        model.ChangeListSubject.Subscribe(BattleOrderView.RemoveIcon).AddTo(this);
        Messenger.Subscribe<CharacterDeathMessage>(message => BattleOrderView.RemoveIconFromAllInfo(message.DeathCharacter), Object);
    }

    private void ShowOrder(OrderAnnouncement announcement)
    {
        if (announcement.IsRunning)
        {
            BattleOrderView.SortNowIcon(announcement.Order);
        }
        else
        {
            BattleOrderView.SetTurnFirstCharacter(announcement.Order);
        }
    }

    private void ShowNextOrder(OrderAnnouncement announcement)
    {
        if (announcement.IsRunning)
        {
            BattleOrderView.SortNextIcon(announcement.Order);
        }
        else
        {
            // Has to come before ShowOrder's turn change, which makes the hidden strip the next
            // one.
            BattleOrderView.AddNextTurnNextCharacter(announcement.Order);
        }
    }
}
