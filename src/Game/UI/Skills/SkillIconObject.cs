/*
 * Fills one cell of a skill grid and announces taps on it. SetModel has to run before CreateIcon,
 * which compares the id with the equipped ones for the selection mark, looks the skill up and
 * hands it to Draw to load its sprites. A tap then publishes the id stored last.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>The small icon of a skill in a grid of skills.</summary>
public class SkillIconObject : IconObject
{
    public const IconType Type = IconType.Skill;

    /// <summary>The skill shown; 0 for the "remove" cell.</summary>
    public int SkillId { get; set; }

    /// <summary>The skills that the hero has equipped.</summary>
    public List<int>? NowEquipSkillIds { get; private set; }

    [Fill] public Button Button { get; set; } = null!;
    [Fill(Optional = true)] public SceneObject? RemoveObject { get; set; }
    [Fill] public Image IconImage { get; set; } = null!;
    [Fill] public Image SubIconImage { get; set; } = null!;

    public void SetModel(List<int>? nowEquipSkillIds) => NowEquipSkillIds = nowEquipSkillIds;

    public override void CreateIcon(int id)
    {
        SkillId = id;
        RemoveObject?.ActiveSelf = id == 0;
        if (id == 0)
        {
            return;
        }

        // Without a list from SetModel the mark keeps its present state.
        if (Selected != null && NowEquipSkillIds != null)
        {
            Selected.ActiveSelf = NowEquipSkillIds.Contains(id);
        }

        if (SkillMaster.Find(id) is { } skill)
        {
            Draw(skill);
        }
        else
        {
            // Clears both sprites, so that a cell filled before doesn't go on showing its former
            // skill.
            IconImage.Sprite = SubIconImage.Sprite = null;
            MissingData.Report<SkillMaster>(id);
        }
    }

    public void Draw(SkillMaster skill)
    {
        ResourceLoader.AsyncSpriteLoad(IconImage, skill.GetIconFilename(), this, neverUnload: true);
        var hasSubIcon = skill.SubResourceName.Length > 0;
        SubIconImage.Object.ActiveSelf = hasSubIcon;
        if (hasSubIcon)
        {
            ResourceLoader.AsyncSpriteLoad(SubIconImage, skill.SubResourceName, this);
        }
    }

    /// <summary>
    /// SkillId is read at the moment of the tap, so one subscription serves however often
    /// CreateIcon changes the id.
    /// </summary>
    protected override void OnStarted() => Button.WatchTaps(() => Messenger.Publish(new IconSelectMessage(SkillId, Type, false)));
}
