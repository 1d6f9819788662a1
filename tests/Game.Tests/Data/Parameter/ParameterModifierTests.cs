/*
 * Pins down the arithmetic of ParameterModifier, which collects nodes by ParameterGroup and
 * applies them when a value is asked for. FadeEffect percentages multiply with one another, while
 * Persistence percentages add up their distance from 100. Skill, status and turn nodes also carry
 * an id or kind that limits where they count, with id 0 matching any. The groups differ in how
 * they use fixed amounts and percentages, so a rule seen in one test need not hold in the next.
 */
using Quillfen.Game.Data.Parameter;
using Xunit;
using static Quillfen.Game.Data.Parameter.EffectParameterType;
using static Quillfen.Game.Data.Parameter.EffectValueType;

namespace Quillfen.Tests.Data.Parameter;

public class ParameterModifierTests
{
    /// <summary>
    /// Two FadeEffect nodes of 120 and 130 give 1.2 × 1.3 = 1.56, but as Persistence they give 1 +
    /// 0.2 + 0.3 = 1.5. In the mixed row 1000 × 1.5 × 1.1 = 1650, and the amounts 10.5 and 0.6 add
    /// just 10, because their fractions are not summed to 11. The last row shows that a result may
    /// fall below zero.
    /// </summary>
    public static TheoryData<int, ParameterModifyNode[], int> Attacks => new()
    {
        { 1000, [], 1000 },
        { 300, [Node(FadeEffect, Percent, 21)], 63 },
        { 1000, [Node(FadeEffect, Percent, 120), Node(FadeEffect, Percent, 130)], 1560 },
        { 1000, [Node(Persistence, Percent, 120), Node(Persistence, Percent, 130)], 1500 },
        { 1000, [Node(FadeEffect, Percent, 120), Node(FadeEffect, Percent, 50)], 600 },
        { 1000, [Node(Persistence, Percent, 120), Node(Persistence, Percent, 50)], 700 },
        {
            1000,
            [
                Node(FadeEffect, Percent, 150), Node(Persistence, Percent, 110),
                Node(FadeEffect, FixedValue, 10.5f), Node(Persistence, FixedValue, 0.6f),
            ],
            1660
        },
        { 1, [Node(FadeEffect, Percent, 50), Node(FadeEffect, FixedValue, -1)], -1 },
    };

    /// <summary>
    /// For status 7 the nodes with id 0 and 7 count and the one with 8 does not: 1.5 × 1.5 = 2.25
    /// for FadeEffect, 1 + 0.5 + 0.5 = 2 for Persistence. Modify sums fixed amounts, so it stays 0.
    /// </summary>
    [Fact]
    public void AResistanceTellsItsPercentagesWithoutUsingThem()
    {
        var group = new ResistStatusParameterModifyGroup();
        foreach (var (type, statusId) in new[] { (FadeEffect, 0), (FadeEffect, 7), (Persistence, 0), (Persistence, 7), (Persistence, 8) })
        {
            group.Add(new ResistStatusParameterModifyNode(type, Percent, 150, statusId));
        }

        Assert.Equal(
            (2.25f, 2f, 0), (group.CalcTemporaryResistMultipleValue(7), group.CalcPersistenceResistMultipleValue(7), group.Modify(7)));
    }

    [Theory]
    [MemberData(nameof(Attacks))]
    public void AttackChangesByAllNodes(int attack, ParameterModifyNode[] nodes, int expected)
    {
        var modifier = new ParameterModifier();
        foreach (var node in nodes)
        {
            modifier.AddModifyNode(node, ParameterGroup.Attack);
        }

        // A null node is accepted and changes nothing.
        modifier.AddModifyNode(null, ParameterGroup.Attack);

        Assert.Equal(expected, modifier.GetModifiedAttack(attack));
        // HP has its own group, so attack nodes must not reach it.
        Assert.Equal(attack, modifier.GetModifiedHp(attack));
    }

    [Fact]
    public void SkillProbabilityScalesItsFixedAmountsAndMultipliesPersistentPercentages()
    {
        var modifier = new ParameterModifier();
        modifier.AddModifyNode(new SkillProbParameterModifyNode(FadeEffect, FixedValue, 10, 0), ParameterGroup.SkillProb);
        modifier.AddModifyNode(new SkillProbParameterModifyNode(Persistence, Percent, 150, 0), ParameterGroup.SkillProb);
        // The fixed amount goes in before the percentage: (50 + 10) × 1.5 = 90.
        Assert.Equal(90, modifier.GetModifiedSkillProb(50, 7));

        modifier.AddModifyNode(new SkillProbParameterModifyNode(Persistence, Percent, 200, 7), ParameterGroup.SkillProb);
        // Skill 7 gets 60 × 1.5 × 2 = 180; adding the persistent percentages would give 150. The
        // plain node names no skill and is passed over, even at 1000 percent.
        modifier.AddModifyNode(Node(FadeEffect, Percent, 1000), ParameterGroup.SkillProb);
        Assert.Equal((180, 90), (modifier.GetModifiedSkillProb(50, 7), modifier.GetModifiedSkillProb(50, 8)));
    }

    [Fact]
    public void ASkillWithoutAViewCostNeverGetsOne()
    {
        var modifier = new ParameterModifier();
        modifier.AddModifyNode(
            new SkillNeedViewParameterModifyNode(FadeEffect, FixedValue, -3, 0), ParameterGroup.SkillNeedView);

        // A base cost of 0 stays 0 instead of becoming -3, while 10 drops to 7.
        Assert.Equal((0, 7), (modifier.GetModifiedSkillNeedView(0, 1), modifier.GetModifiedSkillNeedView(10, 1)));
    }

    [Fact]
    public void ResistanceIsTheSumOfFixedAmountsForTheStatus()
    {
        var modifier = new ParameterModifier();
        modifier.AddModifyNode(
            new ResistStatusParameterModifyNode(FadeEffect, FixedValue, 15, 0), ParameterGroup.BadEffectResist);
        modifier.AddModifyNode(
            new ResistStatusParameterModifyNode(Persistence, FixedValue, 10, 4), ParameterGroup.BadEffectResist);
        modifier.AddModifyNode(
            new ResistStatusParameterModifyNode(Persistence, Percent, 500, 0), ParameterGroup.BadEffectResist);

        // Status 4 gets 15 + 10 and status 5 just the 15 meant for any status. The 500 percent
        // node has no part in the rate.
        Assert.Equal(25, modifier.GetModifiedBadEffectResistRate(4));
        Assert.Equal(15, modifier.GetModifiedBadEffectResistRate(5));
        Assert.Equal(0, modifier.GetModifiedGoodEffectResistRate(4));
    }

    [Fact]
    public void TurnsChangeByTheKindOfTheStatus()
    {
        StatusMaster.Load("{'1':{'statusId':1,'statusType':1},'2':{'statusId':2,'statusType':0}}");
        var modifier = new ParameterModifier();
        modifier.AddModifyNode(
            new InvokerExecSkillExtensionParameterModifyNode(FadeEffect, FixedValue, 2, StatusType.Buff),
            ParameterGroup.InvokerSkillTurnExtension);

        // Status 1 is of the Buff kind and gains 2 turns. Status 2 is of another kind and 99 has
        // no row, so both keep their 3.
        Assert.Equal([5, 3, 3], new[] { 1, 2, 99 }.Select(statusId => modifier.GetModifiedTurn(3, statusId)));
    }

    [Fact]
    public void TheDefenceRateTakesNoFixedAmounts()
    {
        var modifier = new ParameterModifier();
        Assert.Equal(1, modifier.GetDefenceRate());

        modifier.AddModifyNode(Node(FadeEffect, Percent, 80), ParameterGroup.Defence);
        modifier.AddModifyNode(Node(FadeEffect, FixedValue, -5), ParameterGroup.Defence);

        // The rate leaves out the -5, but the damage takes it after the percentage: 100 × 0.8 - 5
        // = 75.
        Assert.Equal((0.8f, 75), (modifier.GetDefenceRate(), modifier.GetDefencedDamage(100)));
    }

    private static ParameterModifyNode Node(EffectParameterType type, EffectValueType valueType, float value) =>
        new(type, valueType, value);
}
