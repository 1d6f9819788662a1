/*
 * Extends the enemy card with an optional sidekick: each stat getter sums the enemy's own value
 * and the sidekick's, counting 0 when there is none.
 */
namespace Quillfen.Game.Data;

/// <summary>An enemy as a card; its sidekick adds its stats and skills.</summary>
public class EnemyCard : EnemyCardBase
{
    [JsonProperty("enemyCardId")]
    public int EnemyCardId { get; set; }

    [JsonProperty("sidekick")]
    public EnemySidekickCard? SideKick { get; set; }

    public override int CardId => EnemyCardId;

    /// <summary>
    /// With 900 HP of its own and a sidekick with 150, the result is 1050, while Parameter.HP stays
    /// 900.
    /// </summary>
    public override int GetHp() => base.GetHp() + (SideKick?.GetHp() ?? 0);

    public override int GetAtk() => base.GetAtk() + (SideKick?.GetAtk() ?? 0);

    public override int GetAgility() => base.GetAgility() + (SideKick?.GetAgility() ?? 0);

    public override int GetView() => base.GetView() + (SideKick?.GetView() ?? 0);

    /// <summary>
    /// Joined on each call, the enemy's own skills first; entries can be null, as in Skills.
    /// </summary>
    public override IReadOnlyList<SkillMaster?> GetSkills() => [.. Skills, .. SideKick?.Skills ?? []];

    public override string GetFigureFilename() => "fg_" + ResourceName + "_h01";

    public override string GetSpineFilename() => ResourceAddressBuilder.GetSpineFilename(ResourceName);
}
