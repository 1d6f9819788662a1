/*
 * Hands the skill ids to the banner view and switches the empty text by their count, so an empty
 * list shows the text and no banners.
 */
namespace Quillfen.Game.Event.Roguelike;

public sealed class RogueSkillListPresenter : Component
{
    [Fill] public RogueObserverSkillView SkillView { get; set; } = null!;

    /// <summary>Shown when there is no skill.</summary>
    [Fill] public SceneObject EmptyText { get; set; } = null!;

    public void Initialization(IReadOnlyList<int> skillIds)
    {
        EmptyText.ActiveSelf = skillIds.Count == 0;
        SkillView.DrawBanners(skillIds);
    }
}
