/*
 * Fills one row of a card grid: each id is drawn into the icon at the same index, then gets its
 * detail line, and then each filter may black it out. Subclasses can replace the whole fill or
 * just the detail step.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;

namespace Quillfen.Game.UI;

/// <summary>A row of icons in a grid of cards.</summary>
public class GridCellView : CellView
{
    [Fill] public List<IconObject> Objects { get; set; } = [];

    public virtual void SetData(
        List<int>? ids, Dictionary<FilterKind, ISelectorFilter> filters, IconInfoType iconInfoType)
    {
        // A null list leaves the row untouched, while an empty one hides every icon.
        if (ids == null)
        {
            return;
        }

        // With four icons and two ids, the first two are drawn and the rest hidden. Ids beyond the
        // number of icons are not shown.
        for (var i = 0; i < Objects.Count; i++)
        {
            Objects[i].Object.ActiveSelf = i < ids.Count;
            if (i < ids.Count)
            {
                Draw(Objects[i], ids[i], filters, iconInfoType);
            }
        }
    }

    /// <summary>Draws the detail line under an icon and its "new" badge.</summary>
    protected virtual void DrawDetail(IconObject icon, int id, IconInfoType iconInfoType)
    {
        // Clears the old detail line first, since nothing below draws a new one for an id the
        // player has no card for.
        if (icon is CardIconObject card)
        {
            card.SetChecker(id);
            card.HideDetail();
        }

        if (icon is HeroIconObject hero && UserHeroCard.FindInAnyRank(id) is { } heroCard)
        {
            hero.DrawDetail(iconInfoType, heroCard);
        }
        else if (icon is SidekickIconObject sidekick && UserSidekickCard.FindInAnyRank(id) is { } sidekickCard)
        {
            sidekick.DrawDetail(iconInfoType, sidekickCard);
        }
    }

    private void Draw(IconObject icon, int id, Dictionary<FilterKind, ISelectorFilter> filters, IconInfoType iconInfoType)
    {
        // Not awaited, so the detail line and the filters can run before the pictures have
        // arrived.
        icon.CreateIconAsync(id).Forget();
        DrawDetail(icon, id, iconInfoType);
        foreach (var filter in filters.Values)
        {
            filter.BlackOut(id, icon);
        }
    }
}
