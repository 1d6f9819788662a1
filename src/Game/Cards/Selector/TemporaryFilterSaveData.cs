using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>Keeps the filters that the player sets in a filter window: the very objects that the lists use.</summary>
public abstract class TemporaryFilterSaveDataBase
{
    protected static readonly FilterKind[] HeroKinds =
    [
        FilterKind.HeroCardElementFilter, FilterKind.HeroCardRankFilter, FilterKind.HeroEventItemFilter,
        FilterKind.HeroSkillFilter, FilterKind.HeroBaseRarityFilter,
    ];

    protected static readonly FilterKind[] SidekickKinds =
        [FilterKind.SidekickRankFilter, FilterKind.SidekickEventItemFilter, FilterKind.SidekickSkillFilter];

    private readonly Dictionary<FilterKind, ISelectorFilter> _filters = [];

    /// <summary>Whether the player sets filters of this kind; the others belong to one screen.</summary>
    public static bool IsUserKind(FilterKind kind) => HeroKinds.Contains(kind) || SidekickKinds.Contains(kind);

    public void SaveFilter(ISelectorFilter? filter)
    {
        if (filter is not null && IsUserKind(filter.FilterKind))
        {
            _filters[filter.FilterKind] = filter;
        }
    }

    public void RemoveFilter(FilterKind kind) => _filters.Remove(kind);

    protected Dictionary<FilterKind, ISelectorFilter> Load(IEnumerable<FilterKind> kinds) =>
        kinds.Where(_filters.ContainsKey).ToDictionary(kind => kind, kind => _filters[kind]);
}

public sealed class TemporaryFilterSaveData : TemporaryFilterSaveDataBase
{
    /// <summary>A new table of the filters for a list of that type.</summary>
    public Dictionary<FilterKind, ISelectorFilter> LoadFilter(IconType type) => Load(type switch
    {
        IconType.Hero => HeroKinds,
        IconType.Sidekick => SidekickKinds,
        _ => [],
    });
}

public sealed class TemporarySupportFilterSaveData : TemporaryFilterSaveDataBase
{
    /// <summary>A new table of the filters for lent heroes, and for the bonuses of the sidekicks that come with them.</summary>
    public Dictionary<FilterKind, ISelectorFilter> LoadFilter() => Load([.. HeroKinds, FilterKind.SidekickEventItemFilter]);
}
