/*
 * Holds one row for each weapon form, keyed by the form itself. ParallelWeaponStatusCalculator
 * looks a row up and multiplies its base values by the weapon level, so an AttackBase of 1.5 gives
 * 15 at level 10. The feature values take no part in that calculation.
 */
namespace Quillfen.Game.Data;

/// <summary>A form of the parallel weapon and what each weapon level adds in it.</summary>
public class ParallelWeaponFormMaster : MasterData<ParallelWeaponForm, ParallelWeaponFormMaster>
{
    static ParallelWeaponFormMaster() => MasterDataFileName = "ParallelWeaponFormMaster";

    [JsonProperty("parallelWeaponFormId")]
    public ParallelWeaponForm Form { get; set; }

    [JsonProperty("formName")]
    public string FormName { get; set; } = "";

    [JsonProperty("iconFilename")]
    public string IconResource { get; set; } = "";

    [JsonProperty("atkBase")]
    public float AttackBase { get; set; }

    [JsonProperty("atkFeature")]
    public ParallelWeaponParameterFeature AttackFeature { get; set; }

    [JsonProperty("hpBase")]
    public float HpBase { get; set; }

    [JsonProperty("hpFeature")]
    public ParallelWeaponParameterFeature HpFeature { get; set; }

    [JsonProperty("decreaseDamageBase")]
    public float DecreaseDamageBase { get; set; }

    [JsonProperty("decreaseDamageFeature")]
    public ParallelWeaponParameterFeature DecreaseDamageFeature { get; set; }

    [JsonProperty("description")]
    public string Description { get; set; } = "";

    /// <summary>
    /// Declared here, not just inherited, so that a call through this class first runs its static
    /// constructor, which sets the file name.
    /// </summary>
    public static new void Load(string json) => LoadRows(json);

    public override ParallelWeaponForm GetKey() => Form;
}
