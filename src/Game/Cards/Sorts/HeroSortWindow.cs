/*
 * Opens the sort window with the hero order now in force already marked, and replies with the
 * picked type in a hero sort message.
 */
namespace Quillfen.Game.TeamEdit;

public class HeroSortWindow : SortWindowBase
{
    public HeroSortType HeroCardDefaultSort { get; set; } = HeroSortType.Id;

    public override void Initialization(WindowMessage message)
    {
        // Has to precede LoadNowSorting, which falls back on this default when the player has
        // chosen no order. Without "defaultHeroSort" in the message, the property keeps its value.
        HeroCardDefaultSort = message.Read("defaultHeroSort", HeroCardDefaultSort);
        LoadNowSorting();
        OpenWindowAction().Forget();
    }

    protected virtual void LoadNowSorting() => Choose((int)CardSelector.SortSaveData.GetHeroSortType(HeroCardDefaultSort));

    protected override WindowMessage CreateReply(int sortType) =>
        WindowMessage.CreateHeroSortCloseMessage(SceneName, (HeroSortType)sortType);
}
