/*
 * Checks items: what they do according to their master rows, and how many of them the player has.
 * Effects are chosen by their "class" in the JSON, and the getters of ItemMaster go through those
 * of the class they need. UserItem keeps the amounts and can be watched, so its objects must live
 * on through a merging reload. The constructor loads the rows and starts each test without items.
 */
using Xunit;

namespace Quillfen.Tests.Data.Items;

public class ItemTests : GameTest
{
    public ItemTests()
    {
        CardMaster.Load("{'1':{'heroCardId':1,'stockId':10,'stockOrder':1,'rarity':4}}");
        ItemMaster.Load("""
            {"1": {"itemId": 1, "itemType": 1024, "effect": [{"class": "HeroPieceItemEffect", "stockId": 0, "rarity": 4}]},
             "2": {"itemId": 2, "itemType": 1024, "effect": [{"class": "HeroPieceItemEffect", "stockId": 10}]},
             "3": {"itemId": 3, "itemType": 32768, "effect": [{"class": "SkillLearnItemEffect", "skillId": 5}]},
             "4": {"itemId": 4, "itemType": 32768, "effect": [{"class": "SkillLearnItemEffect", "skillId": 6}]},
             "5": {"itemId": 5, "itemName": "Gift of @playerName", "resourceName": "@playerIcon",
                   "effect": [{"class": "StaminaRepairItemEffect", "repairValue": 5},
                              {"class": "StaminaRepairItemEffect", "repairValue": 6}]}}
            """);
        UserItem.Load("{}");
    }

    [Fact]
    public void AHeroHasPiecesOfItsOwnAndThoseOfItsBaseRarity()
    {
        // Item 2 names stock id 10 and is the character's own piece. Item 1 has stock id 0 and
        // fits by rarity 4 instead; GetHeroPieceList gives only this kind.
        Assert.Equal(2, ItemMaster.GetHeroPiece(10)?.ItemId);
        Assert.Equal([1], ItemMaster.GetHeroPieceList(new UserHeroCard { CardId = 1 }).Select(item => item.ItemId));
    }

    [Fact]
    public void WhoeverWatchesAnItemSeesItArrive()
    {
        // Find gives an object with the value 0 even for an item the player does not have, so that
        // it can be watched before it arrives.
        var item = UserItem.Find(3);
        var seen = new List<int>();
        using var watching = item.ReactiveValue.Subscribe(seen.Add);
        Assert.False(UserItem.IsHaving(3));

        UserItem.Reload("{'3':{'itemId':3,'value':4},'4':{'itemId':4,'value':1}}", false);
        // This reload does not name item 3, so its watcher must not be called again.
        UserItem.Reload("{'4':{'itemId':4,'value':2}}", false);

        // The 0 comes at once on subscribing, the 4 with the first reload.
        Assert.Equal([0, 4], seen);
        Assert.Same(item, UserItem.Find(3));
        // With true, Reload starts afresh: item 3 becomes a new object, which the old subscription
        // does not follow, and item 4 is gone.
        UserItem.Reload("{'3':{'itemId':3,'value':9}}", true);
        Assert.NotSame(item, UserItem.Find(3));
        Assert.Equal(0, UserItem.Find(4).Value);
    }

    [Fact]
    public void SkillsStillToLearnAreOffered()
    {
        UserItem.Load("{'3':{'itemId':3,'value':1},'4':{'itemId':4,'value':1}}");

        // Item 3 teaches skill 5, which is already learned, so only item 4 is left.
        Assert.Equal([4], UserItem.GetOwnSkillLearnItemsWithoutLearned([5]).Select(item => item.ItemId));
    }

    /// <summary>A login may bring the items before the tables are read.</summary>
    [Fact]
    public void AnItemThatWasTakenOutIsNamedInTheLogByTheFirstListThatPassesOverIt()
    {
        var lines = new List<string>();
        void Note(LogLine line) => lines.Add(line.ToString());
        // Log.Written is static and outlives the test, so the handler is taken off in the finally
        // block even when an assertion fails.
        Log.Written += Note;
        try
        {
            UserItem.Load("{'3051':{'itemId':3051,'value':1}}");
            // Loading must stay silent; the missing row is only noted once a list needs it.
            Assert.Empty(lines);
            Assert.Empty(UserItem.GetOwnSkillLearnItems());
            Assert.Contains("ItemMaster, key = 3051", Assert.Single(lines), StringComparison.Ordinal);
        }
        finally
        {
            Log.Written -= Note;
        }
    }

    [Fact]
    public void TextsAndIconsTakeThePlayerIn()
    {
        UserProfile.CreateUserProfile(new JObject { ["playerName"] = "Mio", ["bodyTypeId"] = 3 }, true);

        Assert.Equal(("Gift of Mio", "item_player3"), (UserItem.Find(5).Name, ItemMaster.Find(5)!.GetIconFilename()));
    }

    [Fact]
    public void EffectsOfOneClassAddUp()
    {
        // Both effects count, 5 + 6. A class that the item lacks gives 0, or null where an object
        // is asked for.
        Assert.Equal(11, ItemMaster.Find(5)!.GetStaminaRepairValue());
        Assert.Equal(0, ItemMaster.Find(5)!.GetFanIncreaseValue());
        Assert.Null(ItemMaster.Find(5)!.GetParallelForm());
    }

    /// <summary>
    /// Fractions are cut off: 25 percent of 130 is 32.5 and gives 32. A full share must give the
    /// whole limit, so 57 may not turn into 56.
    /// </summary>
    [Theory]
    [InlineData(130, 50, 65)]
    [InlineData(130, 25, 32)]
    [InlineData(130, 100, 130)]
    [InlineData(57, 100, 57)]
    public void StaminaComesBackAsAShareOfTheLimit(int maxStamina, int percent, int repair)
    {
        // The limit comes from the row of the player's rank, so the table and the profile are both
        // set up before the effect is read.
        UserRankMaster.Load($$"""{"1": {"userRank": 1, "maxStamina": {{maxStamina}} } }""");
        UserProfile.CreateUserProfile(new JObject { ["userRank"] = 1 }, true);
        UserStamina.CreateUserStamina([], true);
        var effect = new Quillfen.Game.Data.Item.StaminaRepairItemEffect { RepairValue = percent, IsPercent = true };

        Assert.Equal(repair, effect.RepairStamina);
    }
}
