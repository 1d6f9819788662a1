/*
 * Reads the two ids, hides the menu and has Draw send the request. A result becomes a model that
 * the emitter prepares before Play starts it; without one, the overlay is lowered and all windows
 * close. Play runs on after InitializationAsync has returned, and opens the next window when the
 * timelines have ended.
 */
namespace Quillfen.Game.Gacha;

/// <summary>Sends a draw, plays its timelines, and leads on to the greetings or the results.</summary>
public sealed class GachaTimelineWindow : WindowBase
{
    [Fill] public GachaTimelineEmitter Emitter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        var (gachaId, priceId) = (message.Read<int>("gachaId"), message.Read<int>("priceId"));
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, false));
        // The pattern matches a non-null pair only; the price is kept because Play chooses the
        // next window by its type.
        if (await Draw(gachaId, priceId) is not (var result, var price))
        {
            LoadingOverlay.Lower();
            WindowMessage.CreateDestroyAllWindowMessage(SceneName).Publish();
            return;
        }

        var model = new GachaTimelineModel(result);
        await Emitter.Initialization(model);
        Play(model, price).Forget();
    }

    /// <summary>Null when the draw has failed, or the gacha has ended since the player was asked.</summary>
    private async Task<(GachaResult, GachaPrice)?> Draw(int gachaId, int priceId)
    {
        try
        {
            // The price is looked up in the list first, and if it is not found no draw is sent.
            await ServerDataCacher.GetGachaList(reload: false).EndWith(this);
            return ServerDataCacher.FindGachaPrice(gachaId, priceId) is { } price
                ? (await GachaAPIConnector.ExecuteGacha(gachaId, priceId).EndWith(this), price)
                : null;
        }
        catch (NetworkCanceledException givenUp) when (givenUp.Operation != WebOperation.GoTitle)
        {
            return null;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "The draw of gacha {0} failed", gachaId);
            return null;
        }
    }

    private async Task Play(GachaTimelineModel model, GachaPrice price)
    {
        model.PlayNow.Value = true;
        await Until(() => model.CutinPlayState == TimelineModelBase.PlayState.Played);
        var result = model.Result;
        // Ten results with nine duplicates lead to the greetings, ten duplicates straight to the
        // results. A draw for friend points skips the greetings even with new cards.
        var greets = price.PriceType != GachaPriceType.FriendPoint && result.Results.Exists(entity => !entity.IsDuplicate);
        var next = greets
            ? WindowMessage.CreateGachaGreetingWindow(SceneName, result)
            : WindowMessage.CreateGachaResultListWindow(SceneName, result);
        next.PublishWithOverlay();
    }
}
