namespace Quillfen.Game.Gacha.Model;

/// <summary>The gachas of the lobby's pages, and the one on screen.</summary>
public sealed class GachaListDisplayModel
{
    /// <summary>In the order of the pages.</summary>
    public List<GachaData> NowOpenGachas { get; private set; } = [];

    /// <summary>Null in an empty lobby.</summary>
    public GachaData? NowSelectGachaData { get; private set; }

    public void SetGachaDatas(List<GachaData> gachas) => NowOpenGachas = gachas;

    public void SetNowSelectGacha(GachaData? gacha) => NowSelectGachaData = gacha;

    /// <summary>Whether the pages must be built anew. A change of order alone is no change.</summary>
    public bool IsChangeGachas(List<GachaData> gachas) => !SortedIds(NowOpenGachas).SequenceEqual(SortedIds(gachas));

    /// <summary>Takes newer records of the same gachas, each for the page that already shows its poster.</summary>
    public void Refresh(List<GachaData> gachas) =>
        NowOpenGachas = NowOpenGachas.ConvertAll(shown => gachas.First(gacha => gacha.GachaId == shown.GachaId));

    private static IEnumerable<int> SortedIds(List<GachaData> gachas) => gachas.Select(gacha => gacha.GachaId).Order();
}
