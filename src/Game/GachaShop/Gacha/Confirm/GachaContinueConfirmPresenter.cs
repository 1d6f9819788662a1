namespace Quillfen.Game.Gacha;

/// <summary>Closes the windows of the last draw; the lobby then opens the next.</summary>
public abstract class GachaContinueConfirmPresenter : GachaConfirmPresenterBase
{
    public void Initialization(int gachaId, GachaPrice price) => Ask(GameText.Get("UI_SEARCH_AGAIN"), gachaId, price, () =>
        WindowMessage.CreateDestroyAllWindowMessage(SceneName, new() { ["gachaId"] = gachaId, ["priceId"] = price.PriceId }).Publish());
}
