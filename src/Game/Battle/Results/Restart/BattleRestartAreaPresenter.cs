/*
 * Offers another run straight from the result window, or hides itself when the quest is unknown or
 * can't be restarted. A tap logs the user in again, redraws a changed price and then publishes the
 * first notice or window that applies. The run starts from here only when the confirmation is
 * skipped and nothing stands in the way.
 */
using Quillfen.Game.Quest;

namespace Quillfen.Game.Battle;

/// <summary>The result window's button for one more run.</summary>
public sealed class BattleRestartAreaPresenter : Component
{
    private BattleRestartController _restart = null!;

    [Fill] public Button RestartButton { get; set; } = null!;
    [Fill] public SceneObject Price { get; set; } = null!;
    [Fill] public Text NeedStamina { get; set; } = null!;

    public void Initialization(List<Reward> rewards, int questId)
    {
        // The running quest event's CanRestart decides; the quest's own is asked only when that
        // gives null.
        if (QuestMaster.Find(questId) is not { } quest || !(BattleDataHolder.Instance.BattleQuestEvent?.CanRestart ?? quest.CanRestart))
        {
            Object.ActiveSelf = false;
            return;
        }

        _restart = new BattleRestartController(quest, rewards);
        DrawPrice();
        RestartButton.OnTap(this, () => Task.WhenAll(OnClickRestartButton(), Delay(BattleRestartController.ThrottleSeconds)));

        // Otherwise the confirmation window is open and takes the message.
        if (UserProfile.IsSkipBattleRestartConfirmWindow)
        {
            Messenger.Receive<StaminaHealMessage>().Where(_ => _restart.HasStamina).Handle(this, _ => OnClickRestartButton());
        }
    }

    private void DrawPrice()
    {
        Price.ActiveSelf = _restart.Quest.NeedStamina > 0;
        NeedStamina.SetNumber(_restart.Quest.NeedStamina);
    }

    private async Task OnClickRestartButton()
    {
        await UserAPIConnector.ReloginUser().EndWith(this);
        // A new price ends the tap only when no confirmation follows, since otherwise the next
        // window shows it.
        if (_restart.TakeNewPrice())
        {
            DrawPrice();
            if (UserProfile.IsSkipBattleRestartConfirmWindow)
            {
                return;
            }
        }

        // Stamina is checked here only without the confirmation, whose own button checks it.
        var obstacle = _restart.FindNotice(SceneName) ?? (UserProfile.IsSkipBattleRestartConfirmWindow
            ? _restart.FindStaminaNotice(SceneName)
            : WindowMessage.CreateBattleRestartWindowMessage(SceneName, _restart.Quest.QuestId, _restart.Rewards));
        if (obstacle is not null)
        {
            obstacle.Publish();
            return;
        }

        await _restart.RestartQuest(this);
    }
}
