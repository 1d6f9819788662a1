/*
 * Carries what one draw gave and what the next would cost, converted from the server's JSON by
 * CreateGachaResult.
 */
namespace Quillfen.Game.Gacha;

/// <summary>The server's response to one draw.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class GachaResult
{
    [JsonProperty("gacha")]
    public List<GachaResultEntity> Results { get; set; } = [];

    /// <summary>What drawing again costs.</summary>
    [JsonProperty("continuePrice")]
    public GachaPrice? Price { get; set; }

    [JsonProperty("gachaId")]
    public int GachaId { get; set; }

    /// <summary>
    /// Goes by the number of results alone: 2 are enough, while 1 or none give false.
    /// </summary>
    public bool IsTenGacha => Results.Count > 1;

    public static GachaResult CreateGachaResult(JObject answer) => DataJson.Convert<GachaResult>(answer)!;
}
