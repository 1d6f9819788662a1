using Quillfen.Game.Character;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A hero during a run, with areas for cost and tiredness, which the "remove" cell hides.</summary>
public sealed class RoguelikeHeroIconObject : HeroIconObject
{
    [Fill] public SceneObject CostArea { get; set; } = null!;
    [Fill] public Text CostText { get; set; } = null!;
    [Fill] public SceneObject TirednessArea { get; set; } = null!;
    [Fill] public Text TirednessText { get; set; } = null!;
    [Fill] public SceneObject CostOverView { get; set; } = null!;

    /// <summary>Runs have neither cost nor tiredness so far, so the areas stay as the template has them: hidden.</summary>
    public void DrawRoguelikeContent(int cardId, RogueSaveData? saveData) { }

    public void SetCostOverView(bool isOver) => CostOverView.ActiveSelf = isOver;

    public void DisableRoguelikeContent() => CostArea.ActiveSelf = TirednessArea.ActiveSelf = false;

    protected override void ShowRemoveCell()
    {
        base.ShowRemoveCell();
        DisableRoguelikeContent();
    }
}
