using Quillfen.Game.Quest;

namespace Quillfen.Game.Questselect;

/// <summary>Offers the items that restore stamina. When it was opened for a quest, that starts as soon as the stamina suffices.</summary>
public sealed class StaminaWindow : WindowBase
{
    private readonly List<(HealStaminaBanner Row, ItemMaster Item)> _rows = [];
    private QuestMaster? _quest;

    /// <summary>
    /// Stamina that the player still holds but cannot spend: before a restart, the cost of the run that has just been won.
    /// </summary>
    private int _owed;

    [Fill] public Template StaminaBanner { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public Text Shortage { get; set; } = null!;

    private static int HeldStamina => UserStamina.Instance?.NowStamina ?? 0;

    private int NowStamina => HeldStamina - _owed;

    /// <summary>Without a quest any recovery will do, so one of each item is offered.</summary>
    private int Missing => _quest is null ? 1 : _quest.NeedStamina - NowStamina;

    /// <summary>How many of an item make up for the missing stamina; at least one.</summary>
    public static int GetItemValue(int needHealStamina, int healValue) => Math.Max(1, (needHealStamina + healValue - 1) / healValue);

    public override void Initialization(WindowMessage message)
    {
        _quest = QuestMaster.Find(message.Read("questId", 0));
        _owed = _quest is null ? 0 : HeldStamina - message.Read("nowStamina", HeldStamina);
        foreach (var item in ItemMaster.GetHealStaminaItem().Where(HasRow))
        {
            var row = StaminaBanner.Create<HealStaminaBanner>(InstantiateArea);
            row.Button.OnTap(this, () => Use(item));
            _rows.Add((row, item));
        }

        Draw();
        UserStamina.Instance?.NowStaminaSubject.Subscribe(_ => Draw()).AddTo(this);
        OpenWindowAction().Forget();
    }

    // Free stones share the row of the paid ones.
    private static bool HasRow(ItemMaster item) => item.ItemId != HealStaminaBanner.FreeStoneId && item.GetStaminaRepairValue() > 0;

    private void Draw()
    {
        Shortage.Value = _quest is null
            ? GameText.Get("UI_STAMINA_NOW", NowStamina)
            : GameText.Get(Missing > 0 ? "UI_STAMINA_SHORT" : "UI_STAMINA_ENOUGH", NowStamina, _quest.NeedStamina, TimeByWaiting());
        foreach (var (row, item) in _rows)
        {
            row.Draw(item, CountOf(item), isNeeded: Missing > 0);
        }
    }

    /// <summary>When the quest can be played without any item.</summary>
    private string TimeByWaiting() =>
        JapanTime.Format(WallClock.Instance.NowUTC + (UserStamina.Instance?.GetTimeFor(Missing) ?? default), "H:mm");

    private int CountOf(ItemMaster item) =>
        item.ItemId == HealStaminaBanner.StoneId ? 1 : GetItemValue(Missing, item.GetStaminaRepairValue());

    private async Task Use(ItemMaster item)
    {
        // The last missing point may have come back by itself just now.
        if (Missing > 0)
        {
            await UserAPIConnector.RepairStamina(new Dictionary<UserItem, int> { [PaymentFor(item)] = CountOf(item) }).EndWith(this);
            Messenger.Publish(new StaminaHealMessage());
        }

        Draw();
        if (_quest is null)
        {
            Close();
        }
        else if (Missing <= 0)
        {
            // The quest was chosen before this window opened, also whether to play it or to read its story.
            Messenger.Publish(new QuestStartMessage(_quest.QuestId));
        }
    }

    private static UserItem PaymentFor(ItemMaster item) =>
        item.ItemId == HealStaminaBanner.StoneId && UserItem.Find(HealStaminaBanner.FreeStoneId) is { Value: > 0 } free
            ? free
            : UserItem.Find(item.ItemId);
}
