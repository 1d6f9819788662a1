using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

/// <summary>A slot in which the player's cards fight at a given level, or at most at that level.</summary>
public class CardLevelFixedCardPositionInfo : UserCardPositionInfo
{
    public CardLevelFixedCardPositionInfo()
    {
    }

    public CardLevelFixedCardPositionInfo(
        int positionId, UserCardLevelFixed constraint, int heroCardId = 0, int sidekickCardId = 0)
        : base(positionId, heroCardId, sidekickCardId)
    {
        (PositionType, Constraint) = (PositionType.UserCardLevelFixed, constraint);
        (FixedLevel, IsFix) = (constraint.FixedLevel, constraint.IsFix);
    }

    [JsonProperty("fixedLevel")] public int FixedLevel { get; set; }

    /// <summary>True also raises lower cards to the level; false only caps it.</summary>
    [JsonProperty("isFix")] public bool IsFix { get; set; }

    public override UserHeroCard? GetHeroCard() =>
        Constraint is UserCardLevelFixed constraint ? constraint.GetFixHeroCard(HeroCardId) : base.GetHeroCard();

    public override HeroSelectorOption CreateHeroOption(TeamEditStateModel? stateModel)
    {
        var option = base.CreateHeroOption(stateModel);
        (option.LevelLimit, option.IsLevelLimitFix) = (FixedLevel, IsFix);
        return option;
    }
}
