using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Quillfen.LocalServer.Rules;

/// <summary>How a battle went, as the game reports it.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class BattleReport : IRequestRecord
{
    // In the order used to compute the token.
    private static readonly string[] Counters =
    [
        "maxOneCharacterAttackDamage", "maxOneCharacterDefencedDamage", "maxAttackDamage", "maxDefencedDamage",
        "totalAttackDamage", "totalDefenceDamage", "clearTurn", "maxGetView", "maxStoreView", "totalStoreView",
        "totalUseView", "totalEnemyUseView", "maxComboCount",
    ];

    public bool IsWin { get; set; }
    public JObject Statistics { get; set; } = [];
    public string Token { get; set; } = "";

    /// <summary>The stamp that identifies the reported battle.</summary>
    public string StartAt { get; set; } = "";

    public int Get(string counter) => (int?)Statistics[counter] ?? 0;

    public bool IsWellFormed() =>
        Counters.All(counter => Statistics[counter] is null or JValue { Value: long and >= int.MinValue and <= int.MaxValue });

    /// <exception cref="Refusal">The report is for another battle, or its counters were tampered with.</exception>
    public void Check(int playerId, JObject battle)
    {
        if (StartAt != (string?)battle["startAt"] || Token != CreateToken(playerId))
        {
            throw Refusal.BadInput();
        }
    }

    private string CreateToken(int playerId)
    {
        var text = string.Concat(Counters.Select(counter => string.Create(CultureInfo.InvariantCulture, $"{Get(counter)}&")));
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture,
            $"{text}{playerId}"))));
    }
}
