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
    public void A_table_keeps_the_keys_and_the_order_of_its_file()
    {
        StatusMaster.Load("{'7':{'statusId':1,'statusName':'a'},'3':{'statusId':1,'statusName':'b'},'5':null}");

        Assert.Equal(["a", "b"], StatusMaster.GetAllValues().Select(row => row.Name));
        Assert.Equal("b", StatusMaster.Find(3)?.Name);
        Assert.Null(StatusMaster.Find(1));
    }

    [Fact]
    public void A_merge_replaces_records_in_their_place_and_adds_new_ones_at_the_end()
    {
        UserFavorability.Reload("{'1>1':{'favorability':2},'2>1':{'favorability':3}}", false);
        var old = UserFavorability.Find("1>1");

        UserFavorability.Reload("{'3>1':{'favorability':4},'1>1':{'favorability':5}}", false);

        Assert.Equal([5, 3, 4], UserFavorability.GetAllValues().Select(row => row.Favorability));
        Assert.Equal(2, old!.Favorability);
        UserFavorability.Reload("{'9>9':{}}", true);
        Assert.Equal(["9>9"], UserFavorability.GetAllDatas().Keys);
    }

    [Theory]
    [InlineData("{'1>1':{'favorability':'many'}}")]
    [InlineData("{'1>1':{}")]
    [InlineData("7")]
    public void A_bad_record_leaves_the_table_as_it_was(string json)
    {
        UserFavorability.Reload("{'1>1':{'favorability':2}}", true);

        Assert.ThrowsAny<JsonException>(() => UserFavorability.Reload(json, true));
        Assert.ThrowsAny<JsonException>(() => UserFavorability.Load(json));

        Assert.Equal(2, UserFavorability.GetFavorability(1, 1));
    }

    [Fact]
    public void A_member_without_a_value_keeps_its_default()
    {
        CardMaster.Load("{'1':{'heroCardId':1,'cardName':null,'growths':null,'rarity':null}}");

        var card = CardMaster.Find(1)!;

        Assert.Equal(("", 0, 0), (card.Name, card.Growths.Count, card.Rarity));
    }

    [Fact]
    public void A_clone_carries_its_own_copy_of_what_has_a_json_form()
    {
        var card = new UserHeroCard { CardId = 5, Level = 9, PlayerId = 3, Owner = CardOwnerType.Friend };

        var clone = (UserHeroCard)card.Clone();
        clone.ParallelWeapon.Level = 4;

        Assert.Equal((5, 9, 3, CardOwnerType.Friend), (clone.CardId, clone.Level, clone.PlayerId, clone.Owner));
        Assert.Equal(0, card.ParallelWeapon.Level);
    }

    [Fact]
    public void A_family_reads_known_classes_and_leaves_a_gap_for_unknown_ones()
    {
        ItemMaster.Load("""
            {"1": {"itemId": 1, "effect": [
                {"class": "CardExpItemEffect", "exp": 100}, {"class": "cardExpItemEffect"}, {}, null,
                {"class": "HeroPieceItemEffect", "stockId": 4}]}}
            """);

        var effects = ItemMaster.Find(1)!.Effects;

        Assert.Equal(["CardExpItemEffect", "HeroPieceItemEffect"], effects.Select(effect => effect.GetType().Name));
    }
}
