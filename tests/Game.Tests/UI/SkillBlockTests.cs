/*
 * Checks the block that shows a skill with its name, cost, text and icons, the hints about
 * statuses it gives when pressed, and the small skill icon. The constructor loads two skills made
 * to differ: the first has a cost and effects, one of them with a condition, the second has a
 * timing and a second picture. Hints are gathered in `_hints` over a whole test, so later checks
 * skip those already seen. A hint message without a hint stands for taking the hint away.
 */
using Quillfen.Game.Character.Detail;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class SkillBlockTests : WidgetTest
{
    private readonly SkillBlockView _block;
    private readonly List<HintMessage> _hints = [];

    public SkillBlockTests()
    {
        // Skill 1 names effect 7 twice, and effect 7 leads to status 4, so "dizzy" could be told
        // twice by mistake. Effect 8 has no status and should add no hint.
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
        _block = Make<SkillBlockView>("""<skillblock at="0 0"/>""");
        Messenger.Subscribe<HintMessage>(_hints.Add, _block.Object);
    }

    [Fact]
    public void ASkillShowsItsNameCostAndTheTextOfItsAchievedEntries()
    {
        // Entry 3 is among the achieved ones, so its text is added to the description, in orange.
        Run(() => _block.DrawWithOrangeDescription(SkillMaster.Find(1)!, [3], [3]));
        Assert.Equal(("slash", "40"), (_block.SkillName!.Value, _block.ViewValue!.Value));
        Assert.Equal("Cuts.<color=orange> Twice.</color>", _block.Description!.Value);
        Assert.Equal((true, false, false), Shown());
        // Skill 2 has a timing, which turns the block from the active to the passive area, and a
        // `subResourceName`, which brings up the second icon.
        Run(() => _block.Draw(SkillMaster.Find(2)!, null, 0));
        Assert.Equal((false, true, true), Shown());
    }

    private (bool Active, bool Passive, bool SubIcon) Shown() =>
        (_block.ActiveViewArea.ActiveSelf, _block.PassiveViewArea.ActiveSelf, _block.SubIcon.Object.ActiveSelf);

    [Fact]
    public void HoldingOrTappingItTellsEachStatusOnceButNotAnEmptyPlace()
    {
        Run(() => _block.Draw(SkillMaster.Find(1)!, null, 0));
        // Holding shows the hint, and letting go sends the null that hides it.
        Press(_block.Object, 0.5);
        Assert.Equal(["dizzy", null], _hints.Select(hint => hint.Hint?.Title));
        // A short tap sends a null first, then the hint, which goes away by itself within the two
        // seconds.
        Press(_block.Object, 0.1);
        Driver.Seconds(2);
        Assert.Equal([null, "dizzy", null], _hints.Skip(2).Select(hint => hint.Hint?.Title));
        // Five messages came before. Holding the blank block adds one null and no title, though
        // skill 1 was drawn there a moment ago.
        _block.SetBlank();
        Press(_block.Object, 0.5);
        Assert.Equal([null], _hints.Skip(5).Select(hint => hint.Hint?.Title));
    }

    [Fact]
    public void TheIconOfASkillTellsWhenItIsTappedAndMarksWhatIsWorn()
    {
        var icon = Make<SkillIconObject>("""<skillicon at="0 300"/>""");
        // Tells the icon what is worn. This has to come before `CreateIcon`, whose mark depends on
        // it.
        icon.SetModel([2]);
        icon.CreateIcon(2);
        Assert.Equal(("skill_a", "skill_b", true),
            (icon.IconImage.Picture, icon.SubIconImage.Picture, icon.Selected!.ActiveSelf));
        Driver.Tap(icon.Object);
        // Id 0 is an icon without a skill, and it still answers a tap, with 0 as its id.
        icon.CreateIcon(0);
        Driver.Tap(icon.Object);
        Assert.Equal([(2, IconType.Skill), (0, IconType.Skill)], Messages.Select(message => (message.Id, message.Type)));
        // Skill 1 is neither worn nor has a second picture, so the marks left by skill 2 have to
        // be gone.
        icon.CreateIcon(1);
        Assert.False(icon.RemoveObject!.ActiveSelf || icon.Selected.ActiveSelf || icon.SubIconImage.Object.ActiveSelf);
    }
}
