/*
 * Draws the gauge and its numbers when the stamina changes, and the countdown on each tick of the
 * clock. Both are also drawn once at the start.
 */
using System.Globalization;

namespace Quillfen.Game.Home;

/// <summary>Shows the stamina for quests and when it will be full again.</summary>
public sealed class StaminaDrawer : Component
{
    [Fill] public Gauge Slider { get; set; } = null!;
    [Fill] public Text NowStamina { get; set; } = null!;
    [Fill] public Text RepairAtText { get; set; } = null!;

    protected override void OnStarted()
    {
        SetStamina();
        DrawRepairAt();
        UserStamina.Instance?.NowStaminaSubject.Subscribe(_ => SetStamina()).AddTo(this);
        WallClock.Instance.NowReactive.Subscribe(_ => DrawRepairAt()).AddTo(this);
    }

    private void SetStamina()
    {
        if (UserStamina.Instance is { } stamina)
        {
            // The division is done in floats, so 30 of 120 gives 0.25, and a maximum of 0 divides
            // by 1.
            Slider.Value = stamina.NowStamina / (float)Math.Max(1, stamina.MaxStamina);
            NowStamina.Value = string.Create(CultureInfo.InvariantCulture, $"{stamina.NowStamina}/{stamina.MaxStamina}");
        }
    }

    private void DrawRepairAt()
    {
        var stamina = UserStamina.Instance;
        // Missing stamina counts as full, which hides the countdown. So does stamina above the
        // maximum.
        var isFull = stamina is null || stamina.NowStamina >= stamina.MaxStamina;
        RepairAtText.Object.ActiveSelf = !isFull;
        if (!isFull && stamina!.RepairAt - WallClock.Instance.NowUTC is { } rest)
        {
            // Rounded up to whole seconds, so 59.2 seconds left reads 00:01:00 and the text
            // carries no fractions.
            var seconds = TimeSpan.FromSeconds(Math.Ceiling(rest.TotalSeconds));
            RepairAtText.Value = GameText.Get("UI_REPAIR_AT", seconds.ToString("c"));
        }
    }
}
