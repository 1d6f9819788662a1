/*
 * Shows one hero and draws the changeable parts again in OnEnableAction. InitializationAsync reads
 * the card first, because the commands, marks, backdrop and pages all take it from HeroCard. The
 * limits from the message stay in _option, so a card looked up again later is limited in the same
 * way. Name bar, backdrop and type are drawn only at the start.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.CardSelect;

namespace Quillfen.Game.Character.Detail;

/// <summary>One hero in full: the player's own, or a lent one, whose template has no commands beside the figure.</summary>
public sealed class CharacterDetailWindow : DetailWindowBase
{
    /// <summary>How a team, a quest or a run changes the card.</summary>
    private readonly HeroSelectorOption _option = new();

    [Fill] public HeroDetailAreaPresenter DetailAreaPresenter { get; set; } = null!;
    [Fill] public CharacterDetailNameBarPresenter NameBarPresenter { get; set; } = null!;
    [Fill(Optional = true)] public HeroTypeView? HeroTypeView { get; set; }
    [Fill(Optional = true)] public Button? CharacterWatchButton { get; set; }
    [Fill(Optional = true)] public Button? GreetingMemoryButton { get; set; }
    [Fill(Optional = true)] public Button? CharacterVisualChangeButton { get; set; }
    [Fill(Optional = true)] public Button? CustomizeButton { get; set; }
    [Fill(Optional = true)] public List<CardCheckerPresenter> Checkers { get; set; } = [];

    /// <summary>0 for a lent hero.</summary>
    public int HeroCardId { get; private set; }

    /// <summary>
    /// Null until InitializationAsync has run. Redraw replaces it, so the tap handlers read it at
    /// the time of the tap instead of holding a copy.
    /// </summary>
    public UserHeroCard HeroCard { get; private set; } = null!;

    public override Task InitializationAsync(WindowMessage message)
    {
        HeroCard = ReadCard(message);
        Messenger.Publish(new BaseBackGroundMessage(false));
        BindCommands();
        DrawMarks();
        DrawBackdrop(HeroCard.Element);
        HeroTypeView?.Draw(HeroCard.HeroType);
        return DrawAll(DrawFigure(), NameBarPresenter.Draw(HeroCard), DrawPages(message));
    }

    /// <summary>
    /// The override returns no task, so the drawing runs on without being awaited.
    /// </summary>
    public override void OnEnableAction(WindowMessage message) => Redraw().Forget();

    /// <summary>Draws what a window above may have changed. A card that the player doesn't own stays as it is.</summary>
    public Task Redraw()
    {
        if (FindOwnCard() is not { } card)
        {
            return Task.CompletedTask;
        }

        // Has to come before the marks and the figure, which both read this property.
        HeroCard = card;
        DrawMarks();
        return DrawAll(DrawFigure(), DetailAreaPresenter.Redraw(card));
    }

    public void OpenCustomizeWindow(int heroCardId) => WindowMessage.CreateBattleModelCustomizeWindow(SceneName, heroCardId).Publish();

    /// <summary>
    /// Tries three sources in order: a lent card when there is no "heroId", then a card sent under
    /// "hero", then the player's own. HeroCardId and the options must be set before the lookup,
    /// since FindOwnCard uses both.
    /// </summary>
    private UserHeroCard ReadCard(WindowMessage message)
    {
        if (!message.Has("heroId"))
        {
            return message.Read<SupportHeroCard>("supportHeroCard");
        }

        HeroCardId = message.Read<int>("heroId");
        _option.UseSeal = message.Read("useSeal", true);
        if (message.Has("hero"))
        {
            // Returns before the level keys are read, so only the seal choice from the message
            // bears on this card.
            return _option.Limit(message.Read<UserHeroCard>("hero"));
        }

        _option.LeastLevel = message.Read("leastLevel", 0);
        if (message.Has("levelLimit") && message.Has("isLevelFix"))
        {
            (_option.LevelLimit, _option.IsLevelLimitFix) = (message.Read<int>("levelLimit"), message.Read<bool>("isLevelFix"));
        }

        // Opening without a card fails here, as there would be nothing to draw; Redraw, in
        // contrast, just keeps the card it has.
        return FindOwnCard() ?? throw new ArgumentException($"The player has no hero card {HeroCardId}");
    }

    private UserHeroCard? FindOwnCard() => UserHeroCard.FindInAnyRank(HeroCardId) is { } card ? _option.Limit(card) : null;

    /// <summary>
    /// A template without these buttons skips the bindings, and the checks for Interactable are
    /// then not evaluated either.
    /// </summary>
    private void BindCommands()
    {
        CharacterWatchButton?.OnTap(this, () => WindowMessage.CreateHeroWatchWindow(SceneName, HeroCardId).Publish());
        CharacterVisualChangeButton?.OnTap(this, () => WindowMessage.CreateHeroSkinChangeWindow(SceneName, HeroCard.CardId).Publish());
        // The button of a common character stays visible but can't be pressed.
        GreetingMemoryButton?.Interactable = !CardMaster.IsCommonCharacter(HeroCard.StockId);
        GreetingMemoryButton?.OnTap(
            this, () => WindowMessage.CreateCharacterGreetingMemoryWindow(SceneName, CardType.Hero, HeroCardId).Publish());
        // Needs at least one usable item; with a count of 0 the button is disabled.
        CustomizeButton?.Interactable = BattleModelCustomMaster.GetUsableItemIds(HeroCard.StockId, true).Count > 0;
        CustomizeButton?.OnTap(this, () => OpenCustomizeWindow(HeroCard.CardId));
    }

    private void DrawMarks() => Checkers.ForEach(checker => checker.SetChecker(HeroCard.CardId));

    /// <summary>
    /// Position and file name both come from the current card, so a changed skin shows after a
    /// redraw.
    /// </summary>
    private Task DrawFigure()
    {
        CardPositionMaster.SetRectParameter(HeroCard, DisplayType.CharacterDetail, DicingImage.Place);
        return DicingImage.SetFigure(HeroCard.GetFigureFilename(), "", 0);
    }

    /// <summary>
    /// The card's type picks the overload. For the player's own, a missing skill list is passed as
    /// null, which differs from an empty list: null leaves the choice of skills to the equipment
    /// view.
    /// </summary>
    private Task DrawPages(WindowMessage message) => HeroCard is SupportHeroCard support
        ? DetailAreaPresenter.Initialization(support)
        : DetailAreaPresenter.Initialization(
            HeroCard,
            message.Read<int?>("teamId", null),
            message.Has("equipmentSkillIds") ? message.Read<List<int>>("equipmentSkillIds") : null);
}
