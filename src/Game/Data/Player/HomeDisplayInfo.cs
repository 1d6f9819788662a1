namespace Quillfen.Game.Data;

/// <summary>A card shown on the home screen, which is also the speaker of its lines.</summary>
public sealed class HomeDisplayInfo
{
    public HomeDisplayInfo(UserHeroCard card) => (Card, Serifable, IsHero) = (card, card, true);

    public HomeDisplayInfo(UserSidekickCard card) => (Card, Serifable, IsHero) = (card, card, false);

    public ICard Card { get; }
    public ISerifable Serifable { get; }
    public bool IsHero { get; }
}
