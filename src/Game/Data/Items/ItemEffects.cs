namespace Quillfen.Game.Data.Item;

/// <summary>Experience for a hero card.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class CardExpItemEffect : ItemEffectBase
{
    [JsonProperty("exp")]
    public int Exp { get; set; }
}

[JsonConverter(typeof(DefaultJsonConverter))]
public class SalesShortenItemEffect : ItemEffectBase
{
    /// <summary>The seconds by which a running sales job ends earlier.</summary>
    [JsonProperty("shortenValue")]
    public int ShortenValue { get; set; }
}

[JsonConverter(typeof(DefaultJsonConverter))]
public class StaminaRepairItemEffect : ItemEffectBase
{
    [JsonProperty("repairValue")]
    public int RepairValue { get; set; }

    /// <summary>Whether the value is a percentage of the player's stamina limit.</summary>
    [JsonProperty("isPercent")]
    public bool IsPercent { get; set; }

    /// <summary>The points that the player gets back now.</summary>
    public int RepairStamina => GetPoints(UserProfile.Instance?.Stamina?.MaxStamina ?? 0);

    public int GetPoints(int maxStamina) => IsPercent ? maxStamina * RepairValue / 100 : RepairValue;
}

/// <summary>Fans for the hero of a stock, or with stock 0 for every hero of a base rarity.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class HeroPieceItemEffect : ItemEffectBase
{
    [JsonProperty("addFan")]
    public int AddFan { get; set; }

    [JsonProperty("stockId")]
    public int StockId { get; set; }

    [JsonProperty("rarity")]
    public int Rarity { get; set; }
}

/// <summary>Ranks up the sidekick of a stock, or with stock 0 every sidekick of a rarity.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class SidekickHeartItemEffect : ItemEffectBase
{
    [JsonProperty("stockId")]
    public int StockId { get; set; }

    [JsonProperty("rarity")]
    public int Rarity { get; set; }
}

[JsonConverter(typeof(DefaultJsonConverter))]
public class GeneralCurrencyExchangeItemEffect : ItemEffectBase
{
    /// <summary>The currency given for one item.</summary>
    [JsonProperty("exchangeValue")]
    public int GeneralCurrencyExchangeValue { get; set; }
}

/// <summary>Strengthens the heroes of a quest.</summary>
public abstract class BoostItemEffect : ItemEffectBase
{
    [JsonProperty("value")]
    public int Value { get; set; }
}

[JsonConverter(typeof(DefaultJsonConverter))]
public class BoostItemAttackUp : BoostItemEffect;

[JsonConverter(typeof(DefaultJsonConverter))]
public class BoostItemHpUp : BoostItemEffect;

[JsonConverter(typeof(DefaultJsonConverter))]
public class BoostItemDamageDecrease : BoostItemEffect;

[JsonConverter(typeof(DefaultJsonConverter))]
public class ParallelWeaponExpItemEffect : ItemEffectBase
{
    [JsonProperty("exp")]
    public int Exp { get; set; }
}

[JsonConverter(typeof(DefaultJsonConverter))]
public class ParallelWeaponFormItemEffect : ItemEffectBase
{
    /// <summary>The form that the weapon changes to.</summary>
    [JsonProperty("form")]
    public ParallelWeaponForm Form { get; set; }
}

[JsonConverter(typeof(DefaultJsonConverter))]
public class SkillLearnItemEffect : ItemEffectBase
{
    [JsonProperty("skillId")]
    public int LearnSkillId { get; set; }

    public SkillMaster? LearnSkill => SkillMaster.Find(LearnSkillId);
}

/// <summary>Music for the office.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class BGMRecordItemEffect : ItemEffectBase
{
    [JsonProperty("bgmAddress")]
    public string BGMAddress { get; set; } = "";

    [JsonProperty("bgmTitleKey")]
    public string BGMTitleKey { get; set; } = "";

    public string BGMTitle => GameText.Get(BGMTitleKey);
}

/// <summary>A wallpaper for the office.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class OfficeWallpaperItemEffect : ItemEffectBase
{
    [JsonProperty("bgAddress")]
    public string WallpaperAddress { get; set; } = "";

    [JsonProperty("bgTitleKey")]
    public string WallpaperTitleKey { get; set; } = "";

    public string WallpaperTitle => GameText.Get(WallpaperTitleKey);
}
