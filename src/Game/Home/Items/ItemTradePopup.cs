/*
 * Hands the item id from the message to the presenter, which does the drawing and the exchange,
 * and registers its Redraw with DrawAnewWithTrueRecords.
 */
namespace Quillfen.Game.Option;

/// <summary>Exchanges some of one item for coins.</summary>
public sealed class ItemTradePopup : WindowBase
{
    [Fill] public ItemTradePopupPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        DrawAnewWithTrueRecords(Presenter.Redraw);
        OpenWindowAction().Forget();
    }

    public override Task InitializationAsync(WindowMessage message) => Presenter.InitializationAsync(message.Read<int>("itemId"));
}
