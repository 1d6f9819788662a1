/*
 * Checks how a skill picks its effects from the entries achieved, and how an effect reads its
 * status and triggers. The constructor loads two effect rows and builds one skill whose entries
 * name them by id. The chosen entries supply both the description and the change to the view cost.
 * The later tests build effects by themselves and look at status names and trigger text.
 */
using Quillfen.Game.Data.Parameter;
using Xunit;

namespace Quillfen.Tests.Data.Skills;

public class SkillMasterTests : GameTest
{
    private readonly SkillMaster _skill;

    public SkillMasterTests()
    {
        // Effect 1 changes the view twice, and the last change counts: 30 - 10 - 5 = 15 without
        // anything achieved, so -99 is passed over.
        SkillEffectMaster.Load("""
            {"1": {"skillEffectId": 1, "skillEffectJson": {"effects": [
                {"class": "ChangeSkillBaseView", "parameter": {"value": -99}},
                {"class": "ChangeSkillBaseView", "parameter": {"value": -5}}, {"class": "Damage", "parameter": {}}]}},
             "2": {"skillEffectId": 2, "skillEffectJson": {"effects": [
                {"class": "ChangeSkillBaseView", "parameter": {"value": -10}}]}}}
            """);
        // Entries without a group all apply if their condition is met; within a group the highest
        // priority met wins, and g2 beats g4 by coming first. Ungrouped texts precede grouped
        // ones, though they stand later here. Effect 404 does not exist and changes nothing, hence
        // 20 with entry 8.
        _skill = DataJson.Read<SkillMaster>("""
            {"useView": 30, "description": "Hits.", "effects": [
                {"conditionDescription": "[g1]", "conditionGroupId": 1, "conditionPriority": 1, "skillEffectId": 1},
                {"conditionDescription": "[g2]", "conditionGroupId": 1, "conditionPriority": 2, "conditionEntityId": 8},
                {"conditionDescription": "[g3]", "conditionGroupId": 1, "conditionPriority": 9, "conditionEntityId": 9},
                {"conditionDescription": "[g4]", "conditionGroupId": 1, "conditionPriority": 2, "conditionEntityId": 8},
                {"conditionDescription": "[a]", "skillEffectId": 2},
                {"conditionDescription": "[b]", "conditionEntityId": 8, "skillEffectId": 404}]}
            """);
    }

    [Theory]
    [InlineData(null, "Hits.[a][g1]", 15)]
    [InlineData(new[] { 8 }, "Hits.[a][b][g2]", 20)]
    [InlineData(new[] { 8, 9 }, "Hits.[a][b][g3]", 20)]
    public void AchievedEntriesChooseTheEffects(int[]? achieved, string description, int useView)
    {
        Assert.Equal(description, _skill.GetDescription(achieved));
        Assert.Equal(useView, _skill.GetUseView(achieved));
    }

    /// <summary>
    /// [a] needs no entry and stays plain, while [b] and [g2] depend on entry 8.
    /// </summary>
    [Fact]
    public void WhatAnEntryAddsIsShownInOrange() =>
        Assert.Equal(
            "Hits.[a]<color=orange>[b]</color><color=orange>[g2]</color>", _skill.GetOrangeTextDescription([8], [8]));

    [Fact]
    public void AnEffectCanNameItsStatusItself()
    {
        StatusMaster.Load("{'3':{'statusId':3,'statusName':'Poison','statusType':0,'description':'Hurts.'}}");
        var effect = new SkillEffectJsonBase { StatusId = 3 };
        Assert.Equal(("Poison", "Hurts.", StatusType.DeBuff), (
            effect.GetStatusName(), effect.GetStatusDescription(), effect.GetStatusType()));

        // With the flag set the effect's own name is used, and an empty one is not replaced by the
        // name in StatusMaster.
        effect.IsOverrideStatusName = true;
        Assert.Equal("", effect.GetStatusName());
        Assert.Equal(("", StatusType.None, false), (
            new SkillEffectJsonBase().GetStatusName(), new SkillEffectJsonBase().GetStatusType(), new SkillEffectJsonBase().HasStatus()));
    }

    /// <summary>
    /// An empty object reads as no trigger, but an empty list is kept as a list of none.
    /// </summary>
    [Theory]
    [InlineData("{}", null)]
    [InlineData("{'triggerJson':null}", null)]
    [InlineData("{'triggerJson':{}}", null)]
    [InlineData("{'triggerJson':[]}", 0)]
    public void TriggersAreThereOnlyAsAList(string json, int? count) =>
        Assert.Equal(count, DataJson.Read<SkillEffectTiming>(json).Trigger?.Count);

    [Fact]
    public void TheTriggerTextOfAnEffectIsReadAsJson()
    {
        Assert.Null(new SkillEffectJsonBase { TriggerString = "" }.Trigger);
        // Goes through the copy constructor, so the trigger text must be carried over and still be
        // readable.
        Assert.Single(new SkillEffectJsonBase(new SkillEffectJsonBase { TriggerString = "[{}]" }).Trigger!);

        // Broken JSON gives null instead of an exception and reports an error containing the text,
        // which ExpectError then accounts for.
        Assert.Null(new SkillEffectJsonBase { TriggerString = "[{" }.Trigger);
        ExpectError("[{");
    }
}
