using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Data;

/// <summary>The record of one skill effect, from which the battle builds its effect objects.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SkillEffectJsonBase : IStatusInfo
{
    private JArray? _trigger;

    public SkillEffectJsonBase()
    {
    }

    /// <summary>Copies another record, without its skill filters.</summary>
    public SkillEffectJsonBase(SkillEffectJsonBase source)
    {
        StatusId = source.StatusId;
        IsTemporary = source.IsTemporary;
        CanDuplicate = source.CanDuplicate;
        CanDuplicateForce = source.CanDuplicateForce;
        IsCountDownEffect = source.IsCountDownEffect;
        CanDispel = source.CanDispel;
        Persistence = source.Persistence;
        RemainDeath = source.RemainDeath;
        IsDisplayPersistenceStatus = source.IsDisplayPersistenceStatus;
        IsOverrideStatusDescription = source.IsOverrideStatusDescription;
        IsOverrideStatusName = source.IsOverrideStatusName;
        OverrideStatusDescription = source.OverrideStatusDescription;
        OverrideStatusName = source.OverrideStatusName;
        Parameter = source.Parameter;
        Turn = source.Turn;
        Count = source.Count;
        Effects = source.Effects;
        Filename = source.Filename;
        Description = source.Description;
        TriggerString = source.TriggerString;
    }

    /// <summary>The status shown; 0 shows none.</summary>
    [JsonProperty("statusId")]
    public int StatusId { get; set; }

    /// <summary>Whether the effect acts once instead of staying as a status.</summary>
    [JsonProperty("isImmediate")]
    public bool IsTemporary { get; set; }

    [JsonProperty("canDuplicate")]
    public bool CanDuplicate { get; set; }

    [JsonProperty("canDuplicateForce")]
    public bool CanDuplicateForce { get; set; }

    [JsonProperty("isCountDownEffect")]
    public bool IsCountDownEffect { get; set; }

    /// <summary>Whether effects that remove statuses may remove it.</summary>
    [JsonProperty("canDispel")]
    public bool CanDispel { get; set; }

    /// <summary>Whether the effect lasts without a limit of turns.</summary>
    [JsonProperty("persistence")]
    public bool Persistence { get; set; }

    [JsonProperty("isDisplayPersistenceStatus")]
    public bool IsDisplayPersistenceStatus { get; set; }

    [JsonProperty("isOverrideStatusDescription")]
    public bool IsOverrideStatusDescription { get; set; }

    [JsonProperty("isOverrideStatusName")]
    public bool IsOverrideStatusName { get; set; }

    [JsonProperty("OverrideStatusDescription")]
    public string? OverrideStatusDescription { get; set; }

    [JsonProperty("OverrideStatusName")]
    public string? OverrideStatusName { get; set; }

    /// <summary>Whether the effect stays when its bearer dies.</summary>
    [JsonProperty("reaminDeath")]
    public bool RemainDeath { get; set; }

    /// <summary>Whether the effect changes card parameters outside battle too.</summary>
    [JsonProperty("parameter")]
    public bool Parameter { get; set; }

    /// <summary>The duration in turns.</summary>
    [JsonProperty("turn")]
    public int Turn { get; set; }

    [JsonProperty("count")]
    public int Count { get; set; }

    /// <summary>The address of the status icon.</summary>
    [JsonProperty("filename")]
    public string? Filename { get; set; }

    [JsonProperty("description")]
    public string? Description { get; set; }

    /// <summary>The classes that make up the effect, innermost first.</summary>
    [JsonProperty("effects")]
    public List<EffectsClassJsonBase> Effects { get; set; } = [];

    /// <summary>The triggers as the text of a JSON array.</summary>
    [JsonProperty("trigger")]
    public string? TriggerString { get; set; }

    /// <summary>The categories under which the card lists' skill filters find the effect.</summary>
    [JsonProperty("filterIds")]
    public List<int> SkillFilters { get; set; } = [];

    /// <summary>The triggers, or null when there are none or their text is damaged.</summary>
    public JArray? Trigger => string.IsNullOrEmpty(TriggerString) ? null : _trigger ??= ReadTriggers(TriggerString);

    public int GetBaseTurn() => Turn;

    public int GetStatusId() => StatusId;

    public StatusType GetStatusType() => StatusMaster.Find(StatusId)?.StatusType ?? StatusType.None;

    public bool HasStatus() => StatusMaster.Find(StatusId) is not null;

    public virtual string GetStatusName() =>
        (IsOverrideStatusName ? OverrideStatusName : StatusMaster.Find(StatusId)?.Name) ?? "";

    public virtual string GetStatusDescription() =>
        (IsOverrideStatusDescription ? OverrideStatusDescription : StatusMaster.Find(StatusId)?.Description) ?? "";

    /// <summary>The status's name from the master data, ignoring any override by the effect.</summary>
    public string GetStatusEffectDescription() => StatusMaster.Find(StatusId)?.Name ?? "";

    public virtual string GetTemporaryEffectDescription() => "";

    /// <summary>Adds the effect's changes to the modifier and returns it.</summary>
    public virtual ParameterModifier GetStatus(ParameterModifier modifier) => modifier;

    private static JArray? ReadTriggers(string text)
    {
        try
        {
            return DataJson.Read<JArray>(text);
        }
        catch (JsonException failure)
        {
            Log.Error(failure, "The triggers of a skill effect can't be read. text = {0}", text);
            return null;
        }
    }
}
