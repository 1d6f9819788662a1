/*
 * Fills the confirmation window and runs the restart behind its button. Initialization creates the
 * controller that Draw and the button both read, so it must come first. A tap, or a recovery that
 * brings enough stamina, takes the same path: relogin, price check, notices, then the restart.
 */
using Quillfen.Game.Quest;
using Quillfen.Game.UI.View;

namespace Quillfen.Game.Battle;

/// <summary>Shows what the next run costs and what the player will have for it, and starts it.</summary>
public sealed class BattleRestartPresenter : Component
{
    private BattleRestartController _restart = null!;

    [Fill] public Button RestartButton { get; set; } = null!;
    [Fill] public Toggle IsSkipSetting { get; set; } = null!;
    [Fill] public BattleRestartStaminaView Stamina { get; set; } = null!;
    [Fill] public UserItemView TicketView { get; set; } = null!;
    [Fill] public Text ResourceText { get; set; } = null!;

    public void Initialization(int questId, List<Reward> rewards)
    {
        var quest = QuestMaster.Find(questId) ?? throw new ArgumentException($"There is no quest {questId}", nameof(questId));
        _restart = new BattleRestartController(quest, rewards);
        IsSkipSetting.SetSilently(UserProfile.IsSkipBattleRestartConfirmWindow);
        Draw();
        // The task lasts at least ThrottleSeconds, even when a check ends the tap at once.
        RestartButton.OnTap(this, () => Task.WhenAll(OnClickRestartButton(), Delay(BattleRestartController.ThrottleSeconds)));
        Messenger.Receive<StaminaHealMessage>().Handle(this, _ =>
        {
            // After too small a recovery the stamina window is still open.
            Draw();
            return _restart.HasStamina ? OnClickRestartButton() : Task.CompletedTask;
        });
    }

    private void Draw()
    {
        var quest = _restart.Quest;
        var costs = new List<string>();
        Stamina.Object.ActiveSelf = quest.NeedStamina > 0;
        if (quest.NeedStamina > 0)
        {
            Stamina.Draw(_restart);
            costs.Add(Line(GameText.Get("UI_STAMINA"), quest.NeedStamina));
        }

        // Only one kind of ticket is shown, and the event ticket comes first when the quest needs
        // any.
        var ticket = UserItem.Find(quest.NeedEventTicket > 0 ? ItemMaster.EV_QUEST_TICKET_ID : ItemMaster.QUEST_TICKET_ID);
        // With 5 held, 1 rewarded and 2 needed, remaining is 4: the finished run is paid, the next
        // one is not.
        var (remaining, need) = _restart.CalculateItem(ticket.ItemId);
        TicketView.Object.ActiveSelf = need > 0;
        if (need > 0)
        {
            TicketView.Draw(ticket, remaining).Forget();
            costs.Add(Line(ticket.Name, need));
        }

        ResourceText.Value = costs.Count > 0 ? string.Join("<br>", costs) : GameText.Get("UI_RESTART_FREE");
    }

    private static string Line(string name, int amount) => FormattableString.Invariant($"{name}：{amount}");

    private async Task OnClickRestartButton()
    {
        await UserAPIConnector.ReloginUser().EndWith(this);
        // A tap after a change only redraws; the check also stores the new price, so the next tap
        // goes on.
        if (_restart.TakeNewPrice())
        {
            Draw();
            return;
        }

        if ((_restart.FindNotice(SceneName) ?? _restart.FindStaminaNotice(SceneName)) is { } notice)
        {
            notice.Publish();
            return;
        }

        // Saved only once the checks have passed, so a toggle changed before a refused tap isn't
        // kept.
        UserProfile.IsSkipBattleRestartConfirmWindow = IsSkipSetting.IsOn;
        await _restart.RestartQuest(this);
    }
}
