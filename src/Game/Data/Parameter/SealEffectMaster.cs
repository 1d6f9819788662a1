using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Data;

/// <summary>What a seal level changes.</summary>
public class SealEffectMaster : MasterData<int, SealEffectMaster>
{
    private HeroCardSealModifier? _modifier;

    static SealEffectMaster() => MasterDataFileName = "SealEffectMaster";

    [JsonProperty("sealLevel")]
    public int SealLevel { get; set; }

    /// <summary>"atk", "hp" and "useView", each {"isPercent", "value"}; any may be missing.</summary>
    [JsonProperty("sealEffectJson")]
    public JObject SealEffectJson { get; set; } = [];

    /// <summary>The level's modifier; cached, because card lists read every card's attack.</summary>
    public HeroCardSealModifier Modifier => _modifier ??= new HeroCardSealModifier(SealEffectJson);

    public static new void Load(string json) => LoadRows(json);

    public override int GetKey() => SealLevel;
}
