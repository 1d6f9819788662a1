namespace Quillfen.Game.Gacha;

/// <summary>
/// The paying part of a confirmation: the holdings before and after, and the button that draws or offers what is missing.
/// </summary>
public class GachaExecuteButtonPresenter : Component
{
    private int _gachaId;

    [Fill] public GachaButtonPresenter ExecuteButton { get; set; } = null!;
    [Fill] public GachaBalanceView Balance { get; set; } = null!;

    /// <summary>Shown while the price can't be paid.</summary>
    [Fill] public SceneObject LackMark { get; set; } = null!;

    /// <summary>The answer to this draw was lost. It may have cost the player's last, and the button still brings its cards.</summary>
    private bool IsPaid => GachaAPIConnector.IsResultLost(_gachaId, ExecuteButton.Price!.PriceId);

    public void Initialization(int gachaId, GachaPrice price, Action draw)
    {
        _gachaId = gachaId;
        ExecuteButton.Initialization(price);
        ExecuteButton.Button.OnTap(this, () => DrawOrOffer(draw));
        Redraw();
    }

    public void Redraw()
    {
        FollowPrice();
        var price = ExecuteButton.Price!;
        ExecuteButton.DrawEnabled(IsPaid);
        LackMark.ActiveSelf = !price.CanPay() && !IsPaid;
        DrawBalance(price, spent: price.CanPay() ? price.Price : 0);
    }

    protected virtual void DrawBalance(GachaPrice price, int spent) => Balance.Draw(price.CurrencyId, spent);

    /// <summary>Since the question was opened, the player may have got an item that the server takes in place of sparks.</summary>
    private void FollowPrice()
    {
        var shown = ExecuteButton.Price!;
        if (!IsPaid && ServerDataCacher.FindGachaPrice(_gachaId, shown.PriceId) is { IsEther: false } now && !now.CostsTheSame(shown))
        {
            ExecuteButton.Initialization(now);
        }
    }

    /// <summary>The server takes the price its own records allow. Where that isn't the one on show, the player is asked anew.</summary>
    private async Task DrawOrOffer(Action draw)
    {
        if (MissedRecords.AreMissing && !IsPaid)
        {
            await StatusAPIConnector.Sync().EndWith(this);
        }

        var agreed = ExecuteButton.Price!;
        Redraw();
        var price = ExecuteButton.Price!;
        if (price != agreed)
        {
            return;
        }

        if (price.CanPay() || IsPaid)
        {
            draw();
        }
        else
        {
            WindowMessage.CreateGachaLackPopup(SceneName, price)?.Publish();
        }
    }
}
