namespace Quillfen.Game.Gacha;

/// <summary>One page of the lobby: a gacha's poster, its end, and the draws collected for an exchange.</summary>
public sealed class GachaBannerView : Component
{
    [Fill] public Image GachaBanner { get; set; } = null!;
    [Fill] public Text Term { get; set; } = null!;

    /// <summary>Shown in place of the term of a gacha that doesn't end.</summary>
    [Fill] public SceneObject NoTerm { get; set; } = null!;

    [Fill] public SceneObject LimitedMark { get; set; } = null!;
    [Fill] public Text GachaPointText { get; set; } = null!;

    /// <summary>Text keys. The format takes the name of the points, then their number.</summary>
    [Fill] public string SearchPointName { get; set; } = "";
    [Fill] public string PointFormat { get; set; } = "";

    public int GachaId { get; private set; }

    public Task Draw(GachaData gacha)
    {
        GachaId = gacha.GachaId;
        Term.Value = gacha.GetEndTermString();
        NoTerm.ActiveSelf = Term.Value.Length == 0;
        LimitedMark.ActiveSelf = !NoTerm.ActiveSelf;
        DrawGachaPointCount(gacha);
        return UniUtility.SetFigure(GachaBanner, gacha.GachaBanner, this);
    }

    public void DrawGachaPointCount(GachaData gacha)
    {
        GachaPointText.Object.ActiveSelf = gacha.HavingLimit;
        GachaPointText.Value = GameText.Get(PointFormat, GameText.Get(SearchPointName), gacha.DrawCount);
    }
}
