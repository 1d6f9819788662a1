namespace Quillfen.Game.Gacha;

/// <summary>Pays with ether. Free ether is spent first, unless the price takes none. An item may come to pay in its place.</summary>
public sealed class EtherGachaExecuteButtonPresenter : GachaExecuteButtonPresenter
{
    [Fill] public GachaBalanceView FreeBalance { get; set; } = null!;

    protected override void DrawBalance(GachaPrice price, int spent)
    {
        if (!price.IsEther)
        {
            FreeBalance.Object.ActiveSelf = false;
            base.DrawBalance(price, spent);
            return;
        }

        var takesFree = price.PriceType == GachaPriceType.AllStoneGacha;
        var free = takesFree ? Math.Min(spent, UserItem.Find(ItemIds.FreeEther).Value) : 0;
        FreeBalance.Object.ActiveSelf = takesFree;
        FreeBalance.Draw(ItemIds.FreeEther, free);
        Balance.Draw(ItemIds.Ether, spent - free);
    }
}
