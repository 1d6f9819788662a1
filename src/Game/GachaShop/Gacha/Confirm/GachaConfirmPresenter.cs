/*
 * Asks under the gacha's own name; the draw action passes just the two ids on, and the timeline
 * window makes the draw.
 */
namespace Quillfen.Game.Gacha;

/// <summary>Opens the draw over its popup.</summary>
public abstract class GachaConfirmPresenter : GachaConfirmPresenterBase
{
    public void Initialization(GachaData gacha, GachaPrice price) => Ask(gacha.GachaName, gacha.GachaId, price, () =>
        WindowMessage.CreateGachaTimelineWindow(SceneName, gacha.GachaId, price.PriceId).PublishWithOverlay());
}
