using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A popup with a toggle for each order, of which one is always on. OK hands that order to the list below.</summary>
public abstract class SortWindowBase : WindowBase
{
    [Fill] public ToggleGroup Toggles { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    protected abstract WindowMessage CreateReply(int sortType);

    protected override void OnStarted() => OKButton.OnTap(this, () => CreateReply(ValueOf(Toggles.On!)).Publish());

    /// <summary>Turns on the toggle of an order, or the first one when the window doesn't offer it.</summary>
    protected void Choose(int? sortType)
    {
        var offered = Toggles.Toggles.Where(toggle => toggle.Object.ActiveSelf).ToList();
        (offered.Find(toggle => ValueOf(toggle) == sortType) ?? offered[0]).IsOn = true;
    }

    private static int ValueOf(Toggle toggle) => toggle.Object.Get<ToggleValue>()!.Value;
}

public class HeroSortWindow : SortWindowBase
{
    public HeroSortType HeroCardDefaultSort { get; set; } = HeroSortType.Id;

    public override void Initialization(WindowMessage message)
    {
        HeroCardDefaultSort = message.Read("defaultHeroSort", HeroCardDefaultSort);
        LoadNowSorting();
        OpenWindowAction().Forget();
    }

    protected virtual void LoadNowSorting() => Choose((int)CardSelector.SortSaveData.GetHeroSortType(HeroCardDefaultSort));

    protected override WindowMessage CreateReply(int sortType) =>
        WindowMessage.CreateHeroSortCloseMessage(SceneName, (HeroSortType)sortType);
}

public sealed class SupportSortWindow : HeroSortWindow
{
    protected override void LoadNowSorting() => Choose((int)RememberedChoices.Instance.SupportSort.HeroSortType);
}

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
        NeedHeroSort.ForEach(toggle => toggle.Object.ActiveSelf = hasHero);
        Choose((int?)(sort as ISidekickSort)?.SidekickSortType);
    }

    protected override WindowMessage CreateReply(int sortType) =>
        WindowMessage.CreateSidekickSortCloseMessage(SceneName, (SidekickSortType)sortType);
}
