namespace Quillfen.Game.Shop;

/// <summary>The store that takes record cubes.</summary>
public sealed class RecordCubeExchangeWindow : RecordCubeWindow
{
    protected override WindowMessage CreateOtherWindow() =>
        WindowMessage.CreateRecordCubePurchaseWindow(SceneName, RecordCubePurchaseStoreId);
}
