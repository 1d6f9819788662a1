using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.UI;

/// <summary>Sorts and filters ids, splits them into rows and is the data source of a recycling list.</summary>
public class GridScrollerController : Component, IListSource
{
    /// <summary>The id of the "remove" cell, which clears the current selection.</summary>
    private const int RemoveCell = 0;

    private readonly Subject<Unit> _dataChanged = new();

    /// <summary>Defaults to the list on the same object.</summary>
    [Fill(Optional = true)] public RecyclingList Scroller { get; set; } = null!;

    /// <summary>The number of ids per row.</summary>
    public int GroupCellNum { get; set; } = 4;

    /// <summary>The height of a row.</summary>
    public float CellSize { get; set; } = 30;

    [Fill(Optional = true)] public Template? HeroIconObject { get; set; }
    [Fill(Optional = true)] public Template? SidekickIconObject { get; set; }
    [Fill(Optional = true)] public Template? EquipSkillObject { get; set; }

    /// <summary>The current row template.</summary>
    public Template? Cellview { get; private set; }

    /// <summary>The ids of each row.</summary>
    public Dictionary<int, List<int>> GridDictionary { get; private set; } = [];

    public Dictionary<FilterKind, ISelectorFilter> Filters { get; private set; } = [];

    public ISelectorSort? Sort { get; private set; }

    public bool DisplayBonus { get; private set; }

    /// <summary>The ids that the filters have left; the "remove" cell doesn't count.</summary>
    public int ShownCount { get; private set; }

    public Observable<Unit> DataChanged => _dataChanged;

    /// <summary>Replaces the data and keeps the scroll position.</summary>
    /// <param name="isRemovable">
    /// Puts the "remove" cell first, regardless of sort and filters.
    /// </param>
    public void SetData(
        List<int> data, IconType type, Dictionary<FilterKind, ISelectorFilter> filters, ISelectorSort? sort,
        bool sortIsAscend, bool isRemovable, bool displayBonus)
    {
        Filters = filters;
        Sort = sort;
        GridDictionary = [];
        DisplayBonus = displayBonus;
        Cellview = GetRowTemplate(type);
        var ids = Order(data, sort, sortIsAscend).Where(id => IsShown(id, type)).ToList();
        ShownCount = ids.Count;
        var rows = (isRemovable ? ids.Prepend(RemoveCell) : ids).Chunk(GroupCellNum);
        foreach (var (index, row) in rows.Index())
        {
            GridDictionary[index] = [.. row];
        }

        Scroller.Show(this);
        _dataChanged.OnNext(Unit.Default);
    }

    public virtual int GetNumberOfCells(RecyclingList list) => GridDictionary.Count;

    public virtual float GetCellViewSize(RecyclingList list, int dataIndex) => CellSize;

    /// <summary>Sets the scroll position and makes the list recalculate its layout.</summary>
    public virtual void ResetPosition(float position)
    {
        Scroller.Resize();
        Scroller.ScrollPosition = position;
    }

    public virtual CellView? GetCellView(RecyclingList list, int dataIndex, int cellIndex)
    {
        var view = list.Take(Cellview!);
        if (view is GridCellView row)
        {
            DrawRow(row, GridDictionary[dataIndex]);
        }
        else
        {
            Log.Error("cell_is_null");
        }

        return view;
    }

    protected override void OnCreated()
    {
        Scroller ??= Object.Get<RecyclingList>()!;
        _dataChanged.AddTo(this);
    }

    protected virtual void DrawRow(GridCellView row, List<int> ids) => row.SetData(ids, Filters, IconInfo.GetInfoType(Sort));

    private Template? GetRowTemplate(IconType type) => type switch
    {
        IconType.Hero => HeroIconObject,
        IconType.Sidekick => SidekickIconObject,
        IconType.Skill => EquipSkillObject,
        IconType.None => Cellview,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    // Descending is the exact reverse of ascending, so ties are reversed too.
    private static IEnumerable<int> Order(List<int> data, ISelectorSort? sort, bool isAscending)
    {
        var ordered = sort?.Sort(data) ?? [.. data];
        return isAscending ? ordered : ordered.AsEnumerable().Reverse();
    }

    private bool IsShown(int id, IconType type)
    {
        if (type != IconType.Hero)
        {
            return !Filters.Values.Any(filter => filter.Filtering(id));
        }

        return UserHeroCard.FindInAnyRank(id) is { } card && !Filters.Values.Any(filter => filter.Filtering(card));
    }
}
