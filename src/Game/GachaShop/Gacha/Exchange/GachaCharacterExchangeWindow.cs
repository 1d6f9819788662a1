namespace Quillfen.Game.Gacha;

/// <summary>The characters that a gacha's collected draws can buy. It closes when the gacha has ended.</summary>
public sealed class GachaCharacterExchangeWindow : WindowBase
{
    [Fill] public GachaCharacterExchangePresenter Presenter { get; set; } = null!;

    public int GachaId { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        GachaId = message.Read<int>("gachaId");
        BeforeOpenWindow();
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        if (FindGachaData(await ServerDataCacher.GetGachaList(reload: false).EndWith(this)) is not { } gacha)
        {
            Close();
            return;
        }

        await Presenter.Initialization(gacha);
        OpenWindowAction().Forget();
    }

    public override void OnEnableAction(WindowMessage message) => Redraw().Forget();

    /// <summary>An exchange whose answer was lost may have used up draws, so the list is asked for then.</summary>
    private async Task Redraw()
    {
        await ServerDataCacher.GetGachaList(reload: false).EndWith(this).IgnoreCancel();
        if (FindGachaData(ServerDataCacher.GetCachedGachaList()) is { } gacha)
        {
            Presenter.Redraw(gacha);
        }
        else
        {
            Close();
        }
    }

    private GachaData? FindGachaData(List<GachaData> gachas) => gachas.Find(gacha => gacha.GachaId == GachaId);
}
