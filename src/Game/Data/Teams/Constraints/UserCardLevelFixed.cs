using Quillfen.Game.Cards;

namespace Quillfen.Game.Data;

/// <summary>The hero in this slot fights at a given level, or at most at that level.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class UserCardLevelFixed : TeamConditionBase
{
    /// <summary>0 for the card's own level.</summary>
    [JsonProperty("fixedLevel")] public virtual int FixedLevel { get; set; }

    /// <summary>True also raises lower cards to the level; false only caps it.</summary>
    [JsonProperty("isFix")] public virtual bool IsFix { get; set; }

    public override ISelectorFilter? GetHeroCardFilter(UserTeam selectedTeam) => null;

    public override ISelectorFilter? SidekickCardFilter(UserTeam selectedTeam) => null;

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) =>
        new CardLevelFixedCardPositionInfo(positionId, this);

    /// <summary>The player's card as it fights in this slot.</summary>
    public virtual UserHeroCard? GetFixHeroCard(int heroCardId)
    {
        var card = UserHeroCard.FindInAnyRank(heroCardId);
        return card is null || FixedLevel == 0 ? card : card.CopyToLevelFix(FixedLevel, IsFix);
    }

    public UserSidekickCard? GetFixSidekickCard(int sidekickCardId) => UserSidekickCard.FindInAnyRank(sidekickCardId);
}
