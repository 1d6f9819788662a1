using Quillfen.Game.Character;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A hero during a run. A template may give it areas for cost and tiredness, which the "remove" cell hides.</summary>
public sealed class RoguelikeHeroIconObject : HeroIconObject
{
    [Fill(Optional = true)] public SceneObject? CostArea { get; set; }
    [Fill(Optional = true)] public SceneObject? TirednessArea { get; set; }
    [Fill(Optional = true)] public SceneObject? CostOverView { get; set; }

    public void SetCostOverView(bool isOver) => CostOverView?.ActiveSelf = isOver;

    public void DisableRoguelikeContent()
    {
        CostArea?.ActiveSelf = false;
        TirednessArea?.ActiveSelf = false;
    }

    protected override void ShowRemoveCell()
    {
        base.ShowRemoveCell();
        DisableRoguelikeContent();
    }
}
