namespace Quillfen.Game.Home;

/// <summary>Opens the choice of the reception character, and shows whether there is one.</summary>
public sealed class HomeCharacterChangeButton : Component
{
    public const string ChangeWindow = "HomeCharacterChangeWindow";

    [Fill] public Button ChangeButton { get; set; } = null!;

    /// <summary>The button's marks with and without a reception character.</summary>
    [Fill] public SceneObject ChangeButtonEnable { get; set; } = null!;
    [Fill] public SceneObject ChangeButtonDisable { get; set; } = null!;

    protected override void OnEnabled()
    {
        ChangeButtonEnable.ActiveSelf = UserHomeCharacter.Instance.StockId != 0;
        ChangeButtonDisable.ActiveSelf = !ChangeButtonEnable.ActiveSelf;
    }

    protected override void OnStarted() => ChangeButton.OnTap(this, () => WindowMessage.CreateOpenWindow(SceneName, ChangeWindow).Publish());
}
