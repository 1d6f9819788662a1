/*
 * Builds a poster and a dot for each gacha in the cached list, then redraws everything below the
 * posters whenever the scroll reports another page. Posters, dots and the model's list share one
 * index, the page number, so the three are always replaced together. Initialization has to finish
 * first: until then OnEnableAction does nothing, and GachaWindow holds back its call to SetIndex.
 * After that, OnEnableAction either rebuilds the pages or refreshes them in place, and both ways
 * end in DrawPage, which also sets the gacha that the exchange button uses.
 */
using Quillfen.Game.Event;
using Quillfen.Game.Gacha.Model;
using Quillfen.Game.Startup;
using Quillfen.Game.UI;

namespace Quillfen.Game.Gacha;

/// <summary>The lobby: one poster for each open gacha, and below it the tools, holdings and draw buttons of the one on screen.</summary>
public sealed class GachaPresenter : Component
{
    private const string RatesPath = "/api/gacha/probs/";

    private readonly List<GachaBannerView> _banners = [];
    private readonly List<Toggle> _dots = [];

    /// <summary>Everything that needs a gacha.</summary>
    [Fill] public SceneObject Canvas { get; set; } = null!;
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;
    [Fill] public InfiniteScroll Scroll { get; set; } = null!;
    [Fill] public Template GachaBanner { get; set; } = null!;
    [Fill] public SceneObject ToggleArea { get; set; } = null!;
    [Fill] public Template ToggleBase { get; set; } = null!;
    [Fill] public WebViewButton ProbDetailButton { get; set; } = null!;
    [Fill] public WebViewButton CharacterDetailButton { get; set; } = null!;
    [Fill] public Button CharacterExchangeButton { get; set; } = null!;
    [Fill] public HelpPresenter HelpPresenter { get; set; } = null!;
    [Fill] public GachaHoldingsView Holdings { get; set; } = null!;
    [Fill] public GachaPointPresenter PointPresenter { get; set; } = null!;
    [Fill] public GachaDrawButtons DrawButtons { get; set; } = null!;

    public GachaListDisplayModel DisplayModel { get; } = new();

    public bool IsInitialized { get; private set; }

    /// <summary>When the request for the list is given up, the lobby is empty.</summary>
    public async Task Initialization()
    {
        await ServerDataCacher.GetGachaList(reload: false).EndWith(this).IgnoreCancel();
        await CreateGachaBanner(ServerDataCacher.GetCachedGachaList());
        // Subscribed after the pages are built, so that a reported index finds its gacha in the
        // model.
        Scroll.NowDisplayOriginalyIndex.Subscribe(DrawPage).AddTo(this);
        // Set last, because it ends the wait in GachaWindow.OpenSpecifiedGacha, which then turns
        // the scroll.
        IsInitialized = true;
    }

    /// <summary>Follows the cached list. The page on screen stays unless a gacha has come or gone.</summary>
    public void OnEnableAction()
    {
        if (!IsInitialized)
        {
            return;
        }

        var gachas = ServerDataCacher.GetCachedGachaList();
        if (DisplayModel.IsChangeGachas(gachas))
        {
            // A rebuild goes back to the first page. It isn't awaited, so the posters may still be
            // loading when the window is in use.
            CreateGachaBanner(gachas).Forget();
            return;
        }

        // Keeps the page order even if the new list is sorted differently, so the Zip below still
        // pairs each banner with its own gacha. The check above has ensured that each shown id is
        // in the new list; a missing one would make Refresh throw.
        DisplayModel.Refresh(gachas);
        foreach (var (banner, gacha) in _banners.Zip(DisplayModel.NowOpenGachas))
        {
            banner.DrawGachaPointCount(gacha);
        }

        // The index hasn't changed, so the page is redrawn by hand to bring holdings, prices and
        // draw count up to date.
        DrawPage(Scroll.NowDisplayOriginalyIndex.Value);
    }

    public void SetIndex(int gachaId)
    {
        // FindIndex gives -1 for a gacha that isn't open, and the pattern then fails.
        if (DisplayModel.NowOpenGachas.FindIndex(gacha => gacha.GachaId == gachaId) is >= 0 and var page)
        {
            // Turn takes a distance, not a target: from page 3 to page 1 it is -2.
            Scroll.Turn(page - Scroll.NowDisplayOriginalyIndex.Value);
        }
    }

    protected override void OnCreated() => CharacterExchangeButton.OnTap(this, OnClickCharacterExchangeButton);

    /// <summary>The pages stand at once; the task ends when their pictures have loaded.</summary>
    private Task CreateGachaBanner(List<GachaData> gachas)
    {
        _banners.DestroyAndClear();
        _dots.DestroyAndClear();
        _banners.AddRange(gachas.Select(_ => GachaBanner.Create<GachaBannerView>(Scroll.Content.Object)));
        _dots.AddRange(gachas.Select(_ => ToggleBase.Create<Toggle>(ToggleArea)));
        // Must come before DrawPage, which looks the gacha up in the model.
        DisplayModel.SetGachaDatas(gachas);
        Scroll.Initialization(_banners.ConvertAll(banner => banner.Object));
        DrawPage(0);
        return Task.WhenAll(_banners.Zip(gachas, (banner, gacha) => banner.Draw(gacha)));
    }

    private void DrawPage(int page)
    {
        // Null when the index is outside the list, as page 0 is when no gacha is open. The lobby
        // then shows its empty message, and the rest of the drawing is skipped.
        var gacha = DisplayModel.NowOpenGachas.ElementAtOrDefault(page);
        DisplayModel.SetNowSelectGacha(gacha);
        Canvas.ActiveSelf = gacha is not null;
        EmptyMessage.ActiveSelf = gacha is null;
        if (gacha is null)
        {
            return;
        }

        for (var index = 0; index < _dots.Count; index++)
        {
            _dots[index].IsOn = index == page;
        }

        DrawTools(gacha);
        Holdings.DrawHaveValue(gacha);
        PointPresenter.DrawPointValue(gacha.DrawCount);
        PointPresenter.Title.Value = GameText.Get(gacha.HavingLimit ? "UI_GACHA_POINT_NOW" : "UI_GACHA_SO_FAR");
        DrawButtons.Draw(gacha);
    }

    private void DrawTools(GachaData gacha)
    {
        ProbDetailButton.Object.ActiveSelf = gacha.IsShowProbs;
        // For gacha 12 the address ends in /api/gacha/probs/12. It is set even while the button is
        // hidden.
        ProbDetailButton.SetUrl(DomainInformationHolder.GameServerUrl + RatesPath + gacha.GachaId);
        CharacterDetailButton.Object.ActiveSelf = gacha.InfoUrl.Length > 0;
        CharacterDetailButton.SetUrl(gacha.InfoUrl);
        CharacterExchangeButton.Object.ActiveSelf = gacha.HavingLimit;
        HelpPresenter.SetOverrideHelpWindow(gacha.TutorialAddress);
    }

    private void OnClickCharacterExchangeButton()
    {
        // Reads the selection at the time of the tap, so the window opens for the page then on
        // screen.
        if (DisplayModel.NowSelectGachaData is { HavingLimit: true } gacha)
        {
            WindowMessage.CreateGachaCharacterExchangeWindow(SceneName, gacha).Publish();
        }
    }
}
