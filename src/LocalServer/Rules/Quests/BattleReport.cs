using Quillfen.Game.Battle;

namespace Quillfen.LocalServer.Rules;

/// <summary>How a battle went, as the game reports it.</summary>
[JsonObject(NamingStrategyType = typeof(ClientNaming))]
public sealed class BattleReport
{
    public bool IsWin { get; set; }
    public BattleStatistics Statistics { get; set; } = new();
    public string Token { get; set; } = "";

    /// <summary>The stamp that identifies the reported battle.</summary>
    public string StartAt { get; set; } = "";

    /// <exception cref="Refusal">The report is for another battle, or its counters were tampered with.</exception>
    public void Check(int playerId, BattleQuestEvent battle)
    {
        if (StartAt != battle.StartAtStr || Token != Statistics.HashCode(playerId))
        {
            throw Refusal.BadInput();
        }
    }
}
