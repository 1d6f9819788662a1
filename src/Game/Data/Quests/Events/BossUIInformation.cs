/*
 * Optional prefab addresses for a boss's UI; BossUIModel supplies the defaults.
 */
namespace Quillfen.Game.Data;

[JsonObject(MemberSerialization.OptIn)]
public class BossUIInformation
{
    [JsonProperty] public string? OverBossUIPrefabAddress { get; set; }
    [JsonProperty] public string? BossMarkPrefabAddress { get; set; }
}
