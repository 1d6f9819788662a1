namespace Quillfen.Game.Data;

/// <summary>A team whose positions a quest imposes. It lives for one step of the quest and is never saved.</summary>
public class SystemTeam : UserTeam
{
    private const int PositionCount = 5;

    public SystemTeam(List<TeamConditionBase?>? constraints, bool supportEnable)
    {
        SupportPosition = supportEnable ? GetActiveTeam().SupportPosition : 0;
        for (var id = 1; id <= PositionCount; id++)
        {
            Positions.Add(constraints?.ElementAtOrDefault(id - 1)?.GetTeamPositionInfo(id) ?? CreateFreePosition(id));
        }

        // A rule may stand where the support stands in the active team.
        if (supportEnable && !Positions.Exists(position => position is SupportCardPositionInfo)
            && Positions.FindLast(position => position.PositionType == PositionType.UserFree) is { } free)
        {
            Positions[free.PositionIndex] = new SupportCardPositionInfo(free.PositionId);
        }

        SupportPosition = Positions.Find(position => position is SupportCardPositionInfo)?.PositionId ?? 0;
    }

    [JsonConstructor]
    internal SystemTeam()
    {
    }

    public override TeamType TeamType { get; set; } = TeamType.SystemTeam;

    public override Task Save(TeamEditSaveTiming timing, int? questId = null) => Task.CompletedTask;

    public override UserTeam ReloadTeam() => this;

    /// <summary>
    /// Takes over another team's heroes, each once and with what it carries. The slots that few of them fit choose first;
    /// the others are filled in order. Gaps are taken over as well, unless somebody would stay behind for one.
    /// </summary>
    public void FillFrom(UserTeam source)
    {
        var offers = source.Positions.OfType<UserCardPositionInfo>().ToList();
        var slots = Positions.OfType<UserCardPositionInfo>()
            .OrderBy(slot => slot is UserCardFixedPositionInfo ? -1 : offers.Count(offer => Fits(offer, slot))).ToList();
        foreach (var (index, slot) in slots.Index())
        {
            var hasRoomForGap = offers.Count(IsFilled) < slots.Count - index;
            if (offers.Find(offer => Fits(offer, slot) && (hasRoomForGap || IsFilled(offer))) is { } offer)
            {
                offers.Remove(offer);
                Fill(slot, offer);
            }
        }
    }

    private static bool IsFilled(TeamPositionInfoBase offer) => offer.GetHeroCard() is not null;

    /// <summary>An empty position stays a gap only in a slot that is open to every hero.</summary>
    private bool Fits(TeamPositionInfoBase offer, TeamPositionInfoBase slot) =>
        offer.GetHeroCard() is { } hero ? slot.Allows(hero, this) : slot.Constraint?.GetHeroCardFilter(this) is null;

    private void Fill(TeamPositionInfoBase slot, TeamPositionInfoBase offer)
    {
        var sidekick = slot.AllowsSidekick(offer.SidekickCardId, this) ? offer.GetSidekickCard() : null;
        slot.SetCards(offer.GetHeroCard(), sidekick, offer.UseFanValue, offer.UseSealSkillEffect, offer.GetEquipmentSkills());
    }

    private TeamPositionInfoBase CreateFreePosition(int positionId) => positionId == SupportPosition
        ? new SupportCardPositionInfo(positionId)
        : new UserCardPositionInfo(positionId);
}
