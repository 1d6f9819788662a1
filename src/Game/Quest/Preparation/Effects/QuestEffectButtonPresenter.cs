using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>Shows the effects that are on, on the button that opens their window.</summary>
public sealed class QuestEffectButtonPresenter : Component
{
    private readonly List<SceneObject> _instances = [];

    [Fill] public Template SkillIconObjectRef { get; set; } = null!;
    [Fill] public SceneObject EmptyText { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;

    /// <summary>Null for a quest without effects, for which nothing is drawn.</summary>
    public int? QuestId { get; private set; }

    public void Initialization(int questId, List<int> skillIds)
    {
        QuestId = QuestMaster.Find(questId)?.GetEffects().Count > 0 ? questId : null;
        Redraw(skillIds);
    }

    public void Redraw(List<int> skillIds)
    {
        if (QuestId is null)
        {
            return;
        }

        _instances.DestroyAndClear();
        EmptyText.ActiveSelf = skillIds.Count == 0;
        foreach (var id in skillIds)
        {
            var icon = SkillIconObjectRef.Create<SkillIconObject>(IconArea);
            icon.CreateIcon(id);
            _instances.Add(icon.Object);
        }
    }
}
