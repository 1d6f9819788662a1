/*
 * Connects the card grid to the controls around it. OnCreated calls ConnectControls, which wires
 * the buttons and has ShowState refresh the labels, counts and placeholders whenever the grid
 * reports changed data. Those displays read mostly from the grid controller, so they follow what
 * was handed to it. Card taps come in as messages, and OnCard passes on those of its own icon type
 * while the list is active.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

// What lies around the grid, all of it optional, and the taps on its cards.
public partial class CardSelector
{
    [Fill(Optional = true)] public Button? FilterButton { get; set; }
    [Fill(Optional = true)] public Button? SortButton { get; set; }
    [Fill(Optional = true)] public Text? SortName { get; set; }
    [Fill(Optional = true)] public Button? AscendButton { get; set; }
    [Fill(Optional = true)] public SortOrderButtonView? AscendButtonView { get; set; }
    [Fill(Optional = true)] public CardCountView? CardCount { get; set; }

    /// <summary>Shown in place of the cards when there are none.</summary>
    [Fill(Optional = true)] public SceneObject? NoCards { get; set; }

    /// <summary>Keeps <see cref="NoCards"/> off the "remove" cell.</summary>
    [Fill(Optional = true)] public SceneObject? RemoveCellRoom { get; set; }

    /// <summary>Calls back with the id of a tapped card, 0 for the "remove" cell, while this list is shown.</summary>
    /// <param name="longPress">By default the card's details open.</param>
    public void OnCard(Action<int> tap, Action<int>? longPress = null) => Messenger.Receive<IconSelectMessage>()
        .Where(message => IsActive && message.Type == IconType)
        .Subscribe(message => (message.LongTap ? longPress ?? OpenDetail : tap)(message.Id)).AddTo(this);

    public void OpenDetail(int cardId) => (IconType == IconType.Hero
        ? WindowMessage.CreateHeroDetailWindow(SceneName, cardId, teamId: null)
        : WindowMessage.CreateSidekickDetailWindow(SceneName, cardId, relation: 1)).PublishWithOverlay();

    /// <summary>
    /// Any type besides hero and sidekick gives null, so nothing is published.
    /// </summary>
    public virtual void OpenFilterWindow(List<QuestBonusRewardBase> bonuses) => (IconType switch
    {
        IconType.Hero => WindowMessage.CreateHeroFilterWindow(SceneName, bonuses),
        IconType.Sidekick => WindowMessage.CreateSidekickFilterWindow(SceneName, bonuses),
        _ => null,
    })?.Publish();

    public virtual void OpenSortWindow() => (IconType switch
    {
        IconType.Hero => WindowMessage.CreateHeroSortWindowMessage(SceneName, HeroCardDefaultSort),
        IconType.Sidekick => WindowMessage.CreateSidekickSortWindow(SceneName, heroId: null),
        _ => null,
    })?.Publish();

    private void ConnectControls()
    {
        // The lambda reads the bonuses at the tap, because Open replaces that list each time.
        FilterButton?.OnTap(this, () => OpenFilterWindow(QuestBonusRewardBases));
        SortButton?.OnTap(this, OpenSortWindow);
        AscendButton?.OnTap(this, ChangeSortOrder);
        Controller.DataChanged.Subscribe(_ => ShowState()).AddTo(this);
    }

    private void ShowState()
    {
        SortName?.Value = GameText.Get(GetSortNameKey());
        AscendButtonView?.ChangeOrderView(IsAscend);
        FilterButton?.Kind = IsNarrowedByPlayer() ? "primary" : "plain";
        // With 12 cards shown out of 80 ids in Datas, the texts read "12" and "/80".
        CardCount?.Show(Controller.ShownCount, Datas.Count);
        NoCards?.ActiveSelf = Controller.ShownCount == 0;
        RemoveCellRoom?.ActiveSelf = IsRemovable;
    }

    /// <summary>
    /// Keys come from the enum member names, so HeroSortType.Id gives UI_SORT_ID and renaming a
    /// member changes the text that is looked up. Invariant casing keeps the keys the same in every
    /// device language. Without a sort the plain UI_SORT is used.
    /// </summary>
    private string GetSortNameKey() => Controller.Sort switch
    {
        IHeroSort hero => "UI_SORT_" + hero.HeroSortType.ToString().ToUpperInvariant(),
        ISidekickSort { SidekickSortType: SidekickSortType.Rank } => "UI_SIDEKICK_STARS",
        ISidekickSort sidekick => "UI_SORT_" + sidekick.SidekickSortType.ToString().ToUpperInvariant(),
        _ => "UI_SORT",
    };

    /// <summary>
    /// Comparing the counts first skips the scan of the cards when nothing is hidden. Cards hidden
    /// only by the screen's own kinds of filter leave the button plain, since IsUserKind drops
    /// those kinds. Hero filters are given the looked-up card, the others the bare id.
    /// </summary>
    private bool IsNarrowedByPlayer() => Controller.ShownCount < Datas.Count && Controller.Filters.Values
        .Where(filter => TemporaryFilterSaveDataBase.IsUserKind(filter.FilterKind))
        .Any(filter => Datas.Exists(id =>
            IconType == IconType.Hero ? filter.Filtering(UserHeroCard.FindInAnyRank(id)) : filter.Filtering(id)));
}
