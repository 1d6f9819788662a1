/*
 * Holds the JSON-filled data of an enemy-side card and derives stats, tag and skill rows and
 * resource names from it. The stat getters and GetSkills are virtual, so that a subclass can add
 * to the plain values, while the card ID, the default figure and the spine name are left to the
 * subclass. Tags and Skills are looked up from their ID lists on first read and then kept.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>What an enemy and its sidekick have in common as cards.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class EnemyCardBase : ICard
{
    /// <summary>
    /// Filled by the first read of Tags; a later change of TagIds doesn't reach it.
    /// </summary>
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

    public IReadOnlyList<SkillMaster?> Skills => _skills ??= SkillIds.FindRows(SkillMaster.Find);

    public virtual int GetHp() => Parameter.HP;

    public virtual int GetAtk() => Parameter.Attack;

    public virtual int GetAgility() => Parameter.Agility;

    public virtual int GetView() => Parameter.AddView;

    public virtual IReadOnlyList<SkillMaster?> GetSkills() => Skills;

    /// <summary>
    /// The level is ignored, and the card's own Parameter object is returned, so a caller that
    /// changes the result changes the card.
    /// </summary>
    public CardParameter GetParameterByLevel(int level) => Parameter;

    public string GetIconFilename() => "icon_" + ResourceName + "_h01";

    public abstract string GetFigureFilename();

    public string GetFigureFilename(VisualType visualType) =>
        ResourceAddressBuilder.GetFigureFilename(ResourceName, ResourceCardType.Hero, visualType, null, 0);

    public abstract string GetSpineFilename();

    public string? GetVoiceFilename(VoiceKind kind) => null;
}
