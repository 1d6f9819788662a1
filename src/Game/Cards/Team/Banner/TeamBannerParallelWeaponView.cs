/*
 * Shows the level, form name, form icon and ribbon of a hero's weapon. Draw and Disable both set
 * all four, so nothing stays from the weapon shown before.
 */
namespace Quillfen.Game.TeamEdit;

/// <summary>The form of a hero's weapon, and its level on a ribbon.</summary>
public class TeamBannerParallelWeaponView : Component
{
    private const string BlankIcon = "ui_icon_stance_blank";
    private const string BlankRibbon = "ui_shape_ribbon_PWform_00";

    [Fill] public Text PwLv { get; set; } = null!;
    [Fill] public Image FormIcon { get; set; } = null!;
    [Fill] public Text FormName { get; set; } = null!;
    [Fill] public Image Ribbon { get; set; } = null!;
    [Fill] public string NormalRibbon { get; set; } = "";
    [Fill] public string MaxRibbon { get; set; } = "";

    public void Draw(UserParallelWeapon? weapon)
    {
        // The pattern fails for null as well as for a level of 0, and both show dashes.
        if (weapon is not { Level: >= 1 })
        {
            Disable();
            return;
        }

        var form = ParallelWeaponFormMaster.Find(weapon.Form);
        PwLv.SetNumber(weapon.Level);
        // A form without a record still gets its level and ribbon, with an empty name and the
        // blank icon; the ribbon depends on the level alone.
        DrawForm(form?.FormName ?? "", form?.IconResource ?? BlankIcon, weapon.IsMaxLevel ? MaxRibbon : NormalRibbon);
    }

    public void Disable()
    {
        PwLv.Value = "---";
        DrawForm("", BlankIcon, BlankRibbon);
    }

    private void DrawForm(string name, string icon, string ribbon)
    {
        FormName.Value = name;
        ResourceLoader.AsyncSpriteLoad(FormIcon, icon, this, neverUnload: true);
        ResourceLoader.AsyncSpriteLoad(Ribbon, ribbon, this, neverUnload: true);
    }
}
