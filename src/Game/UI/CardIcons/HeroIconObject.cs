using Quillfen.Game.Cards;
using Quillfen.Game.CardSelect;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>The icon of a hero card. Id 0 makes it the cell that takes the present card away.</summary>
public partial class HeroIconObject : IconObject, IBonusIcon
{
    public const IconType Type = IconType.Hero;
    public const CardType CardType = Data.CardType.Hero;

    private readonly CardRedraw _redraw;

    public HeroIconObject() => _redraw = new CardRedraw(this);

    public int CardId { get; set; }

    [Fill]
    public ElementIconView ElementIconView { get; set; } = null!;

    [Fill]
    public IconDrawer Drawer { get; set; } = null!;

    [Fill]
    public CardBonusDrawer CardBonusDrawer { get; set; } = null!;

    [Fill]
    public Image Frame { get; set; } = null!;

    [Fill]
    public Image BackGround { get; set; } = null!;

    [Fill]
    public Button Button { get; set; } = null!;

    [Fill(Optional = true)]
    public SceneObject? RemoveObject { get; set; }

    [Fill(Optional = true)]
    public CardCheckerPresenter? CardCheckerPresenter { get; set; }

    /// <summary>Another player's card: nothing is told when it is tapped.</summary>
    public bool IsSupport { get; set; }

    /// <summary>Off silences taps and long presses.</summary>
    public bool IsLongTapIsWorking { get; private set; } = true;

    public override void CreateIcon(int id)
    {
        if (FindCard(id) is { } card)
        {
            CreateIcon(card);
        }
    }

    public override Task CreateIconAsync(int id) =>
        FindCard(id) is { } card ? CreateIconAsync(card) : Task.CompletedTask;

    /// <summary>The player's own card takes the place of the one given.</summary>
    public override void CreateIcon(ICard card)
    {
        var shown = Prepare(card.CardId, card);
        _redraw.Overtake();
        foreach (var (image, address) in PicturesOf(shown, CardFrames.OfHero(shown.Rarity)))
        {
            ResourceLoader.AsyncSpriteLoad(image, address, this, neverUnload: true);
        }

        ElementIconView.Draw(shown);
    }

    public override Task CreateIconAsync(ICard card)
    {
        var shown = Prepare(card.CardId, card);
        return _redraw.Run(PicturesOf(shown, CardFrames.OfHero(shown.Rarity)), () => ElementIconView.DrawAsync(shown));
    }

    // Where teams are edited, icons may show more than the card.
    public virtual void CreateIcon(int id, TeamEditStateModel stateModel) => CreateIcon(id);

    public virtual Task CreateIconAsync(int id, TeamEditStateModel stateModel) => CreateIconAsync(id);

    public virtual void CreateIcon(ICard card, TeamEditStateModel stateModel) => CreateIcon(card);

    public virtual Task CreateIconAsync(ICard card, TeamEditStateModel stateModel) => CreateIconAsync(card);

    public void DrawSupportHeroIcon(SupportHeroCard card)
    {
        Prepare(card.CardId, null);
        _redraw.Overtake();
        foreach (var (image, address) in PicturesOf(card, CardFrames.OfSupportHero(card.Rarity)))
        {
            ResourceLoader.AsyncSpriteLoad(image, address, this, neverUnload: true);
        }

        ElementIconView.Draw(card);
    }

    public virtual void DrawBonus(IReadOnlyList<QuestBonusBase> bonuses)
    {
        var bonus = CardId == 0 ? null : bonuses.FirstOrDefault(bonus => bonus.IsTarget(CardType, CardId));
        if (bonus != null)
        {
            CardBonusDrawer.DrawBonus(bonus, CardType, CardId);
        }

        CardBonusDrawer.Object.ActiveSelf = bonus != null;
    }

    public void DrawSimpleBonus()
    {
        CardBonusDrawer.DrawSimpleBonus();
        CardBonusDrawer.Object.ActiveSelf = true;
    }

    public void HideBonus() => CardBonusDrawer.Object.ActiveSelf = false;

    public void SetTapEnable(bool enable) => IsLongTapIsWorking = enable;

    public void SetChecker(int heroId) => CardCheckerPresenter?.SetChecker(heroId);

    public void Reset()
    {
    }

    protected override void OnStarted() => Button.OnLongPress(() => Tell(longTap: false), () => Tell(longTap: true));

    private void Tell(bool longTap)
    {
        if (IsLongTapIsWorking && !IsSupport && (!longTap || CardId != 0))
        {
            Messenger.Publish(new IconSelectMessage(CardId, Type, longTap));
        }
    }

    /// <summary>None for the remove cell and for a card that the tables don't know.</summary>
    private CardMaster? FindCard(int id)
    {
        if (RemoveObject != null)
        {
            RemoveObject.ActiveSelf = id == 0;
        }

        if (id != 0)
        {
            return CardMaster.Find(id) ?? MissingData.Report<CardMaster>(id);
        }

        CardId = 0;
        _redraw.Overtake();
        return null;
    }

    private ICard Prepare(int cardId, ICard? card)
    {
        CardId = cardId;
        if (RemoveObject != null)
        {
            RemoveObject.ActiveSelf = false;
        }

        if (BlackOut != null)
        {
            BlackOut.ActiveSelf = false;
        }

        if (Selected != null)
        {
            Selected.ActiveSelf = false;
        }

        return UserHeroCard.Find(cardId) ?? card!;
    }

    private (Image Image, string Address)[] PicturesOf(ICard card, string frame) =>
    [
        (Drawer.IconImage, card.GetIconFilename()),
        (Frame, frame),
        (BackGround, card.Element.GetFrameAddress()),
    ];
}
