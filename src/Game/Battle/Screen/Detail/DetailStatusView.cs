/*
 * Filters a combatant's statuses and makes one bar for each that passes, or shows the empty
 * message if none does.
 */
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>A combatant's statuses, as far as they are meant for the player's eyes.</summary>
public sealed class DetailStatusView : Component
{
    [Fill] public Template StatusView { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;

    public void Draw(IEnumerable<SkillEffectBase> statuses)
    {
        // Counted after filtering, so a combatant with only hidden statuses gets the message too.
        var listed = statuses.Where(IsListed).ToList();
        EmptyMessage.ActiveSelf = listed.Count == 0;
        foreach (var status in listed)
        {
            StatusView.Create<DetailStatusBar>(InstantiateArea).Draw(status);
        }
    }

    /// <summary>
    /// Persistence alone hides a status unless its display flag is set. Either kind also needs a
    /// name, a description and an icon, so a single empty one leaves it out.
    /// </summary>
    private static bool IsListed(SkillEffectBase status) =>
        (!status.GetPersistence() || status.GetIsDisplayPersistenceStatus())
        && status.GetStatusName().Length > 0
        && status.GetStatusDescription().Length > 0
        && status.GetIconFileName().Length > 0;
}
