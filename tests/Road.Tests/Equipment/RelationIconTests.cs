/*
 * Checks the relation figures on sidekick icons, and which sidekicks a hero's page lists and in
 * what order.
 */
using Quillfen.Game.Character.Detail;
using Xunit;

namespace Quillfen.Tests.Equipment;

public sealed class RelationIconTests : EquipmentTest
{
    [Fact]
    public void ASidekicksRelationStandsOverTheLimitOfItsRank()
    {
        Open("HeroEquipSkillSlotWindow", "locked");
        Assert.Equal("66/70", Shown<SidekickLoveIndexIcon>("Presenter").Single().LoveIndexValue.ShownText);
    }

    /// <summary>
    /// Only the first three are compared, since the order among the closest is what matters here.
    /// </summary>
    [Fact]
    public void AHerosPageListsItsClosestSidekicksFirst() => Assert.Equal([2016, 2035, 9994], SidekicksOnPageOf(101).Take(3));

    [Fact]
    public void AHerosPageLeavesOutTheSidekickWhoIsTheSameCharacter()
    {
        // Hero 118 and sidekick 217 are the same character, and the player is given both, so that
        // the sidekick could be listed if the page did not leave it out.
        Start(changes: """{ "heroes": { "118": { "rank": 5 } }, "sidekicks": { "217": { "rank": 1 } } }""");
        var listed = SidekicksOnPageOf(118);
        Assert.Equal([2171], UserSidekickCard.GetAllDatas().Keys.Except(listed));
    }

    private List<int> SidekicksOnPageOf(int heroStockId)
    {
        Open("relationlist", []);
        // The window is opened without a hero, and the icons are then drawn directly for the one
        // wanted.
        Driver.WaitFor("IconArea").FindAbove<DetailLoveindexView>()!.DrawIcons(UserHeroCard.FindByStock(heroStockId)!);
        return Shown<SidekickLoveIndexIcon>("IconArea").ConvertAll(icon => icon.IconObject.SidekickId);
    }
}
