/*
 * Writes one summed effect as a number followed by the word for increase or decrease. EffectKind
 * picks the wording and must be set before SetAmount runs; BoostItemUsePresenter also reads it to
 * decide which boost to sum.
 */
namespace Quillfen.Game.Quest.BoostItem;

public enum BoostItemEffectKind
{
    Atk = 0,
    HP = 1,
    TakenDamage = 2,
}

/// <summary>One line of what the chosen boost items add up to.</summary>
public sealed class BoostItemEffectBannerPresenter : Component
{
    [Fill] public Text EffectName { get; set; } = null!;
    [Fill] public Text EffectAmount { get; set; } = null!;

    public BoostItemEffectKind EffectKind { get; set; }

    /// <summary>0 hides the line.</summary>
    public void SetAmount(int amountValue)
    {
        // The direction is in the word, not the sign: a damage total of 10 is passed as 10.
        var (name, direction) = EffectKind switch
        {
            BoostItemEffectKind.Atk => ("UI_ATK", "UI_INCREASE"),
            BoostItemEffectKind.HP => ("UI_HP", "UI_INCREASE"),
            _ => ("UI_TAKEN_DAMAGE", "UI_DECREASE"),
        };
        Object.ActiveSelf = amountValue != 0;
        EffectName.Value = GameText.Get(name);
        EffectAmount.Value = $"{amountValue} {GameText.Get(direction)}";
    }
}
