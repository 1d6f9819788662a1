using Quillfen.Game.Character.Detail;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>The skill that a rank or a relation brings: a new one alone, or a better one below the one it replaces.</summary>
public sealed class SkillGainView : Component
{
    [Fill] public SceneObject SkillLearnView { get; set; } = null!;
    [Fill] public SkillBlockView LearnSkillDetail { get; set; } = null!;
    [Fill] public SceneObject SkillUpgradeView { get; set; } = null!;
    [Fill] public SkillChangeView SkillChange { get; set; } = null!;

    /// <param name="gain">Null shows nothing.</param>
    /// <param name="achievedEntryIds">The skill-tree entries of the hero whose own skill it is.</param>
    public Task Draw(SkillGain? gain, List<int>? achievedEntryIds = null)
    {
        SkillLearnView.ActiveSelf = gain is { Replaced: null };
        SkillUpgradeView.ActiveSelf = gain is { Replaced: not null };
        return gain switch
        {
            null => Task.CompletedTask,
            { Replaced: { } replaced } => Task.WhenAll(
                SkillChange.BeforeSkillDetail.Draw(replaced, achievedEntryIds, 0),
                SkillChange.AfterSkillDetail.DrawSuccessor(gain.Skill, replaced, achievedEntryIds)),
            _ => LearnSkillDetail.Draw(gain.Skill, achievedEntryIds, 0),
        };
    }
}
