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
        if (hero is not null)
        {
            use = TakeHeroFromOtherPosition(hero, target, use);
        }

        if (sidekick is not null)
        {
            TakeSidekickFromOtherPosition(sidekick, target);
        }

        target.SetCards(hero, sidekick, use.FanValue, use.UseSeal, use.EquipmentSkills);
    }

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

    /// <summary>Returns the settings that the hero will use: two heroes that swap positions each keep their own.</summary>
    private HeroUse TakeHeroFromOtherPosition(UserHeroCard hero, TeamPositionInfoBase target, HeroUse use)
    {
        var other = Positions.Find(position => position.GetHeroCard() is { } card && IsSame(card, hero));
        if (other is null || other == target)
        {
            return use;
        }

        if (target.GetHeroCard() is not { } replaced)
        {
            other.Remove(CardType.Hero);
            other.Remove(CardType.Sidekick);
            other.RemoveEquip();
            return use;
        }

        var kept = HeroUse.Of(other);
        var moved = HeroUse.Of(target);
        other.SetCards(replaced, null, moved.FanValue, moved.UseSeal, moved.EquipmentSkills);
        return kept;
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
