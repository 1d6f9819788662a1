/*
 * Fills the weapon page from the card's weapon: texts are set at once, the status view gets the
 * whole card, and the returned task covers only what has to be loaded, the element drawing and the
 * form's icon.
 */
using Quillfen.Game.Powerup.ParallelWeapon;

namespace Quillfen.Game.Character.Detail;

/// <summary>A hero's weapon: its form, its level and what it adds.</summary>
public sealed class DetailParallelWeapon : Component
{
    [Fill] public Text ParallelWeaponLevel { get; set; } = null!;
    [Fill] public Text Form { get; set; } = null!;
    [Fill] public Image FormIcon { get; set; } = null!;
    [Fill] public PWPowerUpStatusView StatusView { get; set; } = null!;
    [Fill] public PWStatusFeatureElementDrawer ElementDrawer { get; set; } = null!;

    public Task Initialization(UserHeroCard card)
    {
        var weapon = card.ParallelWeapon;
        // Level and cap in one text: level 5 under a cap of 10 reads "5/10".
        ParallelWeaponLevel.Value = $"{weapon.Level}/{ParallelWeaponExpMaster.MaxLevel}";
        Form.Value = GameText.Get(weapon.Form.GetTextKey());
        StatusView.Initialization(card);
        return Task.WhenAll(ElementDrawer.Draw(weapon.Form), UniUtility.SetFigure(FormIcon, weapon.Form.GetIconAddress(), this));
    }
}
