namespace Quillfen.Game.Battle;

/// <summary>Whom a skill or one of its effects is aimed at.</summary>
public enum Target
{
    Own = 0,
    Team = 1,
    Enemy = 2,
    TeamAll = 3,
    EnemyAll = 4,
    None = 5,
    TeamRandom = 6,
    EnemyRandom = 7,
    NeedHealTeam = 8,
    NeedCureTeam = 9,
    FromAll = 10,
    MostDamagedTeamCharacter = 11,
    SubTeamAll = 12,
    HighestAtkTeamCharacter = 13,
    TeamAllWithoutOwn = 14,
    SubEnemyAll = 15,
}
