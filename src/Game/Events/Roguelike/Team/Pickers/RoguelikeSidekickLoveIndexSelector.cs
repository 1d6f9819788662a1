using Quillfen.Game.Powerup;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The player's sidekicks during a run, as partners of one hero.</summary>
public sealed class RoguelikeSidekickLoveIndexSelector : SidekickLoveindexSelector
{
    public RogueSaveData? SaveData { get; set; }

    public override void SetDatas()
    {
        (Controller as RoguelikeSidekickLoveIndexGridScrollerController)?.SaveData = SaveData;
        base.SetDatas();
    }
}
