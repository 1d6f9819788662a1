/*
 * Checks the window where a hero learns a skill from a note: which note is marked, what is sent,
 * and how the list looks afterwards. OpenHonori reaches the window through the hero picker, Choose
 * presses a note's icon, and GetButton spends the marked one.
 */
using Quillfen.Game.Powerup;
using Quillfen.Game.Powerup.EquipGet;
using Xunit;

namespace Quillfen.Tests.Growth;

public sealed class LearnSkillTests : GrowthScreenTest
{
    private const int Honori = 1016, KnownNote = 3001, LastNote = 3002, PlentyNote = 3007;

    private EquipGetPresenter Window => Shown<EquipGetPresenter>();

    /// <summary>
    /// Reads the marks from the icons on each use, so it follows every later choice.
    /// </summary>
    private IEnumerable<int> Marked => Window.EquipDrawer.Items.Where(icon => icon.NowSelecting.IsActive).Select(icon => icon.ItemId);

    /// <summary>
    /// A known note can't be chosen. Pressing it after LastNote leaves mark, skill name and request
    /// with LastNote, so the player never spends something other than what is marked.
    /// </summary>
    [Fact]
    public void TheMarkStaysOnTheNoteThatWouldBeSpent()
    {
        OpenHonori();
        Choose(KnownNote);
        Assert.Empty(Marked);
        Assert.False(Window.GetButton.Interactable);

        Choose(PlentyNote);
        Choose(LastNote);
        Choose(KnownNote);
        Assert.Equal([LastNote], Marked);
        Assert.Equal(SkillOf(LastNote).Name, Window.SkillName.Value);
        TapAndSettle("GetButton");
        Assert.Equal([$"{LastNote} x 1"], SentItems(UpgradeAPIConnector.LEARN_SKILL_FROM_ITEM));
    }

    /// <summary>
    /// The last note disappears from the list, so its count is null; of the plentiful one ×2
    /// remain, now flagged as learned.
    /// </summary>
    [Theory]
    [InlineData(LastNote, null)]
    [InlineData(PlentyNote, "×2")]
    public void LearningIsAnnouncedAndClearsTheChoice(int note, string? left)
    {
        OpenHonori();
        Choose(note);
        TapAndSettle("GetButton");
        Assert.Equal($"灯坂 ほのりが「{SkillOf(note).Name}」を覚えました！", Shown<LearnPopup>().Words.Value);
        Assert.True(UserHeroCard.Find(Honori)!.IsLearnedSkill(SkillOf(note).SkillId));

        TapAndSettle("CloseButton", Shown<LearnPopup>().Object);
        var icon = Window.EquipDrawer.Items.Find(icon => icon.ItemId == note);
        Assert.Equal((left, left is not null), (icon?.ValueText.Value, icon?.LearnedObject.IsActive == true));
        Assert.Equal((false, true), (Window.GetButton.Interactable, Window.Blank.IsActive));
        Assert.Empty(Marked);
    }

    /// <summary>
    /// The refused request changes nothing, so the button stays enabled for another try.
    /// </summary>
    [Fact]
    public void ACancelledRequestKeepsTheChoice()
    {
        OpenHonori();
        Choose(LastNote);
        Server.RefuseNext(UpgradeAPIConnector.LEARN_SKILL_FROM_ITEM);
        Tap("GetButton");
        TapAndSettle("CancelButton");
        Assert.Equal([LastNote], Marked);
        Assert.Equal((false, true), (IsShown<LearnPopup>(), Window.GetButton.Interactable));
    }

    /// <summary>
    /// A press on the hero must open one window only; a picker that also answered would make the
    /// stack higher than 4.
    /// </summary>
    [Fact]
    public void TheHerosCardOpensTheDetailsAndThePickerBelowStaysSilent()
    {
        OpenHonori();
        Pick(Honori);
        Driver.WaitFor("CharacterWatchButton");
        Assert.Equal(4, Stage.WindowsOf(GrowthScene).WindowStack.Count);
    }

    private static SkillMaster SkillOf(int note) => SkillMaster.Find(ItemMaster.Find(note)!.GetLearnEquipId())!;

    private void OpenHonori()
    {
        OpenPicker("EquipGetButton");
        Pick(Honori);
    }

    /// <summary>
    /// A very short hold, which counts as a press. Single demands exactly one icon for the note.
    /// </summary>
    private void Choose(int note) => Driver.Hold(Window.EquipDrawer.Items.Single(icon => icon.ItemId == note).Object, 0.05);
}
