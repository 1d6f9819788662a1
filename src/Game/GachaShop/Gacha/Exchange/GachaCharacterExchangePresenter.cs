/*
 * Creates one banner per limited character and keeps them, so that a later Redraw can refresh the
 * same rows.
 */
namespace Quillfen.Game.Gacha;

/// <summary>The collected draws, and one row for each character that they can buy.</summary>
public sealed class GachaCharacterExchangePresenter : Component
{
    private List<GachaCharacterExchangeBanner> _banners = [];

    [Fill] public GachaPointPresenter PointPresenter { get; set; } = null!;
    [Fill] public SceneObject ScrollContents { get; set; } = null!;
    [Fill] public Template BannerInstance { get; set; } = null!;

    public Task Initialization(GachaData gacha)
    {
        PointPresenter.DrawPointValue(gacha.DrawCount);
        _banners = gacha.LimitCharacters.ConvertAll(_ => BannerInstance.Create<GachaCharacterExchangeBanner>(ScrollContents));
        // Zip pairs by position: the banners were made from this list, so each gets its own
        // character.
        return Task.WhenAll(_banners.Zip(gacha.LimitCharacters, (banner, character) => banner.DrawBanner(character)));
    }

    /// <summary>
    /// Takes only the draw count from the given gacha; the rows keep their first characters.
    /// </summary>
    public void Redraw(GachaData gacha)
    {
        PointPresenter.DrawPointValue(gacha.DrawCount);
        _banners.ForEach(banner => banner.Redraw());
    }
}
