namespace Quillfen.Game.Data;

/// <summary>For windows that only open on the player's own cards: any other id is a fault, which closes the window.</summary>
public static class OwnCards
{
    public static UserHeroCard Hero(int cardId) =>
        UserHeroCard.FindInAnyRank(cardId) ?? throw new ArgumentException($"The player has no hero card {cardId}");

    public static UserSidekickCard Sidekick(int cardId) =>
        UserSidekickCard.FindInAnyRank(cardId) ?? throw new ArgumentException($"The player has no sidekick card {cardId}");
}
