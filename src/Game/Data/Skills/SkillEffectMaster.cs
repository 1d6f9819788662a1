/*
 * Holds one row of the skill effect table, keyed by EffectId. The row's details sit in a nested
 * JSON object, and the getters only pass its values on. SkillMaster.GetUseView finds rows through
 * SkillEffectTiming.GetSkill and adds their GetBaseViewChange to the cost of the skill.
 */
namespace Quillfen.Game.Data;

public class SkillEffectMaster : MasterData<int, SkillEffectMaster>, ISkillEffectMaster
{
    private const string BaseViewChangeClass = "ChangeSkillBaseView";

    static SkillEffectMaster() => MasterDataFileName = "SkillEffectMaster";

    [JsonProperty("skillEffectId")]
    public int EffectId { get; set; }

    [JsonProperty("skillEffectJson")]
    public SkillEffectJsonBase SkillEffectJSON { get; set; } = new();

    public override int GetKey() => EffectId;

    /// <summary>What the effect adds to the base View cost of its skill.</summary>
    public int GetBaseViewChange()
    {
        // Only the outermost entry of the effect chain counts.
        var link = SkillEffectJSON.Effects.FindLast(effect => effect.ClassName == BaseViewChangeClass);
        // No matching entry, a Parameter that is no JSON object and an absent "value" all end as
        // 0. Matching entries aren't summed: with -10 followed by -20 the result is -20.
        return (int?)(link?.Parameter as JObject)?["value"] ?? 0;
    }

    public int GetStatusId() => SkillEffectJSON.StatusId;

    public int GetTurn() => SkillEffectJSON.Turn;

    public bool GetIsTemporary() => SkillEffectJSON.IsTemporary;

    public bool GetIsCountDownEffect() => SkillEffectJSON.IsCountDownEffect;

    public bool GetCanDispel() => SkillEffectJSON.CanDispel;

    public string GetStatusName() => SkillEffectJSON.GetStatusName();

    public string GetTemporaryEffectDescription() => SkillEffectJSON.GetTemporaryEffectDescription();
}
