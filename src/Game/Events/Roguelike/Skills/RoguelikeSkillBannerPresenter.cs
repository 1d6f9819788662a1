/*
 * Draws one support skill as a banner and publishes its id when it is tapped. Initialization
 * stores the skill in NowSkill, from which SkillId is derived; both the tap and the list's
 * highlight go by that id.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>One support skill with its name and what it does.</summary>
public sealed class RoguelikeSkillBannerPresenter : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public RogueSkillIconObject SkillIcon { get; set; } = null!;
    [Fill] public Image FrameImage { get; set; } = null!;
    [Fill] public SceneObject SelectFrame { get; set; } = null!;

    public UnexploredSupportSkillMaster? NowSkill { get; private set; }
    /// <summary>
    /// Null until Initialization has run, so it equals no id and the banner can't be highlighted
    /// before then.
    /// </summary>
    public int? SkillId => NowSkill?.SkillId;

    public void Initialization(UnexploredSupportSkillMaster skill)
    {
        NowSkill = skill;
        SkillIcon.CreateIcon(skill.BaseSkillId);
        FrameImage.Picture = RogueSkillRarityTextureInfo.GetBannerFrameAddress(skill.Rarity);
        SkillName.Value = skill.Name;
        Description.Value = skill.GetDescription(null);
    }

    public void Select(bool isSelect) => SelectFrame.ActiveSelf = isSelect;

    protected override void OnStarted() => Button.OnTap(this, () =>
    {
        // A tap on a banner that has no skill yet publishes nothing.
        if (SkillId is { } id)
        {
            Messenger.Publish(new RogueSkillSelectMessage(id));
        }
    });
}

/// <summary>The banner of a support skill was tapped.</summary>
public sealed record RogueSkillSelectMessage(int SkillId);
