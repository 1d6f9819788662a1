/*
 * Shows a weapon's level, HP, attack and damage decrease for a given level and form.
 * Initialization draws the present state without change colours; Draw can also show a state not
 * yet bought, which it colours by comparing it with the weapon through IsChangePWParam.
 */
using SkiaSharp;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>A weapon's level and its three values, as they are or as they would become.</summary>
public sealed class PWPowerUpStatusView : Component
{
    [Fill(Optional = true)] public Text? NowLv { get; set; }
    [Fill] public ParallelWeaponParameterView HpParameter { get; set; } = null!;
    [Fill] public ParallelWeaponParameterView AtkParameter { get; set; } = null!;
    [Fill] public ParallelWeaponParameterView DecreaseDamageParameter { get; set; } = null!;

    public SKColor UpColor { get; set; } = Theme.Current.Color("value.up");

    public SKColor DownColor { get; set; } = Theme.Current.Color("value.down");

    public void Initialization(UserHeroCard card) => Draw(card, card.ParallelWeapon.Level, card.ParallelWeapon.Form, dontColorChange: true);

    public void Draw(UserHeroCard card, int nextLevel, ParallelWeaponForm form, bool dontColorChange)
    {
        var change = new IsChangePWParam(card.ParallelWeapon, nextLevel, form);
        // The highest level is tested first, so it is red even when it is also a rise, and even
        // when dontColorChange is set, which governs only the three rows.
        NowLv?.Value = nextLevel == ParallelWeaponExpMaster.MaxLevel ? $"<color=red>{nextLevel}</color>"
            : change.LvIsChange == ParamChange.Up ? $"<color=orange>{nextLevel}</color>"
            : $"{nextLevel}";

        ParallelWeaponParameter next = new(form, nextLevel), most = new(form, ParallelWeaponExpMaster.MaxLevel);
        DrawRow(HpParameter, card.Parameter.HP, next.Hp, most.Hp, change.HpIsChange);
        DrawRow(AtkParameter, card.Parameter.Attack, next.Attack, most.Attack, change.AtkIsChange);
        // The hero's own share is 0 here, so the total equals what the weapon adds.
        DrawRow(DecreaseDamageParameter, 0, next.DecreaseDamage, most.DecreaseDamage, change.DefIsChange);

        // An own value of 1000 with 50 added gives the row 1050, 1000 and 50, next to the most
        // that this form can add.
        void DrawRow(ParallelWeaponParameterView row, int own, int added, int max, ParamChange rowChange) =>
            row.SetValues(own + added, own, added, max, GetColor(rowChange, dontColorChange));
    }

    /// <summary>
    /// Null means no colour tag, so unchanged values keep the look of their text field.
    /// </summary>
    public SKColor? GetColor(ParamChange change, bool dontColorChange) =>
        dontColorChange || change == ParamChange.None ? null : change == ParamChange.Up ? UpColor : DownColor;
}
