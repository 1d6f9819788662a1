namespace Quillfen.Game.UI;

public enum CellViewType
{
    Cell = 0,
    Header = 1,
    Footer = 2,
}

/// <summary>One row of a list that is divided into sections.</summary>
public abstract class CellViewData
{
    public abstract CellViewType GetCellViewType();
}

public sealed class GridCellData(List<int> ids) : CellViewData
{
    /// <summary>Empty for the placeholder row of a section without cards.</summary>
    public List<int> Ids { get; } = ids;

    public override CellViewType GetCellViewType() => CellViewType.Cell;
}

public sealed class Header(string text) : CellViewData
{
    public string HeaderText { get; } = text;

    public override CellViewType GetCellViewType() => CellViewType.Header;
}

public sealed class Footer(string text) : CellViewData
{
    public string FooterText { get; } = text;

    public override CellViewType GetCellViewType() => CellViewType.Footer;
}

/// <summary>A section: its header title, footer title and ordered cards.</summary>
public sealed record HeaderFooterCellSummary(string HeaderTitle, string FooterTitle, List<int> CellData);

public static class CellViewDataFactory
{
    /// <param name="gridCount">The number of cards per row.</param>
    public static List<CellViewData> CreateHeaderFooterData(
        IEnumerable<HeaderFooterCellSummary> allData, int gridCount) =>
    [
        .. allData.SelectMany(section => new CellViewData[] { new Header(section.HeaderTitle) }
            .Concat(CreateGridCellData(section.CellData, gridCount))
            .Append(new Footer(section.FooterTitle))),
    ];

    /// <summary>A section without cards gets one placeholder row.</summary>
    public static List<GridCellData> CreateGridCellData(List<int> gridData, int gridCount) => gridData.Count == 0
        ? [CreateGridCellData(gridData)]
        : [.. gridData.Chunk(gridCount).Select(row => CreateGridCellData([.. row]))];

    public static GridCellData CreateGridCellData(List<int> gridData) => new(gridData);
}
