using Quillfen.Game.Character.Detail;
using Xunit;

namespace Quillfen.Tests.UI;

public class SkillBlockTests : WidgetTest
{
    const string Block = """
        <panel id="Button" class="Button SkillBlockView" size="400 100">
          <image id="Icon"/><image id="SubIcon"/><text id="SkillName"/><text id="ViewValue"/><text id="Description"/>
          <panel id="Blank" hidden="true"/><group id="PassiveViewArea"/><group id="ActiveViewArea"/>
        </panel>
        """;

    readonly SkillBlockView block;
    readonly List<HintMessage> hints = [];

    public SkillBlockTests()
    {
        SkillMaster.Load("""
            {
              1: {skillId: 1, skillName: "slash", useView: 40, resourceName: "skill_a", description: "Cuts.",
                  effects: [{skillEffectId: 7}, {skillEffectId: 7}, {skillEffectId: 8},
                            {skillEffectId: 8, conditionEntityId: 3, conditionDescription: " Twice."}]},
              2: {skillId: 2, resourceName: "skill_a", subResourceName: "skill_b", timingEntity: {timing: 8}}
            }
            """);
        SkillEffectMaster.Load("""
            {7: {skillEffectId: 7, skillEffectJson: {statusId: 4}}, 8: {skillEffectId: 8, skillEffectJson: {}}}
            """);
        StatusMaster.Load("""{4: {statusId: 4, statusName: "dizzy", description: "Sees stars."}}""");
        Provide("skill_a", "skill_b", "status_4");
        Assets.Current.Provide("NotDisplayStatusList", new NotDisplayStatusList());
        block = Make<SkillBlockView>(Block);
        Messenger.Subscribe<HintMessage>(hints.Add, block.Object);
    }

    [Fact]
    public void ASkillShowsItsNameCostAndTheTextOfItsAchievedEntries()
    {
        Run(() => block.DrawWithOrangeDescription(SkillMaster.Find(1)!, [3], [3]));
        Assert.Equal(("slash", "40"), (block.SkillName!.Value, block.ViewValue!.Value));
        Assert.Equal("Cuts.<color=orange> Twice.</color>", block.Description!.Value);
        Assert.Equal((true, false, false), Shown());
        Run(() => block.Draw(SkillMaster.Find(2)!, null, 0));
        Assert.Equal((false, true, true), Shown());
    }

    (bool Active, bool Passive, bool SubIcon) Shown() =>
        (block.ActiveViewArea.ActiveSelf, block.PassiveViewArea.ActiveSelf, block.SubIcon.Object.ActiveSelf);

    [Fact]
    public void HoldingItTellsEachStatusOnceAndNothingOfAnEmptyPlace()
    {
        Run(() => block.Draw(SkillMaster.Find(1)!, null, 0));
        Press(block.Object, 0.3);
        Assert.Equal(["dizzy", null], hints.Select(hint => hint.Hint?.Title));
        block.SetBlank();
        Press(block.Object, 0.3);
        Assert.Equal([null], hints.Skip(2).Select(hint => hint.Hint?.Title));
    }
}
