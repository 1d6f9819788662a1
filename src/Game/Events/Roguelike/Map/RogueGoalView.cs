namespace Quillfen.Game.Event.Roguelike;

/// <summary>The boss and the distance to it, in sight wherever the map is scrolled.</summary>
public sealed class RogueGoalView : Component
{
    [Fill] public Image BossFace { get; set; } = null!;
    [Fill] public Text Distance { get; set; } = null!;

    public void Draw(RogueDataMediator mediator)
    {
        Object.ActiveSelf = true;
        BossFace.Picture = mediator.GetMaxGenNode().GetIconAddress(mediator.NodeManager) ?? "";
        Distance.Value = GameText.Get("UI_ROGUE_BATTLES_LEFT", mediator.GetMaxGen() + 1 - mediator.RogueSaveData.NowGen);
    }
}
