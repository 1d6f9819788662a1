/*
 * Pins down how JSON from the server becomes table rows and records: the order and keys of a
 * table, merging against replacing, and what null, broken or unknown input leaves behind. The
 * tables are static and shared between tests, so the constructor empties the two that are read
 * without being filled completely by each test.
 */
using Xunit;

namespace Quillfen.Tests.Data.Tables;

public class ServerDataTests
{
    public ServerDataTests()
    {
        StatusMaster.Load("{}");
        UserFavorability.Reload("{}", true);
    }

    [Fact]
    public void ATableKeepsTheKeysAndTheOrderOfItsFile()
    {
        // Both rows have statusId 1, yet 3 finds the second and 1 finds nothing: rows are looked
        // up by their key in the file. The null row is dropped, and 7 stays ahead of 3.
        StatusMaster.Load("{'7':{'statusId':1,'statusName':'a'},'3':{'statusId':1,'statusName':'b'},'5':null}");

        Assert.Equal(["a", "b"], StatusMaster.GetAllValues().Select(row => row.Name));
        Assert.Equal("b", StatusMaster.Find(3)?.Name);
        Assert.Null(StatusMaster.Find(1));
    }

    [Fact]
    public void AMergeReplacesRecordsInTheirPlaceAndAddsNewOnesAtTheEnd()
    {
        UserFavorability.Reload("{'1>1':{'favorability':2},'2>1':{'favorability':3}}", false);
        var old = UserFavorability.Find("1>1");

        // With false the rows are merged, with true they replace the whole table. A merged row is
        // a new object, so whoever holds the old one still reads 2.
        UserFavorability.Reload("{'3>1':{'favorability':4},'1>1':{'favorability':5}}", false);

        Assert.Equal([5, 3, 4], UserFavorability.GetAllValues().Select(row => row.Favorability));
        Assert.Equal(2, old!.Favorability);
        UserFavorability.Reload("{'9>9':{}}", true);
        Assert.Equal(["9>9"], UserFavorability.GetAllDatas().Keys);
    }

    /// <summary>
    /// A wrong value, a missing brace and a bare number all have to fail before the table is
    /// touched.
    /// </summary>
    [Theory]
    [InlineData("{'1>1':{'favorability':'many'}}")]
    [InlineData("{'1>1':{}")]
    [InlineData("7")]
    public void ABadRecordLeavesTheTableAsItWas(string json)
    {
        UserFavorability.Reload("{'1>1':{'favorability':2}}", true);

        Assert.ThrowsAny<JsonException>(() => UserFavorability.Reload(json, true));
        Assert.ThrowsAny<JsonException>(() => UserFavorability.Load(json));

        Assert.Equal(2, UserFavorability.GetFavorability(1, 1));
    }

    [Fact]
    public void AMemberWithoutAValueKeepsItsDefault()
    {
        // Null stands here for a text, a collection and a number. None of them may overwrite the
        // default, or callers would meet a null list.
        CardMaster.Load("{'1':{'heroCardId':1,'cardName':null,'growths':null,'rarity':null}}");

        var card = CardMaster.Find(1)!;

        Assert.Equal(("", 0, 0), (card.Name, card.Growths.Count, card.Rarity));
    }

    [Fact]
    public void ACloneCarriesItsOwnCopyOfWhatHasAJsonForm()
    {
        var card = new UserHeroCard { CardId = 5, Level = 9, PlayerId = 3, Owner = CardOwnerType.Friend };

        var clone = (UserHeroCard)card.Clone();
        // If the clone shared the nested weapon, this change would show in the original card.
        clone.ParallelWeapon.Level = 4;

        Assert.Equal((5, 9, 3, CardOwnerType.Friend), (clone.CardId, clone.Level, clone.PlayerId, clone.Owner));
        Assert.Equal(0, card.ParallelWeapon.Level);
    }

    [Fact]
    public void AFamilyReadsKnownClassesAndLeavesAGapForUnknownOnes()
    {
        // Class names are matched with their case. The lower-case name, the object without a class
        // and the null are left out, so five entries give two effects.
        ItemMaster.Load("""
            {"1": {"itemId": 1, "effect": [
                {"class": "CardExpItemEffect", "exp": 100}, {"class": "cardExpItemEffect"}, {}, null,
                {"class": "HeroPieceItemEffect", "stockId": 4}]}}
            """);

        var effects = ItemMaster.Find(1)!.Effects;

        Assert.Equal(["CardExpItemEffect", "HeroPieceItemEffect"], effects.Select(effect => effect.GetType().Name));
    }
}
