/*
 * Checks which line a card says and which voices can be played. The constructor fills the static
 * SerifMaster and empties SerifOverwriteMaster before each test, because some tests load
 * replacements that would otherwise leak into the next. Lookups go through SerifMaster, which
 * picks a row by card, voice kind and rarity and then applies a replacement whose conditions hold.
 */
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class LineTests
{
    public LineTests()
    {
        SerifMaster.Load("""
            {"1": [{"cardType": 1, "rarity": 3, "voiceKind": 3, "serifKey": "A", "isInHome": true, "resourceName": "abc"},
                   {"cardType": 1, "rarity": 5, "voiceKind": 3, "serifKey": "B", "isInHome": true, "resourceName": "abc"},
                   {"cardType": 1, "rarity": 3, "voiceKind": 4, "serifKey": "C", "isInHome": true, "resourceName": "abc"}],
             "2": [{"cardType": 1, "serifKey": "SAME", "isInHome": true}, {"cardType": 1, "serifKey": "SAME", "isInHome": true}]}
            """);
        SerifOverwriteMaster.Load("{}");
    }

    [Fact]
    public void TheLineOfTheHighestRarityIsSaid() =>
        Assert.Equal(new SerifData("B", "voice_abc_daily", ""), SerifMaster.GetSerifData(1, VoiceKind.daily, CardType.Hero));

    /// <summary>
    /// Rarity 4 rules out B, which needs 5, and C is the line being said now, so only A is left.
    /// </summary>
    [Fact]
    public void ACardSaysAnotherLineThatItsRarityReaches()
    {
        var now = SerifMaster.GetSerifData(1, VoiceKind.player, CardType.Hero);

        // The pick is random, so a single draw could hit A by luck even if one of the two filters
        // did not work.
        for (var i = 0; i < 50; i++)
        {
            Assert.Equal("A", SerifMaster.GetRandomSerifDataOnHome(1, 4, CardType.Hero, now).SerifTextKey);
        }
    }

    [Fact]
    public void ALineThatWasReplacedIsNotRepeatedEither()
    {
        SerifOverwriteMaster.Load("""{"1": [{"originalCardType": 1, "originalRarity": 3, "originalVoiceKind": 4, "serifKey": "NEW"}]}""");
        // The current line already carries the replaced key, so the filter has to compare lines
        // after replacement. Comparing with the stored key C would let NEW come up again.
        var now = SerifMaster.GetSerifData(1, VoiceKind.player, CardType.Hero);
        Assert.Equal("NEW", now.SerifTextKey);
        Assert.All(Enumerable.Range(0, 50),
            _ => Assert.Equal("A", SerifMaster.GetRandomSerifDataOnHome(1, 4, CardType.Hero, now).SerifTextKey));
    }

    [Fact]
    public void EqualLinesAreRepeated()
    {
        // Both rows of card 2 give the same line. Leaving out the current one would leave nothing,
        // so it is said again, while card 3 has no rows and gives the default value.
        var now = SerifMaster.GetRandomSerifDataOnHome(2, 1, CardType.Hero, null);

        Assert.Equal(now, SerifMaster.GetRandomSerifDataOnHome(2, 1, CardType.Hero, now));
        Assert.Equal(default, SerifMaster.GetRandomSerifDataOnHome(3, 1, CardType.Hero, now));
    }

    /// <summary>
    /// A condition class that is not known counts as fulfilled. QuestClear fails because the quest
    /// log is empty, so line B stays.
    /// </summary>
    [Theory]
    [InlineData("'NoCondition'", "NEW")]
    [InlineData("'SomethingElse'", "NEW")]
    [InlineData("'QuestClear','questId':5,'isCheckClear':true", "B")]
    public void ALineIsReplacedOnceTheConditionsHold(string condition, string key)
    {
        UserQuestLog.Load("{}");
        QuestIdentificationMaster.Load("{}");
        SerifOverwriteMaster.Load($$"""
            {"1": [{"originalCardType": 1, "originalRarity": 5, "originalVoiceKind": 3, "serifKey": "NEW",
                    "conditions": [{"class": {{condition}}}]}]}
            """);

        Assert.Equal(key, SerifMaster.GetSerifData(1, VoiceKind.daily, CardType.Hero).SerifTextKey);
        // FindOverwrite returns the replacement without looking at its conditions; they are only
        // weighed in GetSerifData.
        Assert.Equal("NEW", SerifOverwriteMaster.FindOverwrite(1, VoiceKind.daily)?.SerifKey);
    }

    /// <summary>
    /// rankMax asks for rarity 6 whatever the relation, loveIndexMax for a relation of 100, and
    /// daily for neither.
    /// </summary>
    [Theory]
    [InlineData(VoiceKind.rankMax, 6, 1, true)]
    [InlineData(VoiceKind.rankMax, 5, 100, false)]
    [InlineData(VoiceKind.loveIndexMax, 6, 100, true)]
    [InlineData(VoiceKind.loveIndexMax, 6, 99, false)]
    [InlineData(VoiceKind.daily, 1, 1, true)]
    public void SomeVoicesAreEarned(VoiceKind kind, int rarity, int relation, bool isPlayable)
    {
        CardMaster.Load($$"""{"1": {"heroCardId": 1, "stockId": 10, "rarity": {{rarity}} } }""");
        SidekickMaster.Load("{'5':{'sidekickCardId':5,'stockId':50}}");
        UserHeroCard.Load("{'1':{'heroCardId':1}}");
        // The key joins the stock ids of hero and sidekick, in that order, not their card ids.
        UserFavorability.Load($$"""{"10>50": {"favorability": {{relation}} } }""");
        ICard card = kind == VoiceKind.loveIndexMax ? new UserSidekickCard { CardId = 5 } : UserHeroCard.Find(1)!;

        Assert.Equal(isPlayable, new VoiceMaster { VoiceKind = kind }.GetInteractable(card));
    }
}
