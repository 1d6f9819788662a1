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
}
