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
        ExecuteButton.Button.OnTap(this, () => DrawOrOffer(price, draw));
        Redraw();
    }

    public void Redraw()
    {
        var price = ExecuteButton.Price!;
        ExecuteButton.DrawEnabled(IsPaid);
        LackMark.ActiveSelf = !price.CanPay() && !IsPaid;
        DrawBalance(price, spent: price.CanPay() ? price.Price : 0);
    }

    protected virtual void DrawBalance(GachaPrice price, int spent) => Balance.Draw(price.CurrencyId, spent);

    private void DrawOrOffer(GachaPrice price, Action draw)
    {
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
