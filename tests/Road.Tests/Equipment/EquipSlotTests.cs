/*
 * Opens the window for a hero's equipped skills and checks which slots are open, what the picker
 * offers and which skill ids are handed back on closing. OpenSlots passes in the skills that are
 * already equipped, Choose goes through the picker of one slot, and CloseBy returns the closing
 * message that carries the result.
 */
using Quillfen.Game.Character.Detail;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests.Equipment;

public sealed class EquipSlotTests : EquipmentTest
{
    private const int Honori = 1016, Shion = 1055, Untaught = 1072;
    private const int Spark = 20126, Breath = 4003001, Favourite = 4003021, Steady = 4003005, Rain = 20622;

    /// <summary>
    /// With one limit break Shion's third slot opens while the second stays locked, so the slots do
    /// not open strictly in order.
    /// </summary>
    [Theory]
    [InlineData(Untaught, 0, "Lock Lock Lock")]
    [InlineData(Shion, 0, "Blank Lock Lock")]
    [InlineData(Shion, 1, "Blank Lock Blank")]
    [InlineData(Honori, 0, "Blank Blank Blank")]
    public void SlotsOpenWithSkillsRarityAndLimitBreaks(int hero, int shionsLimitBreaks, string expected)
    {
        Start();
        // The count is set on the card before the window opens, since the slots are judged from
        // the card.
        UserHeroCard.Find(Shion)!.LimitBreakCount = shionsLimitBreaks;
        OpenSlots(hero);
        Assert.Equal(expected, string.Join(' ', Shown<SkillBlockAreaView>("Presenter").Select(slot => slot.NowCondition)));
    }

    [Fact]
    public void ALockedSlotTellsHowItOpensAndOffersNoSkills()
    {
        OpenSlots(Shion);
        TapAndSettle("Lock", "Slot2");
        Assert.True(Driver.Sees(GameText.Get("UI_CLOSE")));
        Assert.False(Driver.Sees("OKButton"));
    }

    [Fact]
    public void TheThirdSlotIsFilledPastAnEmptySecond()
    {
        Start();
        UserHeroCard.Find(Shion)!.LimitBreakCount = 1;
        OpenSlots(Shion, Rain);
        Choose("Slot3", Steady);

        var result = CloseBy("CloseButton");
        // The zero holds the place of the empty second slot; without it the skill of the third
        // would move up to the second.
        Assert.Equal([Rain, 0, Steady], result.Read<List<int>>("equipSkillIds"));
        Assert.Equal(2, result.Read<int>("pos"));
    }

    /// <summary>
    /// Slot1 begins with Spark. Confirming without a tap empties it, so 0 comes back, and after two
    /// taps only the second skill counts.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 0)]
    [InlineData(new[] { Breath, Favourite }, Favourite)]
    public void ThePickerReturnsTheSkillTappedLastOrEmptiesTheSlot(int[] tapped, int expected)
    {
        OpenSlots(Honori, Spark);
        Choose("Slot1", tapped);
        Assert.Equal([expected], CloseBy("CloseButton").Read<List<int>>("equipSkillIds"));
    }

    [Fact]
    public void ThePickerLeavesOutWhatIsEquippedAndItsBackControlChangesNothing()
    {
        OpenSlots(Honori, Spark, Breath);
        TapAndSettle("Slot2");
        var offered = Shown<SkillIconObject>("Selector").ConvertAll(icon => icon.SkillId);
        // The skills of both slots are left out, not just that of the slot being changed, and the
        // rest keep the order of the hero's own list.
        Assert.Equal(UserHeroCard.Find(Honori)!.EquipableSkills!.Select(skill => skill!.SkillId).Except([Spark, Breath]), offered);
        Assert.True(Driver.Sees(SkillMaster.Find(Breath)!.Name, Driver.WaitFor("BeforeView")));

        TapSkill(Favourite);
        // A skill has been tapped but not confirmed, so leaving the picker this way must drop it
        // and hand back the two skills from before.
        TapAndSettle("backbutton");
        Assert.Equal([Spark, Breath], CloseBy("CloseButton").Read<List<int>>("equipSkillIds"));
    }

    private void OpenSlots(int hero, params int[] equipped) => Open(WindowMessage.CreateHeroEquipSkillWindow(Scene, 2, hero, 0, equipped));

    private void Choose(string slot, params int[] skillIds)
    {
        TapAndSettle(slot);
        Array.ForEach(skillIds, TapSkill);
        TapAndSettle("OKButton");
    }

    /// <summary>
    /// Single throws if the picker does not offer the skill or offers it twice.
    /// </summary>
    private void TapSkill(int skillId) => Driver.Tap(Shown<SkillIconObject>("Selector").Single(icon => icon.SkillId == skillId).Object);
}
