/*
 * Draws an item that teaches a skill and reports taps on it. Draw stores the item's id, and a tap
 * publishes that id in an EquipSelectMessage for whoever listens.
 */
namespace Quillfen.Game.Powerup.EquipGet;

public sealed record EquipSelectMessage(int ItemId);

/// <summary>An item that teaches a skill. All of them look alike, so it also shows the skill's name and picture.</summary>
public sealed class EquipIcon : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Image IconImage { get; set; } = null!;
    [Fill] public Image SkillImage { get; set; } = null!;
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text ValueText { get; set; } = null!;
    [Fill] public SceneObject NowSelecting { get; set; } = null!;
    [Fill] public SceneObject LearnedObject { get; set; } = null!;

    public int ItemId { get; private set; }

    public void Draw(UserItem item, bool isLearned)
    {
        ItemId = item.ItemId;
        IconImage.Picture = item.Master!.GetIconFilename();
        // The count gets group separators, so 1200 reads ×1,200 in an English culture.
        ValueText.Value = $"×{item.Value:N0}";
        LearnedObject.ActiveSelf = isLearned;
        // An item whose skill the hero already knows can't be chosen.
        Button.Interactable = !isLearned;
        if (SkillMaster.Find(item.Master.GetLearnEquipId()) is { } skill)
        {
            (SkillName.Value, SkillImage.Picture) = (skill.Name, skill.GetIconFilename());
        }
    }

    /// <summary>
    /// The id is read at the time of the tap, so the handler follows a later Draw.
    /// </summary>
    protected override void OnStarted() => Button.OnTap(this, () => Messenger.Publish(new EquipSelectMessage(ItemId)));
}
