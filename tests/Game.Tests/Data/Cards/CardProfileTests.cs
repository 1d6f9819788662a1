/*
 * Checks the texts and resource names a card shows when something other than its own master data
 * decides them. A hero's job can be replaced by an override record whose conditions depend on the
 * quest log, and the chosen key is then looked up in the text catalog. The player's own character
 * takes its name and the numbers in its file names from the user profile.
 */
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class CardProfileTests : PlayTest
{
    public CardProfileTests()
    {
        CardMaster.Load("{'1':{'heroCardId':1,'stockId':10,'job':'Baker'}}");
        // Record 2 also holds a null condition, which must not keep it from being chosen. Record 3
        // has no conditions but another card type, so it must not answer for the hero.
        CardProfileOverrideMaster.Load("""
            {"1": {"stockId": 10, "cardType": 1, "overrideItem": 2, "priority": 2, "textKey": "JOB_LATER",
                   "conditions": [{"class": "QuestClear", "questId": 5, "isCheckClear": false}]},
             "2": {"stockId": 10, "cardType": 1, "overrideItem": 2, "priority": 1, "textKey": "JOB_FIRST",
                   "conditions": [{"class": "QuestClear", "questId": 5, "isCheckClear": true}, null]},
             "3": {"stockId": 10, "cardType": 2, "overrideItem": 2, "textKey": "JOB_SIDEKICK"}}
            """);
        UseTexts("{'JOB_LATER':'Pilot'}");
    }

    [Fact]
    public void AProfileTextIsReplacedByTheFirstWhoseConditionsHold()
    {
        var card = new UserHeroCard { CardId = 1 };
        Assert.Equal("Pilot", card.Job);

        // Clearing quest 5 moves the choice from JOB_LATER to JOB_FIRST.
        UserQuestLog.Load("{'5':{'questId':5,'firstClearAt':'2026-03-01 00:00:00'}}");

        Assert.Equal("JOB_FIRST", CardProfileOverrideMaster.GetOverrideTextKey(10, CardType.Hero, CardProfileItem.Job));
        // The catalog has no such text: the card's own stays.
        Assert.Equal("Baker", card.Job);
        // An item without an override gives an empty string, not null.
        Assert.Equal("", CardProfileOverrideMaster.GetOverrideTextKey(10, CardType.Hero, CardProfileItem.Illustrator));
    }

    [Fact]
    public void ThePlayersOwnCharacterFollowsTheProfile()
    {
        SidekickMaster.Load("""
            {"9": {"sidekickCardId": 9, "characterId": 999, "cardName": "Nobody", "resourceName": "player", "rarity": 5}}
            """);
        UserProfile.CreateUserProfile(
            new JObject { ["playerName"] = "Mio", ["bodyTypeId"] = 3, ["voiceTypeId"] = 2 }, true);
        var card = new UserSidekickCard { CardId = 9 };

        // Body type 3 goes into the icon name and voice type 2 into the voice file and text key,
        // while the spine name carries neither.
        Assert.Equal(("Mio", "icon_player3_s01"), (card.Name, card.GetIconFilename()));
        Assert.Equal("spine_player_h01", card.GetSpineFilename());
        Assert.Equal("voice_player2_daily", card.GetVoiceFilename(VoiceKind.daily));
        Assert.Equal("SERIF_PLAYER2_DAILY", card.GetSerifTextKey(VoiceKind.daily));
    }
}
