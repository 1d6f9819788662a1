/*
 * Checks which placement record is chosen for a character's picture and how it is applied to a
 * figure in the scene. Records are grouped by stock id and narrowed by display type, card type,
 * skin and visual type. The lookup is tested directly first, then through the overloads that take
 * an owned card, a lent card or a combatant. The constructor fills the table before each test, and
 * the later tests load their own records over it.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class CardPositionTests : GameTest
{
    public CardPositionTests() => CardPositionMaster.Load("""
        {"1": [{"displayType": 1, "cardType": 1, "skinId": 0, "visualType": 2, "xPosition": 10},
               {"displayType": 1, "cardType": 0, "skinId": 2, "visualType": 0, "xPosition": 20},
               {"displayType": 1, "cardType": 0, "skinId": 2, "visualType": 0, "xPosition": 30},
               {"displayType": 0, "xPosition": 40}]}
        """);

    /// <summary>
    /// A record with skin 0 also serves skin 2, as the first case shows, but a record for skin 2
    /// does not serve skin 0, so the last case finds nothing. Card type 0 serves heroes and
    /// sidekicks alike. Records 20 and 30 are equally particular, and the earlier one wins. The
    /// record with display type 0 does not stand in for Home.
    /// </summary>
    [Theory]
    [InlineData(CardType.Hero, 2, VisualType.Still, 10)]
    [InlineData(CardType.Hero, 2, VisualType.Stand, 20)]
    [InlineData(CardType.Sidekick, 2, VisualType.Stand, 20)]
    [InlineData(CardType.Sidekick, 0, VisualType.Stand, null)]
    public void TheMostParticularPlacementWins(CardType cardType, int skinId, VisualType visualType, int? x) =>
        Assert.Equal(x, CardPositionMaster.FindPositionInfo(1, cardType, skinId, visualType, DisplayType.Home)?.X);

    [Fact]
    public void AHeroIsPlacedByTheClothesInWhichItIsShown()
    {
        CardMaster.Load("""{"1": {"heroCardId": 1, "stockId": 1}}""");
        CardPositionMaster.Load("""
            {"1": [{"displayType": 6, "xPosition": 10}, {"displayType": 6, "skinId": 2, "xPosition": 20}]}
            """);
        var lent = DataJson.Read<SupportHeroCard>("""{"stockId": 1, "skinId": 2}""");
        var record = new UserBattleHero { StockId = 1, SkinId = 2 };
        var combatant = new BattleCharacter(record, 0, isSub: false, isEnemy: false, isBoss: false);

        Assert.Equal(20, Place(figure => CardPositionMaster.SetRectParameter(
            new UserHeroCard { CardId = 1, SkinId = 2 }, DisplayType.CharacterDetail, figure)));
        // The lent card also has skin 2, yet it takes the placement without a skin.
        Assert.Equal(10, Place(figure => CardPositionMaster.SetRectParameter(lent, DisplayType.CharacterDetail, figure)));
        Assert.Equal(20, Place(figure => CardPositionMaster.SetRectParameter(combatant, figure, DisplayType.CharacterDetail)));
        // Damage sends the same combatant back from the skin's placement to the general one.
        Assert.Equal(10, Place(figure => CardPositionMaster.SetRectParameter(
            combatant, figure, DisplayType.CharacterDetail, isDamaged: true)));

        static float Place(Action<Place> place)
        {
            // A fresh figure for each call keeps an earlier placement from passing for the result
            // of the next.
            var figure = new SceneObject("figure").Place;
            place(figure);
            return figure.Position.X;
        }
    }

    [Fact]
    public void AFigureWithoutAPlacementStaysWhereItIs()
    {
        SidekickMaster.Load("""
            {"4": {"sidekickCardId": 4, "stockId": 1, "rarity": 4}, "6": {"sidekickCardId": 6, "stockId": 6}}
            """);
        CardPositionMaster.Load("""
            {"1": [{"displayType": 2, "cardType": 2, "visualType": 2, "xPosition": 1, "scale": 1},
                   {"displayType": 2, "cardType": 2, "visualType": 1, "xPosition": 5, "yPosition": -6, "scale": 0.5}]}
            """);
        var figure = new SceneObject("figure").Place;

        // Card 4 has rarity 4 and takes the record with visual type 1. This call must come first:
        // the second, for stock 6 without records, has to leave these values untouched and only
        // log a message.
        CardPositionMaster.SetRectParameter(new UserSidekickCard { CardId = 4 }, DisplayType.Shop, figure);
        CardPositionMaster.SetRectParameter(new UserSidekickCard { CardId = 6 }, DisplayType.Shop, figure);

        Assert.Equal((new(5, -6), new(0.5f)), (figure.Position, figure.Scale));
        Assert.Contains("not found position master.", Logged);
    }
}
