namespace Quillfen.Game.Battle;

// Extra actions granted at the end of a turn begin in the next one, so the suspend file holds them.
public sealed partial class SkillInvoker
{
    internal void Save(BattleProgress progress) => progress.ExtraActions =
    [
        .. _activeSkillQueue.Select(action => new SavedExtraAction(
            action.Invoker.BattleId,
            action.Target?.BattleId,
            action.Skill.SkillId,
            action.IsActive,
            action.IsReCalculateTarget)),
    ];

    internal void Restore(BattleProgress progress)
    {
        foreach (var saved in progress.ExtraActions)
        {
            if (BattleProgress.Find(saved.InvokerId) is { } invoker
                && invoker.Skill.Skills.Find(skill => skill.SkillId == saved.SkillId) is { } skill)
            {
                var target = BattleProgress.Find(saved.TargetId);
                AddActiveSkill(invoker, target, skill, saved.IsActive, saved.IsReCalculateTarget);
            }
        }
    }
}
