namespace Quillfen.Game.Data;

// Assigning cards to positions. A card is in at most one position, so the previous occupant is swapped or removed.
public partial class UserTeam
{
    public void SetCard(
        int pos,
        UserHeroCard? hero,
        UserSidekickCard? sidekick,
        List<SkillMaster?>? equipmentSkills,
        int fanValue,
        bool useSeal)
    {
        var target = FindPosition(pos) ?? AddPosition(pos);
        var use = new HeroUse(equipmentSkills, fanValue, useSeal);
        if (hero is not null && FindOtherPosition(hero, target) is { } former)
        {
            sidekick ??= FindFollower(former, target);
            use = ChangePlaces(former, target);
        }

        if (sidekick is not null)
        {
            TakeSidekickFromOtherPosition(sidekick, target);
        }

        target.SetCards(hero, sidekick, use.FanValue, use.UseSeal, use.EquipmentSkills);
    }

    /// <summary>
    /// Takes away the sidekicks whose heroes an update of the game has taken: nobody sees them, and the next hero would get them.
    /// </summary>
    public void RemoveLoneSidekicks() => Positions.FindAll(position => position is UserCardPositionInfo && position.GetHeroCard() is null)
        .ForEach(position => position.Remove(CardType.Sidekick));

    /// <summary>Gives the borrowed hero back with all that it carries. Nothing is saved.</summary>
    public void RemoveSupport() => (FindPosition(SupportPosition) as SupportCardPositionInfo)
        ?.SetCards(null, null, TeamPositionInfoBase.OwnFanValue, useSkillSealEffect: true, []);

    private UserCardPositionInfo AddPosition(int positionId)
    {
        var position = new UserCardPositionInfo(positionId);
        Positions.Add(position);
        SortPositions();
        return position;
    }

    private UserCardPositionInfo? FindOtherPosition(UserHeroCard hero, TeamPositionInfoBase target) =>
        Positions.OfType<UserCardPositionInfo>()
            .FirstOrDefault(position => position != target && position.GetHeroCard() is { } card && IsSame(card, hero));

    /// <summary>The sidekick that a hero takes along into an empty position. Where two heroes change places, the sidekicks stay.</summary>
    private UserSidekickCard? FindFollower(TeamPositionInfoBase former, TeamPositionInfoBase target) =>
        target.GetHeroCard() is null && target.AllowsSidekick(former.SidekickCardId, this) ? former.GetSidekickCard() : null;

    /// <summary>Returns the settings that the hero brings along. One that it replaces takes its former position.</summary>
    private static HeroUse ChangePlaces(TeamPositionInfoBase former, TeamPositionInfoBase target)
    {
        var (brought, replaced, replacedUse) = (HeroUse.Of(former), target.GetHeroCard(), HeroUse.Of(target));
        if (replaced is null)
        {
            former.Breakup(sidekickOnly: false);
        }

        former.SetCards(replaced, null, replacedUse.FanValue, replacedUse.UseSeal, replacedUse.EquipmentSkills);
        return brought;
    }

    private void TakeSidekickFromOtherPosition(UserSidekickCard sidekick, TeamPositionInfoBase target)
    {
        var other = Positions.Find(position => ReferenceEquals(position.GetSidekickCard(), sidekick));
        if (other is null)
        {
            return;
        }

        var replaced = target.GetSidekickCard();
        // A character can't be its own sidekick.
        if (replaced is null || other.GetHeroCard()?.CharacterId == replaced.CharacterId)
        {
            other.Remove(CardType.Sidekick);
        }
        else
        {
            other.SetCards(null, replaced, other.UseFanValue, other.UseSealSkillEffect, null);
        }
    }

    private static bool IsSame(UserHeroCard one, UserHeroCard other) =>
        ReferenceEquals(one, other) || (one.CardId == other.CardId && one.Owner == other.Owner);

    private readonly record struct HeroUse(List<SkillMaster?>? EquipmentSkills, int FanValue, bool UseSeal)
    {
        public static HeroUse Of(TeamPositionInfoBase position) =>
            new(position.GetEquipmentSkills(), position.UseFanValue, position.UseSealSkillEffect);
    }
}
