using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class CardPositionTests
{
    public CardPositionTests() => CardPositionMaster.Load("""
        {"1": [{"displayType": 1, "cardType": 1, "skinId": 0, "visualType": 2, "xPosition": 10},
               {"displayType": 1, "cardType": 0, "skinId": 2, "visualType": 0, "xPosition": 20},
               {"displayType": 1, "cardType": 0, "skinId": 2, "visualType": 0, "xPosition": 30},
               {"displayType": 0, "xPosition": 40}]}
        """);

    [Theory]
    [InlineData(CardType.Hero, 2, VisualType.Still, 10)]
    [InlineData(CardType.Hero, 2, VisualType.Stand, 20)]
    [InlineData(CardType.Sidekick, 2, VisualType.Stand, 20)]
    [InlineData(CardType.Sidekick, 0, VisualType.Stand, null)]
    public void The_most_particular_placement_wins(CardType cardType, int skinId, VisualType visualType, int? x) =>
        Assert.Equal(x, CardPositionMaster.FindPositionInfo(1, cardType, skinId, visualType, DisplayType.Home)?.X);
}
