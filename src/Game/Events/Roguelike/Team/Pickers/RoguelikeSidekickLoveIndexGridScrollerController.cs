/*
 * Gives each row the run's save data next to the hero whose partners are listed.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Powerup;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The grid of a run's sidekick picker.</summary>
public sealed class RoguelikeSidekickLoveIndexGridScrollerController : SidekickLoveindexGridScrollerController
{
    /// <summary>
    /// The selector sets this before it fills the grid, so the first rows already have it.
    /// </summary>
    public RogueSaveData? SaveData { get; set; }

    protected override void DrawRow(SidekickLoveIndexGridCellView row, List<int> ids) =>
        ((RoguelikeSidekickLoveIndexGridCellView)row).SetData(ids, HeroId, Filters, IconInfo.GetInfoType(Sort), SaveData);
}
