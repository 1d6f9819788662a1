/*
 * Models enemies and their sidekicks as cards filled from JSON. EnemyCardBase keeps the shared
 * data and returns plain stats and skills; EnemyCard overrides the getters to add those of its
 * optional sidekick, and EnemySidekickCard keeps the plain ones. For the combined strength, call
 * GetHp, GetAtk, GetAgility, GetView and GetSkills, since Parameter and Skills cover only the card
 * itself.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>What an enemy and its sidekick have in common as cards.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class EnemyCardBase : ICard
{
    private IReadOnlyList<TagMaster?>? _tags;
    private IReadOnlyList<SkillMaster?>? _skills;

    public abstract int CardId { get; }

    [JsonProperty("cardName")]
    public string Name { get; set; } = "";

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("parameter")]
    public CardParameter Parameter { get; set; } = new();

    [JsonProperty("element")]
    public Element Element { get; set; }

    [JsonProperty("rarity")]
    public int Rarity { get; set; }

    [JsonProperty("resourceName")]
    public string ResourceName { get; set; } = "";

    [JsonProperty("tagIds")]
    public List<int>? TagIds { get; set; }

    [JsonProperty("skillIds")]
    public List<int>? SkillIds { get; set; }

    [JsonProperty("limitBreakCount")]
    public int LimitBreakCount { get; set; }

    public IReadOnlyList<TagMaster?> Tags => _tags ??= TagIds.FindRows(TagMaster.Find);

    /// <summary>
    /// SkillIds must be filled before the first read, because the rows found then are kept for the
    /// life of the card.
    /// </summary>
    public IReadOnlyList<SkillMaster?> Skills => _skills ??= SkillIds.FindRows(SkillMaster.Find);

    public virtual int GetHp() => Parameter.HP;

    public virtual int GetAtk() => Parameter.Attack;

    public virtual int GetAgility() => Parameter.Agility;

    public virtual int GetView() => Parameter.AddView;

    public virtual IReadOnlyList<SkillMaster?> GetSkills() => Skills;

    /// <summary>
    /// The same stats come back for whatever level is asked, as the card stores a single set.
    /// </summary>
    public CardParameter GetParameterByLevel(int level) => Parameter;

    public string GetIconFilename() => "icon_" + ResourceName + "_h01";

    public abstract string GetFigureFilename();

    /// <summary>
    /// Requests the Hero type and skin 0 for a sidekick card as well, since EnemySidekickCard gets
    /// its default figure here.
    /// </summary>
    public string GetFigureFilename(VisualType visualType) =>
        ResourceAddressBuilder.GetFigureFilename(ResourceName, ResourceCardType.Hero, visualType, null, 0);

    public abstract string GetSpineFilename();

    public string? GetVoiceFilename(VoiceKind kind) => null;
}

/// <summary>An enemy as a card; its sidekick adds its stats and skills.</summary>
public class EnemyCard : EnemyCardBase
{
    [JsonProperty("enemyCardId")]
    public int EnemyCardId { get; set; }

    /// <summary>
    /// Null for an enemy that fights without one; the getters below then return the enemy's own
    /// values.
    /// </summary>
    [JsonProperty("sidekick")]
    public EnemySidekickCard? SideKick { get; set; }

    public override int CardId => EnemyCardId;

    public override int GetHp() => base.GetHp() + (SideKick?.GetHp() ?? 0);

    public override int GetAtk() => base.GetAtk() + (SideKick?.GetAtk() ?? 0);

    /// <summary>
    /// An agility of 80 and a sidekick's 15 give 95.
    /// </summary>
    public override int GetAgility() => base.GetAgility() + (SideKick?.GetAgility() ?? 0);

    public override int GetView() => base.GetView() + (SideKick?.GetView() ?? 0);

    /// <summary>
    /// Keeps the enemy's skills ahead of the sidekick's, so an index below Skills.Count refers to
    /// the enemy's own.
    /// </summary>
    public override IReadOnlyList<SkillMaster?> GetSkills() => [.. Skills, .. SideKick?.Skills ?? []];

    /// <summary>
    /// Built from the resource name alone, so this default figure takes no VisualType, unlike the
    /// inherited overload.
    /// </summary>
    public override string GetFigureFilename() => "fg_" + ResourceName + "_h01";

    public override string GetSpineFilename() => ResourceAddressBuilder.GetSpineFilename(ResourceName);
}

public class EnemySidekickCard : EnemyCardBase
{
    [JsonProperty("enemySidekickCardId")]
    public int EnemySidekickCardId { get; set; }

    public override int CardId => EnemySidekickCardId;

    public override string GetFigureFilename() => GetFigureFilename(VisualType.Stand);

    /// <summary>A sidekick doesn't appear in battle.</summary>
    public override string GetSpineFilename() => "";
}
