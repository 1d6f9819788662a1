using Quillfen.Game.Character;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A sidekick during a run. A template may give it an area for tiredness, which the "remove" cell hides.</summary>
public sealed class RoguelikeSidekickIconObject : SidekickIconObject
{
    [Fill(Optional = true)] public SceneObject? TirednessArea { get; set; }

    public void DisableRoguelikeContent() => TirednessArea?.ActiveSelf = false;

    protected override void ShowRemoveCell()
    {
        base.ShowRemoveCell();
        DisableRoguelikeContent();
    }
}
