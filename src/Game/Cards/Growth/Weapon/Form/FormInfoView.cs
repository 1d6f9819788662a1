namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>What a form is good for: its description and its three grades.</summary>
public sealed class FormInfoView : Component
{
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public PWStatusFeatureElementDrawer ElementDrawer { get; set; } = null!;

    public static string GetDescription(ParallelWeaponForm form) => ParallelWeaponFormMaster.Find(form)?.Description ?? "";

    public Task Draw(ParallelWeaponForm form)
    {
        Description.Value = GetDescription(form);
        return ElementDrawer.Draw(form);
    }
}
