using Quillfen.Game.Powerup;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The grid of a run's sidekick picker, with the usual rows.</summary>
public sealed class RoguelikeSidekickLoveIndexGridScrollerController : SidekickLoveindexGridScrollerController
{
    public RogueSaveData? SaveData { get; set; }
}
