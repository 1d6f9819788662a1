namespace Quillfen.Game.Data;

public enum TeamType
{
    UserTeam = 0,

    /// <summary>Imposed by a quest.</summary>
    SystemTeam = 1,

    /// <summary>Used in the same quest before.</summary>
    TemporaryQuestTeam = 2,
}

public enum TeamEditSaveTiming
{
    TeamEdit = 0,
    StartQuest = 1,
}

/// <summary>Heroes with their sidekicks and equipment, and the support position.</summary>
public interface ITeam
{
    int TeamId { get; }

    string Name { get; }

    List<TeamPositionInfoBase> Positions { get; }

    int SupportPosition { get; }

    Task Save(TeamEditSaveTiming timing, int? questId = null);

    void SetCard(
        int pos,
        UserHeroCard? hero,
        UserSidekickCard? sidekick,
        List<SkillMaster?>? equipmentSkills,
        int fanValue,
        bool useSeal);

    Task SwapPosition(int first, int second);

    List<UserHeroCard> GetTeamHero();

    List<UserSidekickCard> GetTeamSidekick();
}
