namespace Quillfen.Game.Home;

/// <summary>Shows on the button that opens the choice of the reception character whether there is one.</summary>
public sealed class HomeCharacterChangeButton : Component
{
    /// <summary>The button's marks with and without a reception character.</summary>
    [Fill] public SceneObject ChangeButtonEnable { get; set; } = null!;
    [Fill] public SceneObject ChangeButtonDisable { get; set; } = null!;

    protected override void OnEnabled()
    {
        ChangeButtonEnable.ActiveSelf = UserHomeCharacter.Instance.StockId != 0;
        ChangeButtonDisable.ActiveSelf = !ChangeButtonEnable.ActiveSelf;
    }
}
