/*
 * Turns a target kind into the combatants it stands for, with team and enemy kinds read relative
 * to the invoker. SkillInvoker asks CreateWideTargets first, and only a null there leads on to the
 * revival variant or to CreateTargets. CreateRandomTarget picks the aimed target before a skill
 * runs, while PreviewTargets answers the same question as CreateTargets but without drawing. The
 * class holds no state of its own: the sides come from BattleDataHolder.Instance at each call, so
 * results follow the current battle.
 */
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>Resolves a target kind to combatants.</summary>
public static class DecideSkillTarget
{
    private const int FirstWeight = 150;
    private const int WeightStep = 30;

    /// <summary>
    /// The targets of one effect of a skill used on the given combatant; empty when there are none.
    /// </summary>
    public static List<BattleCharacter> CreateTargets(
        BattleCharacter invoker, BattleCharacter? target, Target range, bool isInAuto)
    {
        var battle = BattleDataHolder.Instance;
        // Directly aimed kinds return the given target without checking that it is alive, whereas
        // the side-wide kinds keep only living members. Kinds that end in one pick go through
        // AsList, which turns a null pick into an empty list. If nobody is hurt,
        // MostDamagedTeamCharacter still yields the first living member, since the missing HP is
        // then 0 for everyone. An unlisted kind gives no targets.
        return range switch
        {
            Target.Own => [invoker],
            Target.Team or Target.Enemy or Target.FromAll => AsList(target),
            Target.TeamAll => GetLiving(battle.GetOwnSide(invoker)),
            Target.EnemyAll => GetLiving(battle.GetOtherSide(invoker)),
            Target.TeamRandom => Draw(GetLiving(battle.GetOwnSide(invoker))),
            Target.EnemyRandom => Draw(CreateEnemyRandomTargetList(invoker, range, isInAuto)),
            Target.NeedHealTeam => Draw(GetLiving(battle.GetOwnSide(invoker)).FindAll(NeedsHeal)),
            Target.NeedCureTeam => Draw(GetLiving(battle.GetOwnSide(invoker)).FindAll(HasDebuff)),
            Target.MostDamagedTeamCharacter => AsList(GetLiving(battle.GetOwnSide(invoker)).MaxBy(GetMissingHp)),
            Target.SubTeamAll => GetLiving(battle.GetOwnReserve(invoker)),
            Target.HighestAtkTeamCharacter => AsList(GetHighestAtk(GetLiving(battle.GetOwnSide(invoker)))),
            Target.TeamAllWithoutOwn =>
                GetLiving(battle.GetOwnSide(invoker)).FindAll(member => member.BattleId != invoker.BattleId),
            Target.SubEnemyAll => GetLiving(battle.GetOtherReserve(invoker)),
            _ => [],
        };
    }

    /// <summary>The same while a status lets the invoker's skills reach a whole side; null without such a status.</summary>
    public static List<BattleCharacter>? CreateWideTargets(
        BattleCharacter invoker, BattleCharacter? target, Target range, BattleSkill skill)
    {
        if (!invoker.Data.GetAllAttack())
        {
            return null;
        }

        // First throws when no status carries AllAttack, so this line relies on the GetAllAttack
        // check above it.
        var status = invoker.Data.NowOwnEffectReact.First(status => status.HasClass<AllAttack>());
        return status.GetClass<AllAttack>()!.CreateTargets(invoker, target, range, skill);
    }

    /// <summary>The same for a revival, which includes dead combatants.</summary>
    public static List<BattleCharacter> CreateTargetsIncludeDeathCharacter(
        BattleCharacter invoker, BattleCharacter? target, Target range)
    {
        var battle = BattleDataHolder.Instance;
        // Whole sides are copied without a filter on life, so the fallen stay in. Random, reserve
        // and stat-based kinds are not covered here and give an empty list.
        return range switch
        {
            Target.Own => [invoker],
            Target.Team or Target.Enemy => AsList(target),
            Target.TeamAll => [.. battle.GetOwnSide(invoker)],
            Target.EnemyAll => [.. battle.GetOtherSide(invoker)],
            Target.TeamAllWithoutOwn =>
                [.. battle.GetOwnSide(invoker).Where(member => member.BattleId != invoker.BattleId)],
            _ => [],
        };
    }

    /// <summary>
    /// Picks a random target; front positions are the most likely unless the combatant has a target routine.
    /// </summary>
    public static BattleCharacter? CreateRandomTarget(BattleCharacter invoker, BattleSkill skill, bool isInAuto)
    {
        var candidates = skill.GetTargetList(invoker, isInAuto);
        if (candidates.Count == 0)
        {
            return null;
        }

        // Weights belong to list indexes, not to PositionId, so the list must run from front to
        // back before they are computed. Sorting builds a new list and leaves the one from
        // GetTargetList as it was.
        if (!IsInOrder(candidates))
        {
            candidates = [.. candidates.OrderBy(candidate => candidate.PositionId)];
        }

        var usual = GetTargetWeight(candidates.Count);
        // The routine receives the default weights as its starting point. Without a routine, or
        // when it returns null, the defaults apply.
        var weights = invoker.Skill.TargetRoutine?.GetWeight(usual, candidates, skill) ?? usual;
        return BattleChance.GetRandom(candidates, weights);
    }

    /// <summary>The default weights, decreasing from the front. Positions beyond the fifth are never picked.</summary>
    public static List<int> GetTargetWeight(int count)
    {
        var weights = new List<int>(count);
        for (var index = 0; index < count; index++)
        {
            // Five candidates get 150, 120, 90, 60 and 30, and a sixth gets 0. The index counts
            // candidates, so when the front combatant is missing the next one takes 150.
            weights.Add(FirstWeight - WeightStep * index);
        }

        return weights;
    }

    /// <summary>
    /// The targetable opponents: those that provoke or are marked, otherwise all that are not hidden.
    /// </summary>
    public static List<BattleCharacter> CreateEnemyRandomTargetList(
        BattleCharacter invoker, Target range, bool isInAuto)
    {
        // Goes by TemporaryIsAlive, unlike GetLiving, which reads IsAlive.
        var opponents = Select(BattleDataHolder.Instance.GetOtherSide(invoker), opponent => opponent.TemporaryIsAlive);
        // Forced targets are looked up before hiding is considered, so an opponent that provokes
        // or is marked can be targeted even while hidden.
        var forced = GetProvocationTargets(invoker, range, opponents, isInAuto);
        return forced.Count > 0 ? forced : GetExcludeHideTargets(invoker, opponents);
    }

    /// <summary>
    /// Previews an aimed skill's targets without rolling: a random target kind lists every candidate.
    /// </summary>
    public static List<BattleCharacter> PreviewTargets(
        BattleCharacter invoker, BattleCharacter target, Target range, BattleSkill skill) =>
        CreateWideTargets(invoker, target, range, skill) ?? range switch
        {
            Target.TeamRandom or Target.NeedHealTeam or Target.NeedCureTeam =>
                GetLiving(BattleDataHolder.Instance.GetOwnSide(invoker)),
            Target.EnemyRandom => CreateEnemyRandomTargetList(invoker, range, isInAuto: false),
            _ => CreateTargets(invoker, target, range, isInAuto: false),
        };

    internal static bool HasDebuff(BattleCharacter character) =>
        Array.Exists(character.Data.NowOwnEffectReact.Snapshot, status => status.GetStatusType() == StatusType.DeBuff);

    /// <summary>
    /// Null for an empty sequence; a tie goes to the first in order.
    /// </summary>
    internal static BattleCharacter? GetHighestAtk(IEnumerable<BattleCharacter> characters) =>
        characters.MaxBy(character => character.Data.GetModifiedAtk());

    internal static List<BattleCharacter> AsList(BattleCharacter? character) => character is null ? [] : [character];

    private static List<BattleCharacter> GetProvocationTargets(
        BattleCharacter invoker, Target range, List<BattleCharacter> opponents, bool isInAuto)
    {
        var isRandomAttack = range == Target.EnemyRandom;
        var isAutoAction = isInAuto || invoker.AutoActionMode || invoker.Data.GetForceAuto();
        // Penetration ignores provocation only; marks below still count.
        var provoking =
            invoker.Data.GetPenetration() ? [] : opponents.FindAll(opponent => opponent.Data.GetProvocation());
        var marked = opponents.FindAll(opponent => opponent.Data.GetTargetMark(isRandomAttack, isAutoAction));
        // Union lists an opponent that both provokes and is marked once. Provokers come first, so
        // the result may not follow position order: a provoker at position 3 and a marked opponent
        // at 1 give 3, 1.
        return provoking.Count == 0 ? marked : [.. provoking.Union(marked)];
    }

    private static List<BattleCharacter> GetExcludeHideTargets(BattleCharacter invoker, List<BattleCharacter> opponents)
    {
        if (invoker.Data.GetHidePenetration())
        {
            return opponents;
        }

        // When every opponent is hidden, hiding has no effect and all of them are returned, so a
        // side with living opponents never yields an empty list.
        var visible = opponents.FindAll(opponent => !opponent.Data.IsHide());
        return visible.Count > 0 ? visible : opponents;
    }

    private static bool IsInOrder(List<BattleCharacter> characters)
    {
        for (var index = 1; index < characters.Count; index++)
        {
            if (characters[index - 1].PositionId > characters[index].PositionId)
            {
                return false;
            }
        }

        return true;
    }

    private static List<BattleCharacter> GetLiving(IEnumerable<BattleCharacter> characters) =>
        Select(characters, character => character.IsAlive);

    /// <summary>
    /// Builds a new list each time, so callers can filter or reorder the result without changing
    /// the side itself.
    /// </summary>
    private static List<BattleCharacter> Select(
        IEnumerable<BattleCharacter> characters, Func<BattleCharacter, bool> wanted) =>
        [.. characters.Where(wanted)];

    private static List<BattleCharacter> Draw(List<BattleCharacter> candidates) =>
        AsList(BattleChance.GetRandom(candidates));

    private static bool NeedsHeal(BattleCharacter character) => character.Data.TemporaryNowHp < character.Data.MaxHp;

    /// <summary>
    /// Compares lost points, not percentages: 600 of 1000 HP (400 missing) ranks above 50 of 300
    /// (250 missing).
    /// </summary>
    private static int GetMissingHp(BattleCharacter character) => character.Data.MaxHp - character.Data.TemporaryNowHp;
}
