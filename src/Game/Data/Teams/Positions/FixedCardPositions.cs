using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

/// <summary>A slot that requires one specific card of the player.</summary>
public class UserCardFixedPositionInfo : UserCardPositionInfo
{
    public UserCardFixedPositionInfo()
    {
    }

    public UserCardFixedPositionInfo(int positionId, UserCardFixed constraint)
        : base(positionId, constraint.HeroCardId) =>
        (PositionType, Constraint) = (PositionType.UserCardFixed, constraint);

    private int FixedHeroCardId => (Constraint as UserCardFixed)?.HeroCardId ?? HeroCardId;

    /// <summary>The hero stays in the slot when a rank up replaces the card that the quest has named.</summary>
    public override UserHeroCard? GetHeroCard() => UserHeroCard.FindInAnyRank(FixedHeroCardId);

    public override TeamPositionInfoBase SetCards(
        UserHeroCard? hero,
        UserSidekickCard? sidekick,
        int fanValue,
        bool useSkillSealEffect,
        List<SkillMaster?>? equipmentSkill)
    {
        base.SetCards(null, sidekick, fanValue, useSkillSealEffect, equipmentSkill);
        HeroCardId = GetHeroCard()?.CardId ?? FixedHeroCardId;
        return this;
    }

    public override bool Allows(UserHeroCard hero, UserTeam team) => hero.StockId == GetHeroCard()?.StockId;

    public override void SelectHero(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel)
    {
    }

    public override void Breakup(bool sidekickOnly)
    {
        Remove();
        RemoveEquip();
    }

    /// <summary>Removes only the sidekick; the hero is fixed.</summary>
    public virtual void Remove() => SidekickCardId = 0;
}

/// <summary>A slot for the cards of certain characters.</summary>
public class UserCardStockFixedPositionInfo : UserCardPositionInfo
{
    public UserCardStockFixedPositionInfo()
    {
    }

    public UserCardStockFixedPositionInfo(int positionId, UserCardStockFixed constraint) : base(positionId) =>
        (PositionType, Constraint) = (PositionType.UserCardStockFixed, constraint);
}

/// <summary>A slot for cards of certain elements.</summary>
public class UserCardElementFixedPositionInfo : UserCardPositionInfo
{
    public UserCardElementFixedPositionInfo()
    {
    }

    public UserCardElementFixedPositionInfo(int positionId, UserCardElementFixed constraint) : base(positionId) =>
        (PositionType, Constraint) = (PositionType.UserCardElementFixed, constraint);
}
