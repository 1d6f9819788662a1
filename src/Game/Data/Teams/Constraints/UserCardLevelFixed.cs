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
    public UserHeroCard? GetFixHeroCard(int heroCardId)
    {
        var card = UserHeroCard.Find(heroCardId);
        return card is null || FixedLevel == 0 ? card : card.CopyToLevelFix(FixedLevel, IsFix);
    }

    public UserSidekickCard? GetFixSidekickCard(int sidekickCardId) => UserSidekickCard.Find(sidekickCardId);
}

/// <summary>A slot of a roguelike team. Its heroes fight at their own level, whatever the server sends.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class RoguelikeUserCardSet : UserCardLevelFixed
{
    public override int FixedLevel
    {
        get => 0;
        set { }
    }

    public override bool IsFix
    {
        get => false;
        set { }
    }

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) =>
        new RoguelikeUserCardPositionInfo(positionId, this);
}
