/*
 * Prepares the static tables that the data tests share, so that a test starts from the same small
 * world whatever ran before it. The constructor fills the card tables and the player's cards,
 * empties a list of further tables and creates the profile last. A derived class's constructor
 * runs after this one and can therefore load its own rows over an emptied table. The helpers below
 * set the clock, provide texts and fetch owned cards.
 */
namespace Quillfen.Tests.Data;

/// <summary>
/// A player with a few cards in a small world: heroes 11 and 12 are one character's two ranks, the others of one rank.
/// The second digit from the right of a card's id is its character. All other tables begin empty.
/// </summary>
public abstract class PlayTest : GameTest
{
    protected PlayTest()
    {
        TeamRequests.StartAnew();
        // Card 11 has a growth table up to level 60. Cards 11 and 12 share stockId 1, which lets
        // tests find one rank through the other.
        CardMaster.Load("""
            {
              11: {heroCardId: 11, stockId: 1, characterId: 1, element: 1, growths: [
                {level: 40, hp: 400, attack: 100, agility: 30, addView: 5}, {level: 60}
              ]},
              12: {heroCardId: 12, stockId: 1, characterId: 1, element: 1, stockOrder: 2},
              20: {heroCardId: 20, stockId: 2, characterId: 2, element: 2},
              30: {heroCardId: 30, stockId: 3, characterId: 3, element: 3},
              40: {heroCardId: 40, stockId: 4, characterId: 4, element: 4}
            }
            """);
        SidekickMaster.Load("""
            {
              510: {sidekickCardId: 510, stockId: 51, characterId: 1, levelZone: 2},
              520: {sidekickCardId: 520, stockId: 52, characterId: 2},
              560: {sidekickCardId: 560, stockId: 56, characterId: 6},
              570: {sidekickCardId: 570, stockId: 57, characterId: 7}
            }
            """);
        // The player owns neither 12 nor 40, so these two serve as the cases of a missing card.
        UserHeroCard.Load("""
            {
              11: {heroCardId: 11, level: 40, fanValue: 400},
              20: {heroCardId: 20, level: 1},
              30: {heroCardId: 30, level: 1}
            }
            """);
        UserSidekickCard.Load("""
            {
              510: {sidekickCardId: 510}, 520: {sidekickCardId: 520},
              560: {sidekickCardId: 560}, 570: {sidekickCardId: 570}
            }
            """);
        LoadNothing();
        // The flag true stands for a login: it makes a new profile instead of updating the one
        // left by an earlier test.
        UserProfile.CreateUserProfile(new JObject { ["playerId"] = 42 }, true);
    }

    /// <summary>
    /// Give the offset in the text: noon at +09:00 is written as 03:00:00Z.
    /// </summary>
    protected static void SetTime(string time) => WallClock.Instance.UpdateServerTime(time);

    /// <summary>
    /// The JSON maps text keys to formats such as "Lv{0}". It is mounted first, so that the
    /// initialization after it can read it.
    /// </summary>
    protected void UseTexts(string json)
    {
        Mount((TextBundle.JAPANESE, json));
        Run(() => TextBundle.Initialize(loadFromBuildIn: true));
    }

    /// <summary>
    /// Ownership is not checked here, so ask for 11, 20 or 30 unless the test has loaded other
    /// cards.
    /// </summary>
    protected static UserHeroCard Hero(int cardId) => UserHeroCard.Find(cardId)!;

    protected static UserSidekickCard Sidekick(int cardId) => UserSidekickCard.Find(cardId)!;

    /// <summary>
    /// The tables are static and keep their rows between tests; loading an empty object replaces
    /// those rows. A new test that fills one of these tables needs no clean-up of its own.
    /// </summary>
    private static void LoadNothing()
    {
        const string nothing = "{}";
        QuestMaster.Load(nothing);
        QuestIdentificationMaster.Load(nothing);
        ChapterMaster.Load(nothing);
        EventMaster.Load(nothing);
        MissionMaster.Load(nothing);
        ItemMaster.Load(nothing);
        SkillMaster.Load(nothing);
        SkillEffectMaster.Load(nothing);
        UserRankMaster.Load(nothing);
        ShopMaster.Load(nothing);
        UserItem.Load(nothing);
        UserTeam.Load(nothing);
        UserQuestLog.Load(nothing);
        UserQuestScore.Load(nothing);
        UserQuestExecuteLimit.Load(nothing);
        UserChapterExecuteLimit.Load(nothing);
        UserMission.Load(nothing);
        UserShopProduct.Load(nothing);
        UserSales.Load(nothing);
        UserSalesLog.Load(nothing);
        UserEquipableSkills.Load(nothing);
    }
}
