/*
 * Lets the player pick a sidekick order, starting from the one saved for the hero id in the
 * message, if any.
 */
namespace Quillfen.Game.TeamEdit;

public class SidekickSortWindow : SortWindowBase
{
    /// <summary>The toggles that are offered only in a list for one hero.</summary>
    [Fill] public List<Toggle> NeedHeroSort { get; set; } = [];

    public override void Initialization(WindowMessage message)
    {
        var heroId = message.Read<int?>("heroId", null);
        ShowSort(CardSelector.SortSaveData.LoadSidekickSortWithHero(heroId), hasHero: heroId is not null);
        OpenWindowAction().Forget();
    }

    protected void ShowSort(ISelectorSort? sort, bool hasHero)
    {
        // This has to come before Choose, which looks at active toggles only; otherwise it could
        // turn on a toggle that is about to be hidden.
        NeedHeroSort.ForEach(toggle => toggle.Object.ActiveSelf = hasHero);
        // A null sort becomes a null type, which matches no toggle, so the first active one is
        // turned on.
        Choose((int?)(sort as ISidekickSort)?.SidekickSortType);
    }

    protected override WindowMessage CreateReply(int sortType) =>
        WindowMessage.CreateSidekickSortCloseMessage(SceneName, (SidekickSortType)sortType);
}
