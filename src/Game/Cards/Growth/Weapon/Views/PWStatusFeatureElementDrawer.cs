namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Shows by three icons how strongly a weapon's form raises HP, attack and defence.</summary>
public sealed class PWStatusFeatureElementDrawer : Component
{
    [Fill] public Image HpIcon { get; set; } = null!;
    [Fill] public Image AtkIcon { get; set; } = null!;
    [Fill] public Image DefIcon { get; set; } = null!;

    /// <summary>The icon of each grade, from <see cref="ParallelWeaponParameterFeature.Upper1"/> upwards.</summary>
    [Fill] public List<AssetReference> IconSettings { get; set; } = [];
    [Fill] public AssetReference NoneIcon { get; set; } = null!;

    public Task Draw(ParallelWeaponForm form)
    {
        var row = ParallelWeaponFormMaster.Find(form);
        return Task.WhenAll(Draw(HpIcon, row?.HpFeature), Draw(AtkIcon, row?.AttackFeature), Draw(DefIcon, row?.DecreaseDamageFeature));
    }

    public AssetReference GetIconReference(ParallelWeaponParameterFeature feature) =>
        IconSettings.ElementAtOrDefault((int)feature - 1) is { IsValid: true } icon ? icon : NoneIcon;

    private Task Draw(Image icon, ParallelWeaponParameterFeature? feature) =>
        UniUtility.SetFigure(icon, GetIconReference(feature ?? ParallelWeaponParameterFeature.None).Address, this);
}
