using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>A quest effect's icon and description, on the ground of a buff or of a debuff.</summary>
public sealed class QuestEffectBanner : Component
{
    [Fill] public SceneObject BuffBanner { get; set; } = null!;
    [Fill] public SceneObject DebuffBanner { get; set; } = null!;
    [Fill] public SkillIconObject SkillIconObject { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;

    /// <summary>The skill drawn last.</summary>
    public SkillMaster? Master { get; private set; }

    public void DrawBanner(QuestEffectEntity entity)
    {
        Master = entity.Skill;
        SkillIconObject.CreateIcon(entity.SkillId);
        Description.Value = Master?.GetDescription(null) ?? "";
        BuffBanner.ActiveSelf = entity.IsBuff;
        DebuffBanner.ActiveSelf = !entity.IsBuff;
    }
}
