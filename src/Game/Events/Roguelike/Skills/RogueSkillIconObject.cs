using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A support skill in the frame of its rarity. Holding it tells what it does.</summary>
public sealed class RogueSkillIconObject : SkillIconObject
{
    [Fill] public Image RarityFrame { get; set; } = null!;

    /// <summary>Id 0 leaves the slot empty.</summary>
    public override void CreateIcon(int id)
    {
        if (id == 0 || (UnexploredSupportSkillMaster.Find(id) ?? MissingData.Report<UnexploredSupportSkillMaster>(id)) is not { } skill)
        {
            return;
        }

        SkillId = id;
        Draw(skill);
        RarityFrame.Picture = RogueSkillRarityTextureInfo.GetFrameAddress(skill.Rarity);
    }

    /// <summary>The form that grids call.</summary>
    public override Task CreateIconAsync(int id)
    {
        CreateIcon(id);
        return Task.CompletedTask;
    }

    protected override void OnStarted() => ShowHintWhilePressed(Button, () => SkillMaster.Find(SkillId) is { } skill
        ? HintMessage.CreateHintMessage(skill.Name, skill.GetDescription(null), HintType.Skill)
        : null);
}
