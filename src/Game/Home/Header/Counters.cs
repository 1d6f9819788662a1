/*
 * Keeps number texts in step with the player's stock. The components subscribe once in OnStarted,
 * to the ReactiveValue of an item or to the stamina and the clock, and tie the subscription to
 * themselves with AddTo. StaminaDrawer redraws its gauge when the stamina changes and its
 * countdown when the clock does.
 */
using System.Globalization;

namespace Quillfen.Game.Home;

/// <summary>The sparks that the player has, paid and free together.</summary>
public sealed class EtherDrawer : Component
{
    public const int EtherId = 1;
    public const int FreeEtherId = 2;

    [Fill]
    public Text EtherValue { get; set; } = null!;

    protected override void OnStarted()
    {
        // Either kind can change alone, so both are watched and each change redraws the sum: 30
        // paid and 120 free show 150.
        UserItem.Find(EtherId).ReactiveValue.Subscribe(_ => Draw()).AddTo(this);
        UserItem.Find(FreeEtherId).ReactiveValue.Subscribe(_ => Draw()).AddTo(this);
    }

    private void Draw() => EtherValue.SetNumber(UserItem.Find(EtherId).Value + UserItem.Find(FreeEtherId).Value, "0");
}

/// <summary>The sparks that the player did not pay for.</summary>
public sealed class FreeEtherDrawer : Component
{
    [Fill]
    public Text EtherValue { get; set; } = null!;

    protected override void OnStarted() => UserItem.Find(EtherDrawer.FreeEtherId).ReactiveValue
        .Subscribe(value => EtherValue.SetNumber(value, "0")).AddTo(this);
}

/// <summary>Shows how many of one item the player owns.</summary>
public class MenuItemDrawer : Component
{
    [Fill]
    public Text ItemValueText { get; set; } = null!;

    /// <summary>
    /// Has to be set before OnStarted, which looks the item up once.
    /// </summary>
    [Fill]
    public int ItemId { get; set; }

    protected override void OnStarted() =>
        UserItem.Find(ItemId).ReactiveValue.Subscribe(value => ItemValueText.SetNumber(value, "0")).AddTo(this);
}

/// <summary>Shows the stamina for quests and when it will be full again.</summary>
public sealed class StaminaDrawer : Component
{
    [Fill]
    public Gauge Slider { get; set; } = null!;

    [Fill]
    public Text NowStamina { get; set; } = null!;

    [Fill]
    public Text RepairAtText { get; set; } = null!;

    protected override void OnStarted()
    {
        // Both are drawn at once, so the display doesn't depend on when the sources first report.
        SetStamina();
        DrawRepairAt();
        UserStamina.Instance?.NowStaminaSubject.Subscribe(_ => SetStamina()).AddTo(this);
        WallClock.Instance.NowReactive.Subscribe(_ => DrawRepairAt()).AddTo(this);
    }

    private void SetStamina()
    {
        if (UserStamina.Instance is { } stamina)
        {
            // A maximum of 0 is raised to 1 to avoid dividing by zero. The cast keeps the
            // fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
            Slider.Value = stamina.NowStamina / (float)Math.Max(1, stamina.MaxStamina);
            NowStamina.Value = string.Create(CultureInfo.InvariantCulture, $"{stamina.NowStamina}/{stamina.MaxStamina}");
        }
    }

    private void DrawRepairAt()
    {
        var stamina = UserStamina.Instance;
        // A missing stamina record counts as full, and so does stamina above the maximum; both
        // hide the countdown.
        var isFull = stamina is null || stamina.NowStamina >= stamina.MaxStamina;
        RepairAtText.Object.ActiveSelf = !isFull;
        if (!isFull && stamina!.RepairAt - WallClock.Instance.NowUTC is { } rest)
        {
            // Rounded up to whole seconds, because the "c" format would append any fraction: 59.2
            // seconds left show as 00:01:00.
            var seconds = TimeSpan.FromSeconds(Math.Ceiling(rest.TotalSeconds));
            RepairAtText.Value = string.Format(
                CultureInfo.InvariantCulture, TextBundle.Instance.GetText("UI_REPAIR_AT"), seconds.ToString("c"));
        }
    }
}
