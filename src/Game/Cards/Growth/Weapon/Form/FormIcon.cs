namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>The button of one form, with the number of its items that the player holds.</summary>
public sealed class FormIcon : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text ValueText { get; set; } = null!;
    [Fill] public SceneObject NowSelecting { get; set; } = null!;

    /// <summary>Marks the form that the weapon has.</summary>
    [Fill] public SceneObject NowEquipping { get; set; } = null!;

    public ParallelWeaponForm Form { get; set; }

    public void Draw(UserItem item, UserHeroCard hero)
    {
        NowEquipping.ActiveSelf = Form == hero.ParallelWeapon.Form;
        ValueText.Value = $"×{item.Value:N0}";
        ValueText.Color = item.Value > 0 ? null : Theme.Current.Color("cherry");
    }

    protected override void OnCreated()
    {
        Button.OnTap(this, () => Messenger.Publish(new FormSelectMessage(Form)));
        Messenger.Receive<FormSelectMessage>().Subscribe(message => NowSelecting.ActiveSelf = message.Form == Form).AddTo(this);
    }
}

/// <summary>A form's button was tapped.</summary>
public sealed record FormSelectMessage(ParallelWeaponForm Form);
