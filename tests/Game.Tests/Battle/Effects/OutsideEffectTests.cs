/*
 * Compares what an effect does to a card outside battle with what it does to a hero in battle. The
 * same link goes to both sides: as a status on the hero, and through
 * ParameterSkillEffectBaseFactory into a ParameterModifier. The last test asks the separate
 * factory for sales effects. Both factories answer null for effects that do not concern them.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Data.Parameter;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Effects that cards have outside battle too.</summary>
public class OutsideEffectTests : EffectTest
{
    [Theory]
    [InlineData("MultipleAttack", 112.5, 110, 1225)]
    [InlineData("MultipleHp", 110, 130, 1400)]
    [InlineData("ChangeAgi", 5, 10, 1015)]
    [InlineData("ChangeBaseView", 5, 10, 1015)]
    [InlineData("MultipleBaseView", 150, 110, 1600)]
    public void LastingTraitsChangeACardAsTheyChangeItInBattle(
        string name, double first, double second, int expected)
    {
        var hero = Hero(agility: 1000, view: 1000);
        // One modifier collects both values, because GetStatus adds to what it is given.
        // Percentages are summed, not multiplied: 12.5 and 10 make 1225, where multiplying would
        // give 1237.
        var modifier = new ParameterModifier();
        foreach (var value in new[] { first, second })
        {
            Give(hero, Status(name, new { value }, change: record => record.Parameter = true));
            ParameterSkillEffectBaseFactory.CreateParameterSkillEffect(Link(name, new { value }))!.GetStatus(modifier);
        }

        Assert.Equal((expected, expected), name switch
        {
            "MultipleAttack" => (modifier.GetModifiedAttack(1000), hero.Data.GetModifiedAtk()),
            "MultipleHp" => (modifier.GetModifiedHp(1000), hero.Data.GetModifiedHP()),
            "ChangeAgi" => (modifier.GetModifiedAgility(1000), hero.Data.GetModifiedAgi()),
            _ => (modifier.GetModifiedView(1000), hero.Data.GetModifiedView()),
        });
    }

    /// <summary>
    /// The first name differs from a known effect only in case, the second is an attack effect that
    /// works in battle alone.
    /// </summary>
    [Theory]
    [InlineData("multipleAttack")]
    [InlineData("HighestMultipleAttack")]
    public void OtherEffectsLeaveTheCardAlone(string name) =>
        Assert.Null(ParameterSkillEffectBaseFactory.CreateParameterSkillEffect(Link(name, new { value = 120 })));

    [Fact]
    public void AHeroCanCountForEverySalesBonusAndMoreThanOnce()
    {
        var entry = Link("SalesBonusCheat", new { isCheat = true, value = 2 });
        var effect = SalesSkillEffectBaseFactory.CreateSalesSkillEffect(entry)!;

        Assert.Equal((true, 2), (effect.IsSalesBonusCheat(), effect.GetIncreaseSalesBonusCount()));
        Assert.Null(SalesSkillEffectBaseFactory.CreateSalesSkillEffect(Link("MultipleAttack")));
    }
}
