namespace Quillfen.Game.Battle;

/// <summary>One skill in the battle's list.</summary>
public sealed class BattleSkillView : Component
{
    /// <summary>Icon, name and cost; hidden in a slot without a skill.</summary>
    [Fill] public SceneObject Content { get; set; } = null!;
    [Fill] public Image SkillIcon { get; set; } = null!;
    [Fill] public Text SkillNameText { get; set; } = null!;
    [Fill] public Text ViewText { get; set; } = null!;

    public void Draw(string skillName, string iconAddress, int needView)
    {
        Content.ActiveSelf = true;
        SkillIcon.Picture = iconAddress;
        SkillNameText.Value = skillName;
        ViewText.SetNumber(needView, "D");
    }

    public void Clear() => Content.ActiveSelf = false;
}
