using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Quillfen.Game.Battle;

/// <summary>The counters of one battle.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class BattleStatistics
{
    [JsonProperty("maxOneCharacterAttackDamage")] public int MaxOneCharacterAttackDamage { get; set; }
    [JsonProperty("maxOneCharacterDefencedDamage")] public int MaxOneCharacterDefencedDamage { get; set; }
    [JsonProperty("maxAttackDamage")] public int MaxAttackDamage { get; set; }
    [JsonProperty("maxDefencedDamage")] public int MaxDefencedDamage { get; set; }
    [JsonProperty("totalAttackDamage")] public int TotalAttackDamage { get; set; }
    [JsonProperty("totalDefenceDamage")] public int TotalDefenceDamage { get; set; }
    [JsonProperty("clearTurn")] public int ClearTurn { get; set; }
    [JsonProperty("maxGetView")] public int MaxGetView { get; set; }
    [JsonProperty("maxStoreView")] public int MaxStoreView { get; set; }
    [JsonProperty("totalStoreView")] public int TotalStoreView { get; set; }
    [JsonProperty("totalUseView")] public int TotalUseView { get; set; }
    [JsonProperty("totalEnemyUseView")] public int TotalEnemyUseView { get; set; }
    [JsonProperty("maxComboCount")] public int MaxComboCount { get; set; }

    /// <summary>How often each combatant fell, by battle id.</summary>
    [JsonProperty("characterDeathCount")] public Dictionary<int, int> CharacterDeathCount { get; set; } = [];

    [JsonProperty("enemyDeathCount")] public Dictionary<int, int> EnemyDeathCount { get; set; } = [];

    IEnumerable<int> Counters =>
    [
        MaxOneCharacterAttackDamage, MaxOneCharacterDefencedDamage, MaxAttackDamage, MaxDefencedDamage,
        TotalAttackDamage, TotalDefenceDamage, ClearTurn, MaxGetView, MaxStoreView, TotalStoreView, TotalUseView,
        TotalEnemyUseView, MaxComboCount,
    ];

    /// <summary>The token with which the server checks the counters.</summary>
    public string HashCode()
    {
        var text = new StringBuilder();
        foreach (var counter in Counters) text.Append(CultureInfo.InvariantCulture, $"{counter}&");
        text.Append(CultureInfo.InvariantCulture, $"{UserProfile.Instance?.PlayerId ?? 0}");
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }
}
