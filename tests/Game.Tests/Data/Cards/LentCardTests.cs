/*
 * Checks support cards read from JSON: a friend's card that carries its own parameters must keep
 * them through a write and a second read, and UserSupport.Load must cope with several shapes of
 * deck.
 */
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class LentCardTests
{
    [Fact]
    public void ALentCardBringsItsOwnValuesThroughAWindowAndBack()
    {
        const string json = """
            {"heroCardId": 1, "cardName": "Rin", "playerId": 9, "supportType": 1, "stockId": 4, "rarity": 5, "level": 30,
             "resourceName": "abc", "visualType": 2, "parameter": {"hp": 70, "attack": 60, "addView": 5},
             "sidekick": {"sidekickCardId": 2, "characterId": 999, "resourceName": "player", "playerBodyType": 3,
                          "rarity": 5, "parameter": {"attack": 7}}}
            """;

        var card = DataJson.Read<SupportHeroCard>(DataJson.Write(DataJson.Read<SupportHeroCard>(json)));

        Assert.Equal(("Rin", 9, CardOwnerType.Friend, 4, 30), (card.Name, card.PlayerId, card.Owner, card.StockId, card.Level));
        // No card table is loaded here, so attack comes from the JSON alone: 60 of the hero plus 7
        // of the sidekick.
        Assert.Equal((67, 5), (card.GetAtk(card.SideKick, null), card.GetView(card.SideKick, true)));
        Assert.Equal("icon_abc_h02", card.GetIconFilename());
        Assert.Equal("icon_player3_s01", card.SideKick!.GetIconFilename());
        Assert.Equal("fg_player3_s02", card.SideKick.GetFigureFilename());
        Assert.False(card.IsLearnedSkill(0));
    }

    [Theory]
    [InlineData("{'1':{'supportGroupId':1,'supportCards':{'2':{'heroCardId':7}}}}", 7)]
    [InlineData("{'heroCardId':8,'sidekickCardId':3}", null)]
    [InlineData("[]", null)]
    [InlineData("3", null)]
    public void TheSupportDeckIsReadWhole(string json, int? fireHero)
    {
        // UserSupport is static, so the cases that expect null also rely on Load dropping the deck
        // that an earlier case left behind.
        UserSupport.Load(JToken.Parse(json));

        Assert.Equal(fireHero, UserSupport.GetSupportCard(1, Element.Fire)?.HeroCardId);
    }

    [Fact]
    public void ASingleSupportCardBecomesTheFirstOfTheFirstGroup()
    {
        UserSupport.Load(JToken.Parse("{'heroCardId':8,'sidekickCardId':3}"));

        // A lone card names neither group nor element, so it is filed under group 1 and
        // Element.None. That is why the same JSON yields nothing for Element.Fire in the theory
        // above.
        var card = UserSupport.GetSupportCard(1, Element.None)!;
        Assert.Equal((8, 3, 1), (card.HeroCardId, card.SidekickCardId, card.PositionId));
    }
}
