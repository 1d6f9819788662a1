/*
 * Fills the popup from the two ids in its message and opens it.
 */
namespace Quillfen.Game.Powerup.EquipGet;

/// <summary>Announces the skill that a hero has just learned.</summary>
public sealed class LearnPopup : WindowBase
{
    [Fill] public Text Words { get; set; } = null!;
    [Fill] public Image SkillIcon { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        // Both ids must name existing master records, since the names and the picture are read
        // without a null check.
        var hero = CardMaster.Find(message.Read<int>("cardId"))!;
        var skill = SkillMaster.Find(message.Read<int>("skillId"))!;
        Words.Value = GameText.Get("UI_LEARN_SKILL_POPUP_DESCRIPTION", hero.Name, skill.Name);
        SkillIcon.Picture = skill.GetIconFilename();
        OpenWindowAction().Forget();
    }
}
