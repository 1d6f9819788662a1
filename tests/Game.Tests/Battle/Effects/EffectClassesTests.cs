/*
 * Checks effect classes as a family, by name, instead of testing what one effect does in battle.
 * Names come from EffectClasses.Names, and Give builds each effect from JSON parameters, so an
 * effect added to that list is tested without a new case. Change and AssertSame carry the round
 * trip through files and copies, while CountsTurns finds out by running an effect whether it uses
 * up turns. The other tests cover the described parameters, names that data may not use and the
 * links beside reward effects.
 */
using Quillfen.Game.Battle.SkillEffect;
using Xunit;

namespace Quillfen.Tests.Battle;

public class EffectClassesTests : EffectTest
{
    public static TheoryData<string> Names => [.. EffectClasses.Names];

    [Theory]
    [MemberData(nameof(Names))]
    public void EveryEffectKeepsItsParametersInCopiesAndFiles(string name)
    {
        var hero = Hero();
        var defaults = SavedEffect.Write(Give(hero, name));
        var (first, second) = (Change(defaults["property"]!), Change(defaults["inheritanceProperty"]!));
        // Both changed records go into one parameter object, because data gives an effect a single
        // one. A record that is no object has no members to set and is skipped.
        var parameter = new JObject();
        foreach (var record in new[] { second, first })
        {
            if (record is JObject)
            {
                parameter.Merge(record);
            }
        }

        var effect = Give(hero, name, parameter.ToString());
        var saved = SavedEffect.Write(effect);
        var restored = SavedEffect.Read(DataJson.ReadObject(saved.ToString()))!;

        // Comparing with the changed values, not the defaults, shows that the parameters were
        // really read. An effect that ignored a parameter would still pass the comparisons of
        // copies below.
        AssertSame(first, saved["property"]!);
        AssertSame(second, saved["inheritanceProperty"]!);
        AssertSame(saved, SavedEffect.Write(restored));
        AssertSame(saved, SavedEffect.Write(effect.DeepClone()));
        Assert.Equal([effect.GetType(), effect.GetType()], [restored.GetType(), effect.DeepClone().GetType()]);
    }

    [Theory]
    [InlineData("Burst", "Value IsFixDamage")]
    [InlineData("HighestComboMultipleAttack", "Target MinMult MaxMult MaxCombo Mult")]
    [InlineData("ComboMultipleAttack", "ComboMult")]
    public void AnEffectDescribesItsParameters(string name, string parameters)
    {
        var effect = Give(Hero(), name, "{value: 37}");
        // The comparison minds the order, so the names must come as listed here.
        Assert.Equal(parameters.Split(' '), effect.GetPropertyInfos().Select(info => info.Name));
        Assert.Contains(" : 37\n", effect.GetSkillEffectDetail());
    }

    [Theory]
    [InlineData("Reflect")]
    [InlineData("TargetWeightChange")]
    [InlineData("damage")]
    public void DataCannotNameOtherClasses(string name)
    {
        // The lookup minds case: "damage" is refused although "Damage" is an effect. A refused
        // name gives null and an error that names it.
        Assert.Null(SkillEffectBaseFactory.CreateSkillEffectBase(Once(name), Hero()));
        ExpectError("Unknown SkillEffectBase class. class = " + name);
    }

    [Theory]
    [InlineData("IncreaseExp")]
    [InlineData("IncreaseCoin")]
    [InlineData("IncreaseRelation")]
    [InlineData("AddDropItem")]
    [InlineData("SalesBonusCheat")]
    public void EffectsForRewardsKeepTheLinksWithinFromAnswering(string name)
    {
        var hero = Hero(attack: 1000);
        var record = new SkillEffectJsonBase
        {
            Turn = 3,
            Effects = [Link("MultipleAttack", new { value = 200 }), Link(name)],
        };

        var effect = Give(hero, Entry(record));
        hero.Data.ExecStatusEffect(EffectTiming.BeforeSkill);

        // An answering MultipleAttack would make this 2000. The status still spends a turn, from 3
        // to 2.
        Assert.Equal(1000, hero.Data.GetModifiedAtk());
        Assert.Equal(2, effect.NowTurnValue);
    }

    [Fact]
    public void TheContentCheckKnowsWhichEffectsCountNoTurns()
    {
        var written = JObject.Parse(File.ReadAllText(Path.Combine(SampleGame.Folder, "tables/effects.json")));

        // An effect is mistaken if its flag equals what CountsTurns finds, as the two must be
        // opposites. A missing flag counts as false. The query runs again for the message, which
        // then names each mistaken effect.
        var mistaken = written.Properties()
            .Where(effect => ((bool?)effect.Value["timeless"] ?? false) == CountsTurns(effect.Name))
            .Select(effect => effect.Name);

        Assert.True(!mistaken.Any(), string.Join(' ', mistaken));
    }

    private bool CountsTurns(string name)
    {
        var hero = Hero();
        var status = Give(hero, name, turn: 3);
        status.DecreaseInternalNowTurn();
        EffectTiming[] ofImmediateEffects = [EffectTiming.Receive, EffectTiming.DamageCalculation];
        foreach (var timing in Enum.GetValues<EffectTiming>().Except(ofImmediateEffects))
        {
            status.ExecSkillEffect(timing, hero.Data);
        }

        return status.NowTurnValue < 3;
    }

    // Another value of the same kind for every member.
    private static JToken Change(JToken record)
    {
        // Works on a clone, so the caller's record keeps its defaults. For example false becomes
        // true, 0 becomes 3 and 1.5 becomes 4; a null becomes 3, or "text" for the description.
        var changed = record.DeepClone();
        foreach (var member in changed.Children<JProperty>())
        {
            member.Value = member.Value.Type switch
            {
                JTokenType.Boolean => !(bool)member.Value,
                JTokenType.String => "text",
                JTokenType.Float => (float)member.Value + 2.5f,
                JTokenType.Array => new JArray(7),
                JTokenType.Integer => (int)member.Value + 3,
                _ => member.Name == "overrideStatusDescription" ? "text" : 3,
            };
        }

        return changed;
    }

    /// <summary>
    /// DeepEquals ignores the order of an object's members but not the type of a number: 3 and 3.0
    /// differ.
    /// </summary>
    private static void AssertSame(JToken expected, JToken actual) =>
        Assert.True(JToken.DeepEquals(expected, actual), $"{expected}\n{actual}");
}
