using Quillfen.Game.UI.View;

namespace Quillfen.Game.Shop;

/// <summary>The store that gives record cubes for the characters' own items.</summary>
public sealed class RecordCubePurchaseWindow : RecordCubeWindow
{
    [Fill(Optional = true)] public UserItemView? RecordCubeView { get; set; }

    protected override Task Draw(Store store) =>
        Task.WhenAll(base.Draw(store), RecordCubeView?.Draw(UserItem.Find(RecordCubeId)) ?? Task.CompletedTask);

    protected override WindowMessage CreateOtherWindow() =>
        WindowMessage.CreateRecordCubeExchangeWindow(SceneName, RecordCubeExchangeStoreId);
}
