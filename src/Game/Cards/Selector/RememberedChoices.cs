namespace Quillfen.Game.TeamEdit;

/// <summary>The filters and orders that the player has chosen. All lists share them until the application ends.</summary>
public sealed class RememberedChoices : SingletonBehaviour<RememberedChoices>
{
    public TemporaryFilterSaveData Filters { get; } = new();

    public TemporarySortSaveData Sort { get; } = new();

    public TemporarySupportFilterSaveData SupportFilters { get; } = new();

    public TemporarySupportSortSaveData SupportSort { get; } = new();
}
