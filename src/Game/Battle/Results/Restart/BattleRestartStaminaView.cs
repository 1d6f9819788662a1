namespace Quillfen.Game.Battle;

/// <summary>The stamina that the finished run leaves; red when it is too little for one more.</summary>
public sealed class BattleRestartStaminaView : Component
{
    [Fill] public Text StaminaValue { get; set; } = null!;
    [Fill] public Slider StaminaSlider { get; set; } = null!;

    public void Draw(BattleRestartController restart)
    {
        var (remaining, max) = restart.CalculateNowStamina();
        StaminaSlider.Max = max;
        StaminaSlider.Value = Math.Min(remaining, max);
        StaminaValue.Value = remaining < restart.Quest.NeedStamina
            ? FormattableString.Invariant($"<color=\"red\">{remaining}</color>/{max}")
            : FormattableString.Invariant($"{remaining}/{max}");
    }
}
