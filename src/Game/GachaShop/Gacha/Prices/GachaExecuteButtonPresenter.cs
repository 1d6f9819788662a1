namespace Quillfen.Game.Gacha;

/// <summary>
/// The paying part of a confirmation: the holdings before and after, and the button that draws or offers what is missing.
/// </summary>
public class GachaExecuteButtonPresenter : Component
{
    [Fill] public GachaButtonPresenter ExecuteButton { get; set; } = null!;
    [Fill] public GachaBalanceView Balance { get; set; } = null!;

    /// <summary>Shown while the price can't be paid.</summary>
    [Fill] public SceneObject LackMark { get; set; } = null!;

    public void Initialization(GachaPrice price, Action draw)
    {
        ExecuteButton.Initialization(price);
        ExecuteButton.Button.OnTap(this, () => DrawOrOffer(price, draw));
        Redraw();
    }

    public void Redraw()
    {
        var price = ExecuteButton.Price!;
        ExecuteButton.DrawEnabled();
        LackMark.ActiveSelf = !price.CanPay();
        DrawBalance(price, spent: price.CanPay() ? price.Price : 0);
    }

    protected virtual void DrawBalance(GachaPrice price, int spent) => Balance.Draw(price.CurrencyId, spent);

    private void DrawOrOffer(GachaPrice price, Action draw)
    {
        if (price.CanPay())
        {
            draw();
        }
        else
        {
            WindowMessage.CreateGachaLackPopup(SceneName, price)?.Publish();
        }
    }
}
