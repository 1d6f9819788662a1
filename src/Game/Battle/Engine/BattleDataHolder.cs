namespace Quillfen.Game.Battle;

/// <summary>The state that a running battle shares. Who is in reserve enters in the order of the queue.</summary>
public class BattleDataHolder
{
    public List<BattleCharacter> TeamList { get; } = [];
    public Queue<BattleCharacter> SubTeamList { get; } = [];
    public List<BattleCharacter> EnemyList { get; } = [];
    public Queue<BattleCharacter> SubEnemyList { get; } = [];
    public BattleQuestEvent? BattleQuestEvent { get; set; }
    public BattleStatistics Statistics { get; set; } = new();
}
