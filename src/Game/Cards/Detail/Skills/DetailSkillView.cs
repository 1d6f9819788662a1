using Quillfen.Game.Battle;

namespace Quillfen.Game.Character.Detail;

/// <summary>A character's own skills, one block each. A block without a skill stays as a blank.</summary>
public class DetailSkillView : Component
{
    [Fill] public List<SkillBlockView> SkillBlockViews { get; set; } = [];

    public Task Draw(UserHeroCard heroCard) => Draw(heroCard.Skills, heroCard.SkillUpgradeStatus.AchievedSkillEntryIds, heroCard.SealLevel);

    public Task Draw(UserSidekickCard sidekickCard) => Draw(sidekickCard.Skills, null, 0);

    public Task Draw(IReadOnlyList<SkillMaster?> skills, List<int>? achievedIds, int sealLv) =>
        DrawBlocks(skills.ElementAtOrDefault, (block, skill) => block.Draw(skill, achievedIds, sealLv));

    /// <summary>Three blocks for the hero's skills, the fourth for its sidekick's.</summary>
    public Task Draw(BattleCharacter character) => DrawBlocks(
        index => index < BattleCharacterSkill.SidekickSkillIndex
            ? character.Skill.HeroSkills.ElementAtOrDefault(index)
            : character.Skill.SidekickSkills.FirstOrDefault(),
        (block, skill) => block.Draw(skill, character));

    private Task DrawBlocks<TSkill>(Func<int, TSkill?> skillAt, Func<SkillBlockView, TSkill, Task> draw)
        where TSkill : class
    {
        List<Task> drawings = [];
        foreach (var (index, block) in SkillBlockViews.Index())
        {
            if (skillAt(index) is { } skill)
            {
                drawings.Add(draw(block, skill));
            }
            else
            {
                block.SetBlank();
            }
        }

        return Task.WhenAll(drawings);
    }
}
