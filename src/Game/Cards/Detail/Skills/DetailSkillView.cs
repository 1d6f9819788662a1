using Quillfen.Game.Battle;

namespace Quillfen.Game.Character.Detail;

/// <summary>A character's own skills, one block each. A block without a skill stays as a blank.</summary>
public class DetailSkillView : Component
{
    private readonly List<SkillBlockView> _passiveSkills = [];

    [Fill] public List<SkillBlockView> SkillBlockViews { get; set; } = [];

    /// <summary>For what the character does by itself: made below its skills, as many as there are to tell.</summary>
    [Fill(Optional = true)] public Template? PassiveSkill { get; set; }

    public Task Draw(UserHeroCard heroCard)
    {
        var achievedIds = heroCard.SkillUpgradeStatus.AchievedSkillEntryIds;
        return Task.WhenAll(
            Draw(heroCard.Skills, achievedIds, heroCard.SealLv),
            DrawPassive(heroCard.GetPassiveSkills(), (block, skill) => block.Draw(skill, achievedIds, 0)));
    }

    public Task Draw(UserSidekickCard sidekickCard) => Draw(sidekickCard.Skills, null, 0);

    public Task Draw(IReadOnlyList<SkillMaster?> skills, List<int>? achievedIds, int sealLv) =>
        DrawBlocks(skills.ElementAtOrDefault, (block, skill) => block.Draw(skill, achievedIds, sealLv));

    /// <summary>Three blocks for the hero's skills; the fourth for its sidekick's, or for the fourth that some bosses have.</summary>
    public Task Draw(BattleCharacter character) => Task.WhenAll(
        DrawBlocks(
            index => character.Skill.GetSkillFromNumber(index) ?? character.Skill.HeroSkills.ElementAtOrDefault(index),
            (block, skill) => block.Draw(skill, character)),
        DrawPassive(character.Skill.PassiveSkills, (block, skill) => block.Draw(skill, character)));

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

    private Task DrawPassive<TSkill>(IReadOnlyList<TSkill> skills, Func<SkillBlockView, TSkill, Task> draw)
    {
        while (PassiveSkill is not null && _passiveSkills.Count < skills.Count)
        {
            _passiveSkills.Add(PassiveSkill.Create<SkillBlockView>(SkillBlockViews[^1].Object.Parent!));
        }

        foreach (var (index, block) in _passiveSkills.Index())
        {
            block.Object.ActiveSelf = index < skills.Count;
        }

        return Task.WhenAll(_passiveSkills.Zip(skills, draw));
    }
}
