using Quillfen.Game.Character;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A sidekick during a run, with an area for tiredness, which the "remove" cell hides.</summary>
public sealed class RoguelikeSidekickIconObject : SidekickIconObject
{
    [Fill] public SceneObject TirednessArea { get; set; } = null!;
    [Fill] public Text TirednessText { get; set; } = null!;

    /// <summary>Runs have no tiredness so far, so the area stays as the template has it: hidden.</summary>
    public void DrawRoguelikeContent(int cardId, RogueSaveData? saveData) { }

    public void DisableRoguelikeContent() => TirednessArea.ActiveSelf = false;

    protected override void ShowRemoveCell()
    {
        base.ShowRemoveCell();
        DisableRoguelikeContent();
    }
}
