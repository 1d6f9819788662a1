/*
 * Ties a sidekick list to one hero by keeping the hero's id and feeding it to the grid, the sort
 * window and the sort orders. OpenSidekickLoveindexSelector stores the id before it opens the base
 * selector, because the overrides read it.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Powerup;

/// <summary>The player's sidekicks as partners of one hero: relations, values and orders all refer to that hero.</summary>
public class SidekickLoveindexSelector : SidekickCardSelector
{
    /// <summary>
    /// Null means no hero: opening with 0 stores null, and SetDatas gives the grid 0 again.
    /// </summary>
    private int? _heroId;

    public void OpenSidekickLoveindexSelector(
        ISelectorFilter filter, int heroId, bool isRemoval, List<QuestBonusRewardBase>? bonuses, SidekickSelectorOption? option) =>
        OpenSidekickLoveindexSelector(new Dictionary<FilterKind, ISelectorFilter> { [filter.FilterKind] = filter }, heroId, isRemoval,
            bonuses, option);

    public void OpenSidekickLoveindexSelector(
        Dictionary<FilterKind, ISelectorFilter> filters, int heroId, bool isRemoval, List<QuestBonusRewardBase>? bonuses,
        SidekickSelectorOption? option)
    {
        (_heroId, IsRemovable) = (heroId == 0 ? null : heroId, isRemoval);
        OpenSidekickSelector(filters, bonuses, option);
    }

    /// <param name="createSort">By default an order is bound to this list's hero.</param>
    public override void RedrawSidekickCardSelector(WindowMessage? reply, Func<int, ISelectorSort?>? createSort = null) =>
        base.RedrawSidekickCardSelector(reply, createSort ?? (type => SidekickSortFactory.CreateSort(type, _heroId)));

    public override void OpenSortWindow() => WindowMessage.CreateSidekickSortWindow(SceneName, _heroId).Publish();

    public override void SetDatas()
    {
        // The grid needs the hero and the option before the base sets the data that its rows draw.
        var grid = (SidekickLoveindexGridScrollerController)Controller;
        (grid.HeroId, grid.Option) = (_heroId ?? 0, Option);
        base.SetDatas();
    }

    /// <summary>
    /// The order loaded with the hero comes first; the base supplies one when that is null.
    /// </summary>
    protected override ISelectorSort? LoadSort() => SortSaveData.LoadSidekickSortWithHero(_heroId) ?? base.LoadSort();
}
