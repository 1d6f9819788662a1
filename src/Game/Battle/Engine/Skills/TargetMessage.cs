/*
 * Describes the current aim and derives from it what a preview needs: who would be hit, what sort
 * of skill it is, and how agility would shift. SkillInvoker publishes Empty when an active skill
 * begins, so the queries must cope with null fields.
 */
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>
/// The skill being aimed and its target; all fields are null when aiming ends.
/// </summary>
public sealed record TargetMessage(BattleSkill? SelectSkill, BattleCharacter? Target, BattleCharacter? Invoker)
{
    public static readonly TargetMessage Empty = new(null, null, null);

    /// <summary>Whom the skill would hit.</summary>
    public IReadOnlyList<BattleCharacter> GetTargetList()
    {
        if (Target is null || SelectSkill is null)
        {
            return [];
        }

        if (Invoker is not null
            && DecideSkillTarget.CreateWideTargets(Invoker, Target, SelectSkill.Target, SelectSkill) is { } wide)
        {
            return wide;
        }

        // The side is that of the target, not of the invoker, so the team and enemy kinds can
        // share one branch below. Random kinds show the whole living side because nothing is drawn
        // yet.
        var side = BattleDataHolder.Instance.GetOwnSide(Target).Where(member => member.IsAlive);
        return SelectSkill.Target switch
        {
            Battle.Target.TeamAll or Battle.Target.EnemyAll or Battle.Target.TeamRandom or Battle.Target.EnemyRandom =>
                [.. side],
            Battle.Target.TeamAllWithoutOwn => [.. side.Where(member => member.BattleId != Invoker?.BattleId)],
            _ => [Target],
        };
    }

    public bool IsDamageSkill() => HasEffect<Damage>();

    public bool IsHealSkill() => HasEffect<Heal>();

    public bool IsChangeAgiSkill() =>
        SelectSkill?.Effects.Exists(entity => entity.SkillEffectBase.GetChangeAgi() != 0) == true;

    public bool IsTeamSkill() => Invoker?.IsEnemy == Target?.IsEnemy;

    /// <summary>How much the skill would change a combatant's agility.</summary>
    public int ChangeAgi(BattleCharacter character)
    {
        if (SelectSkill is null || Target is null || Invoker is null)
        {
            return 0;
        }

        // Each effect is resolved by its own target kind, which may differ from that of the skill,
        // and counts only if it could reach this combatant. For random kinds that means being a
        // candidate, so the sum can include a change that the draw later gives to someone else.
        return SelectSkill.Effects
            .Select(entity => entity.SkillEffectBase)
            .Where(effect => effect.GetChangeAgi() != 0)
            .Where(effect => DecideSkillTarget.PreviewTargets(Invoker, Target, effect.Target, SelectSkill).Contains(character))
            .Sum(character.Data.PreviewAgiChange);
    }

    private bool HasEffect<T>() where T : SkillEffectBase =>
        SelectSkill?.Effects.Exists(entity => entity.SkillEffectBase.HasClass<T>()) == true;
}
