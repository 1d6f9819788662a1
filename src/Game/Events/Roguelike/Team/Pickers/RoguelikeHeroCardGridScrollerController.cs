/*
 * Gives each row the run's save data along with the usual filters and sorting; the rows must be
 * RoguelikeHeroIconGridCellView, or the cast throws.
 */
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The grid of a run's hero picker.</summary>
public sealed class RoguelikeHeroCardGridScrollerController : HeroCardGridScrollerController
{
    public RogueSaveData? SaveData { get; set; }

    protected override void DrawRow(GridCellView row, List<int> ids) =>
        ((RoguelikeHeroIconGridCellView)row).SetData(ids, Filters, IconInfo.GetInfoType(Sort), Option, SaveData);
}
