namespace Quillfen.Game.Data;

/// <summary>The parallel weapon of one of the player's hero cards.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class UserParallelWeapon
{
    [JsonProperty("parallelWeaponFormId")]
    public ParallelWeaponForm Form { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("totalExp")]
    public int TotalExp { get; set; }

    public ParallelWeaponParameter Parameter => new(Form, Level);

    public int Attack => Parameter.Attack;

    public int Hp => Parameter.Hp;

    public int DecreaseDamage => Parameter.DecreaseDamage;

    /// <summary>The stats of the current form at the highest level.</summary>
    public ParallelWeaponParameter MaxLevelParameter => new(Form, ParallelWeaponExpMaster.MaxLevel);

    public int MaxAttack => MaxLevelParameter.Attack;

    public int MaxHp => MaxLevelParameter.Hp;

    public int MaxDecreaseDamage => MaxLevelParameter.DecreaseDamage;

    public bool IsMaxLevel => Level == ParallelWeaponExpMaster.MaxLevel;
}
