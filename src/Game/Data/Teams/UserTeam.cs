using System.Runtime.Serialization;

namespace Quillfen.Game.Data;

/// <summary>
/// A team of the player. Positions are looked up by id, so an unknown position leaves a gap and doesn't shift the
/// others.
/// </summary>
public partial class UserTeam : UserData<int, UserTeam>, ITeam
{
    private const int DefaultSupportPosition = 5;

    // The id of the team that this empty placeholder represents, when the server doesn't have that team yet.
    private int? _standsInFor;

    /// <summary>False when the client wrote the JSON, to pass the team to a window.</summary>
    internal bool IsFromServer { get; set; } = true;

    [JsonProperty("teamType")] public virtual TeamType TeamType { get; set; } = TeamType.UserTeam;

    public virtual int TeamId { get; protected set; }

    [JsonProperty("teamName")] public virtual string Name { get; protected set; } = "";

    [JsonProperty("positions")] public List<TeamPositionInfoBase> Positions { get; set; } = [];

    /// <summary>The position of the support hero; 0 for none.</summary>
    [JsonProperty("supportPosition")] public virtual int SupportPosition { get; set; } = DefaultSupportPosition;

    /// <summary>The id under which the team is saved and found again.</summary>
    [JsonProperty("teamId")]
    public int SavedTeamId
    {
        get => _standsInFor ?? TeamId;
        private set => TeamId = value;
    }

    /// <summary>How many of the player's own heroes are in the team.</summary>
    public int GetWithoutSupportTeamCount => CountWithoutSupport();

    /// <summary>The team with which the player starts quests, an empty one when there is none yet.</summary>
    public static UserTeam GetActiveTeam()
    {
        var activeId = UserProfile.Instance?.ActiveTeamId ?? 1;
        if (Find(activeId) is { } team)
        {
            return team;
        }

        var empty = CreateEmptyTeam();
        empty._standsInFor = activeId;
        return GetAllDatas()[activeId] = empty;
    }

    public static UserTeam CreateEmptyTeam()
    {
        var team = new UserTeam { TeamId = 1, Name = "Team1" };
        for (var id = 1; id < team.SupportPosition; id++)
        {
            team.Positions.Add(new UserCardPositionInfo(id));
        }

        team.Positions.Add(new SupportCardPositionInfo(team.SupportPosition));
        return team;
    }

    /// <summary>
    /// The skills of the ids or, without ids, those that the hero carries in a team: the player's own, and not a borrowed one of the
    /// same character. In slot order, with null for an empty slot.
    /// </summary>
    public static List<SkillMaster?>? GetEquipmentSkills(
        int teamId, UserHeroCard userHeroCard, List<int>? equipmentSkillIds)
    {
        if (equipmentSkillIds is not null)
        {
            return equipmentSkillIds.FindRows(SkillMaster.Find);
        }

        return Find(teamId)?.FindOwnPosition(userHeroCard)?.GetEquipmentSkills();
    }

    public override int GetKey() => TeamId;

    public TeamPositionInfoBase? FindPosition(int positionId) =>
        Positions.Find(position => position.PositionId == positionId);

    /// <summary>Where the player's own hero stands, whatever its rank was then.</summary>
    public TeamPositionInfoBase? FindOwnPosition(UserHeroCard hero) =>
        Positions.Find(position => position is UserCardPositionInfo && position.GetHeroCard()?.StockId == hero.StockId);

    public List<UserHeroCard> GetTeamHero() =>
        [.. Positions.Select(position => position.GetHeroCard()).OfType<UserHeroCard>()];

    public List<UserSidekickCard> GetTeamSidekick() =>
        [.. Positions.Select(position => position.GetSidekickCard()).OfType<UserSidekickCard>()];

    /// <summary>The sidekick paired with a hero.</summary>
    public UserSidekickCard? GetSidekick(UserHeroCard card) =>
        Positions.Find(position => position.GetHeroCard()?.CardId == card.CardId)?.GetSidekickCard();

    /// <summary>The position of a character; 0 when it isn't in the team.</summary>
    public int GetPosition(UserHeroCard card) =>
        Positions.Find(position => (position.GetHeroCard()?.StockId ?? 0) == card.StockId)?.PositionId ?? 0;

    public void SetSupportPosition(int pos) => SupportPosition = pos;

    /// <summary>Recomputes the support position.</summary>
    public void Refresh() => SupportPosition =
        Positions.Find(position => position.PositionType == PositionType.Support)?.PositionId ?? 0;

    public virtual async Task SetTeamName(string? name)
    {
        if (!NameRule.HasVisibleLetter(name))
        {
            return;
        }

        Name = name;
        await Save(TeamEditSaveTiming.TeamEdit);
    }

    /// <summary>Exchanges two positions at once, and saves the team.</summary>
    public Task SwapPosition(int first, int second)
    {
        var (from, to) = (FindPosition(first), FindPosition(second));
        from?.SetPositionId(second);
        to?.SetPositionId(first);
        SortPositions();
        Refresh();
        return Save(TeamEditSaveTiming.TeamEdit);
    }

    public virtual void Breakup(bool sidekickOnly) => Positions.ForEach(position => position.Breakup(sidekickOnly));

    /// <summary>Replaces the cards that were ranked up since the team was saved with their current rank.</summary>
    public void RefreshRankUpCharacter()
    {
        foreach (var position in Positions)
        {
            if (position.PositionType is PositionType.Support or PositionType.SystemCardFixed or PositionType.NoCardSet)
            {
                continue;
            }

            position.HeroRankUpProcess();
            position.SidekickRankUpProcess();
            position.EquipSkillRankUpProcess();
        }
    }

    // A plain loop: the team screen asks in every frame.
    private int CountWithoutSupport()
    {
        var count = 0;
        foreach (var position in Positions)
        {
            count += position.PositionType != PositionType.Support && position.GetHeroCard() is not null ? 1 : 0;
        }

        return count;
    }

    private void SortPositions() => Positions.Sort((one, other) => one.PositionId.CompareTo(other.PositionId));

    [OnDeserialized]
    private void LeaveOutUnknownPositions(StreamingContext context)
    {
        Positions ??= [];
        Positions.RemoveAll(position => position is null || (IsFromServer && IsForQuestsOnly(position)));
    }

    // Such a slot comes from a quest constraint. In a team from the server it has no constraint and so no meaning.
    private static bool IsForQuestsOnly(TeamPositionInfoBase position) =>
        position is UserCardStockFixedPositionInfo or NoCardSetPositionInfo;
}
