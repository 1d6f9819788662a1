/*
 * Picks which candidates automatic play should favour. Each class supplies Aim, whose result the
 * base class turns into weights: 100 for the aimed candidates and 0 for the rest. The boss and
 * position classes filter and may aim at several or none, while the rated classes only supply a
 * number and AimRatedCharacter aims at the candidate with the highest one.
 */
namespace Quillfen.Game.Battle.SkillEffect;

public sealed class AimBossCharacter : TargetWeightChange
{
    /// <summary>
    /// Without a boss among the candidates the list is empty, which leaves the existing weights as
    /// they were.
    /// </summary>
    protected override List<BattleCharacter> Aim(IReadOnlyList<BattleCharacter> candidates) =>
        [.. candidates.Where(candidate => candidate.IsBoss)];
}

public sealed class AimPositionIdCharacter : TargetWeightChange
{
    protected override List<BattleCharacter> Aim(IReadOnlyList<BattleCharacter> candidates)
    {
        // The position comes from the inheritance properties, so the data must supply them for
        // this effect.
        var place = ((InheritanceProperties)InheritanceProperty!).PositionId;
        return [.. candidates.Where(candidate => candidate.PositionId == place)];
    }

    public sealed class InheritanceProperties
    {
        [JsonProperty("posId")] public int PositionId { get; init; }
    }
}

/// <summary>Prefers the highest-rated candidate; on a tie, the one in front.</summary>
public abstract class AimRatedCharacter : TargetWeightChange
{
    /// <summary>
    /// MaxBy keeps the first of equal ratings, and the candidates are ordered by position, so the
    /// front one wins a tie. Reordering the candidates would change the choice.
    /// </summary>
    protected sealed override List<BattleCharacter> Aim(IReadOnlyList<BattleCharacter> candidates) =>
        DecideSkillTarget.AsList(candidates.MaxBy(Rate));

    protected abstract int Rate(BattleCharacter candidate);

    /// <summary>
    /// Counts matching entries in the status snapshot, so several statuses of one type each add 1.
    /// </summary>
    protected static int CountStatuses(BattleCharacter candidate, StatusType type) =>
        candidate.Data.NowOwnEffectReact.Snapshot.Count(status => status.GetStatusType() == type);
}

public sealed class AimHighestAtkCharacter : AimRatedCharacter
{
    protected override int Rate(BattleCharacter candidate) => candidate.Data.GetModifiedAtk();
}

public sealed class AimHighestSpdCharacter : AimRatedCharacter
{
    protected override int Rate(BattleCharacter candidate) => candidate.Data.GetModifiedAgi();
}

public sealed class AimLowestSpdCharacter : AimRatedCharacter
{
    /// <summary>
    /// Negated because the highest rating wins: agilities of 90 and 120 rate -90 and -120, so the
    /// slower candidate is aimed at.
    /// </summary>
    protected override int Rate(BattleCharacter candidate) => -candidate.Data.GetModifiedAgi();
}

public sealed class AimHighestHPCharacter : AimRatedCharacter
{
    protected override int Rate(BattleCharacter candidate) => candidate.Data.NowHp;
}

public sealed class AimLowestHPCharacter : AimRatedCharacter
{
    protected override int Rate(BattleCharacter candidate) => -candidate.Data.NowHp;
}

public sealed class AimMostDamagedCharacter : AimRatedCharacter
{
    /// <summary>
    /// Compares HP lost, not the share lost: 700 of 1000 rates 300 and beats 50 of 250, which rates
    /// 200.
    /// </summary>
    protected override int Rate(BattleCharacter candidate) => candidate.Data.MaxHp - candidate.Data.NowHp;
}

public sealed class AimHighestBuffCountCharacter : AimRatedCharacter
{
    protected override int Rate(BattleCharacter candidate) => CountStatuses(candidate, StatusType.Buff);
}

public sealed class AimLowestBuffCountCharacter : AimRatedCharacter
{
    /// <summary>
    /// A candidate without buffs rates 0, the best possible here, so it comes before anyone who has
    /// one.
    /// </summary>
    protected override int Rate(BattleCharacter candidate) => -CountStatuses(candidate, StatusType.Buff);
}

public sealed class AimHighestDebuffCountCharacter : AimRatedCharacter
{
    protected override int Rate(BattleCharacter candidate) => CountStatuses(candidate, StatusType.DeBuff);
}

public sealed class AimLowestDebuffCountCharacter : AimRatedCharacter
{
    protected override int Rate(BattleCharacter candidate) => -CountStatuses(candidate, StatusType.DeBuff);
}

/// <summary>Prefers the combatant that has gained the most View this turn.</summary>
public sealed class AimHighestTurnViewChargeCharacter : AimRatedCharacter
{
    /// <summary>
    /// If all candidates have gained the same amount, the rating cannot separate them and the first
    /// still gets the whole weight.
    /// </summary>
    protected override int Rate(BattleCharacter candidate) => BattleDataHolder.Instance.ViewHolder.TurnView
        .GetPlusView(candidate.BattleId, BattleDataHolder.Instance.NowTurn.CurrentValue);
}

/// <summary>Prefers the combatant that has spent the most View this turn.</summary>
public sealed class AimHighestTurnViewConsumeCharacter : AimRatedCharacter
{
    protected override int Rate(BattleCharacter candidate) => BattleDataHolder.Instance.ViewHolder.TurnView
        .GetMinusView(candidate.BattleId, BattleDataHolder.Instance.NowTurn.CurrentValue);
}
