namespace Quillfen.Game.Gacha;

/// <summary>
/// The lobby's five draw buttons. Those for which the gacha has a price are shown in the order of the price ids, the first
/// two large and the others on a flat row below. Each opens the confirmation of the price that it shows.
/// </summary>
public sealed class GachaDrawButtons : Component
{
    private const int LargeButtons = 2;

    private GachaData? _gacha;

    [Fill] public GachaButtonPresenter GachaButton1Time { get; set; } = null!;
    [Fill] public GachaButtonPresenter GachaButton10Time { get; set; } = null!;
    [Fill] public GachaButtonPresenter GachaButtonTicket { get; set; } = null!;
    [Fill] public GachaButtonPresenter GachaButtonFriend { get; set; } = null!;
    [Fill] public GachaButtonPresenter GachaButtonOtherItem { get; set; } = null!;
    [Fill] public SceneObject UpperRow { get; set; } = null!;
    [Fill] public SceneObject LowerRow { get; set; } = null!;

    /// <summary>Takes the place of an empty lower row.</summary>
    [Fill] public SceneObject Note { get; set; } = null!;

    private GachaButtonPresenter[] All => [GachaButton1Time, GachaButton10Time, GachaButtonTicket, GachaButtonFriend, GachaButtonOtherItem];

    /// <summary>Of two prices for one button, the later wins.</summary>
    public void Draw(GachaData gacha)
    {
        _gacha = gacha;
        Array.ForEach(All, button => button.Object.ActiveSelf = false);
        var offered = gacha.Prices.Where(price => ButtonOf(price) is not null).Reverse().DistinctBy(ButtonOf).Reverse().ToList();
        foreach (var (position, price) in offered.Index())
        {
            Show(ButtonOf(price)!, price, isLarge: position < LargeButtons);
        }

        Note.ActiveSelf = offered.Count <= LargeButtons;
    }

    protected override void OnCreated() => Array.ForEach(All, face => face.Button.OnTap(this, () => Confirm(face.Price!)));

    private GachaButtonPresenter? ButtonOf(GachaPrice price) => price switch
    {
        { IsEther: true } => price.DrawCount == 1 ? GachaButton1Time : GachaButton10Time,
        { PriceType: GachaPriceType.TicketGacha } => GachaButtonTicket,
        { PriceType: GachaPriceType.FriendPoint } => GachaButtonFriend,
        { PriceType: GachaPriceType.OtherItem } => GachaButtonOtherItem,
        _ => null,
    };

    private void Show(GachaButtonPresenter button, GachaPrice price, bool isLarge)
    {
        var row = isLarge ? UpperRow : LowerRow;
        button.Object.SetParent(row);
        button.Object.SiblingIndex = row.Children.Count - 1;
        button.Object.ActiveSelf = true;
        button.Layout.IsVertical = isLarge;
        button.Initialization(price);
    }

    private void Confirm(GachaPrice price) => (price switch
    {
        { IsEther: true } => WindowMessage.CreateEtherGachaConfirmMessage(SceneName, _gacha, price),
        { PriceType: GachaPriceType.FriendPoint } => WindowMessage.CreateFriendGachaConfirmMessage(SceneName, _gacha, price),
        _ => WindowMessage.CreateTicketGachaConfirmMessage(SceneName, _gacha, price),
    }).Publish();
}
