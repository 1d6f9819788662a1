namespace Quillfen.Game.Event.Roguelike;

/// <summary>Makes the button on its object open the list of a run's support skills.</summary>
public sealed class RoguelikeSkillDetailButton : Component
{
    public IReadOnlyList<int> SkillIds { get; private set; } = [];

    public void SetSkillIds(IReadOnlyList<int> skillIds) => SkillIds = skillIds;

    protected override void OnStarted() =>
        Object.Get<Button>()!.OnTap(this, () => WindowMessage.CreateRogueSkillListWindow(SceneName, SkillIds).Publish());
}
