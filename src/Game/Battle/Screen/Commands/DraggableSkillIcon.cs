namespace Quillfen.Game.Battle;

/// <summary>The skill that the finger carries to a target.</summary>
public sealed class DraggableSkillIcon : Component
{
    [Fill] public Image Icon { get; set; } = null!;

    public void SetIcon(BattleSkill skill) => Icon.Picture = skill.FileName;

    /// <summary>Centres on the finger, because that is the point which chooses the target.</summary>
    public void OnDrag(TouchEvent touch) => Place.WorldPosition = Screen.ToCanvas(touch.Position);
}
