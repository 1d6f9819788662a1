/*
 * Tests the window that puts items on a hero's battle model, by tapping its icons and reading the
 * model's slots, the saved card, the requests and the preferences. The choice of items reaches the
 * server only through the save button, while the marks of new items are kept on the device even
 * when the window is left without saving.
 */
using Quillfen.Engine.Skeletons;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class ModelItemTests : PlayerTest
{
    private const string Save = "/api/card/custom/battlemodel";
    private const int Honori = 1016, Cape = 601, Hat = 605, Embers = 606;

    private Skeleton Model => Shown<Skeleton>();

    [Fact]
    public void AnItemShowsAtOnceAndAfterSavingOnTheHerosModel()
    {
        Open("SpineCustomWindow");
        Assert.Equal(SlotState.CustomRemove, Model.SlotOf("extraHat"));
        Toggle(Embers);
        Toggle(Cape);
        Toggle(Cape);
        // A long press selects the hat as a tap would and also shows its name. The cape, toggled
        // twice, is off again.
        Driver.LongPress(Icon(Hat).Object);
        Assert.Equal(SlotState.CustomAdd, Model.SlotOf("extraHat"));
        Assert.NotNull(Model.Object.Find<ParticleEmitter>());
        Assert.True(Driver.Sees(ItemMaster.Find(Hat)!.Name));
        Assert.Equal((false, true), (Icon(Cape).SelectedObject.IsActive, Icon(Hat).SelectedObject.IsActive));

        TapAndSettle("SaveButton");
        // The items stand in the order in which they were chosen, and the cape has left no trace.
        Assert.Equal([Embers, Hat], UserHeroCard.Find(Honori)!.GetCustomData().SelectItems);
        Open("HeroWatchWindow");
        Tap("BattleCategoryButton");
        Assert.Equal(SlotState.CustomAdd, Model.SlotOf("extraHat"));
    }

    [Fact]
    public void GoingBackSavesOnlyTheMarksAndClearingSavesAnEmptyChoice()
    {
        Open("SpineCustomWindow");
        Toggle(Hat);
        Assert.Equal((false, true), (IsNew(Hat), IsNew(Cape)));
        TapAndSettle(Shown<WindowDestroyButton>().Object);
        Assert.Empty(Server.BodiesOf(Save));

        Open("SpineCustomWindow");
        // The hat's mark stays gone after reopening, but its selection was dropped with the
        // unsaved choice.
        Assert.Equal((false, false), (IsNew(Hat), Icon(Hat).SelectedObject.IsActive));
        Toggle(Hat);
        TapAndSettle("AllRemoveButton");
        Assert.Equal(SlotState.CustomRemove, Model.SlotOf("extraHat"));
        TapAndSettle("SaveButton");
        // Clearing sends an empty list, and it is the only save of the whole test.
        Assert.Empty(Assert.Single(Server.BodiesOf(Save))["selectItems"]!);
        Assert.Equal("[605]", Preferences.GetString("BattleModelCustom_101"));
    }

    private SelectCustomItemIconObject Icon(int itemId) =>
        Driver.FindAll<SelectCustomItemIconObject>().Single(icon => icon.ItemId == itemId);

    private bool IsNew(int itemId) => Icon(itemId).CheckerPresenter.Checker.IsActive;

    private void Toggle(int itemId) => TapAndSettle(Icon(itemId).Object);
}
