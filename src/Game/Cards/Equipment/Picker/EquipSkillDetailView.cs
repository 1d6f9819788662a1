namespace Quillfen.Game.Character.Detail;

/// <summary>An equipment skill with its description. Until it is drawn it shows what its template says of an empty slot.</summary>
public sealed class EquipSkillDetailView : Component
{
    [Fill] public Image IconImage { get; set; } = null!;
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;

    public void Draw(SkillMaster skill)
    {
        ResourceLoader.AsyncSpriteLoad(IconImage, skill.GetIconFilename(), this, neverUnload: true);
        SkillName.Value = skill.Name;
        Description.Value = skill.GetDescription(null);
    }
}
