/*
 * Gives both record cube stores a back button, which clears the scene's windows, and a switch
 * button, which clears them and opens the other store. Subclasses say through CreateOtherWindow
 * which store that is.
 */
namespace Quillfen.Game.Shop;

/// <summary>One of the two stores of the record cubes, which replace each other on the stack.</summary>
public abstract class RecordCubeWindow : StoreWindow
{
    public const int RecordCubeId = ItemIds.RecordCube;
    public const int RecordCubePurchaseStoreId = 3;
    public const int RecordCubeExchangeStoreId = 4;

    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public Button SwitchButton { get; set; } = null!;

    protected abstract WindowMessage CreateOtherWindow();

    protected override void OnCreated()
    {
        BackButton.OnTap(this, CloseAll);
        SwitchButton.OnTap(this, Switch);
    }

    private void CloseAll() => WindowMessage.CreateDestroyAllWindowMessage(SceneName).Publish();

    private void Switch()
    {
        var other = CreateOtherWindow();
        // Published after the other window's message, this would ask for that window's removal
        // too.
        CloseAll();
        other.PublishWithOverlay();
    }
}
