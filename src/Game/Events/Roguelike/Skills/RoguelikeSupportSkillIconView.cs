namespace Quillfen.Game.Event.Roguelike;

/// <summary>A run's support skills as a row of icons.</summary>
public sealed class RoguelikeSupportSkillIconView : Component
{
    [Fill] public Template RogueSkillIcon { get; set; } = null!;

    /// <summary>When positive, the row has exactly so many slots.</summary>
    public int NeedCount { get; set; } = -1;
    public List<RogueSkillIconObject> Instances { get; } = [];

    /// <param name="canTouch">Whether an icon tells of its skill while it is held; otherwise touches pass through.</param>
    public void Initialization(IReadOnlyList<int> skillIds, bool canTouch)
    {
        Instances.DestroyAndClear();
        for (var slot = 0; slot < (NeedCount > 0 ? NeedCount : skillIds.Count); slot++)
        {
            var icon = RogueSkillIcon.Create<RogueSkillIconObject>(Object);
            icon.CreateIcon(skillIds.ElementAtOrDefault(slot));
            Instances.Add(icon);
            if (!canTouch)
            {
                UniUtility.DisableRaycastForChildren(icon.Object);
            }
        }
    }
}
