using Quillfen.Game.Cards;
using Quillfen.Game.CardSelect;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>The base class of hero and sidekick icons. Id 0 shows the "remove" cell, which clears the selected card.</summary>
public abstract class CardIconObject : IconObject, IBonusIcon
{
    private readonly IconType _type;
    private readonly CardType _cardType;
    private readonly CardRedraw _redraw;

    protected CardIconObject(IconType type, CardType cardType)
    {
        (_type, _cardType) = (type, cardType);
        _redraw = new CardRedraw(this);
    }

    [Fill] public IconDrawer Drawer { get; set; } = null!;
    [Fill] public CardBonusDrawer CardBonusDrawer { get; set; } = null!;
    [Fill] public Image Frame { get; set; } = null!;
    [Fill] public Image BackGround { get; set; } = null!;
    [Fill] public Button Button { get; set; } = null!;
    [Fill(Optional = true)] public SceneObject? RemoveObject { get; set; }
    [Fill(Optional = true)] public CardCheckerPresenter? CardCheckerPresenter { get; set; }
    [Fill] public Stars Stars { get; set; } = null!;

    /// <summary>The detail line's container, active while it shows a value.</summary>
    [Fill] public SceneObject DetailArea { get; set; } = null!;
    [Fill] public Text DetailTitle { get; set; } = null!;

    /// <summary>True for another player's support card: taps on it are not reported.</summary>
    public bool IsSupport { get; set; }

    /// <summary>When false, taps and long presses are ignored.</summary>
    public bool IsLongTapIsWorking { get; private set; } = true;

    protected abstract int ShownId { get; set; }

    public override void CreateIcon(int id)
    {
        if (FindCard(id) is { } card)
        {
            CreateIcon(card);
        }
    }

    public override Task CreateIconAsync(int id) =>
        FindCard(id) is { } card ? CreateIconAsync(card) : Task.CompletedTask;

    // Overridable, so that icons on team edit screens can show more than the card.
    public virtual void CreateIcon(int id, TeamEditStateModel stateModel) => CreateIcon(id);

    public virtual Task CreateIconAsync(int id, TeamEditStateModel stateModel) => CreateIconAsync(id);

    public virtual void CreateIcon(ICard card, TeamEditStateModel stateModel) => CreateIcon(card);

    public virtual Task CreateIconAsync(ICard card, TeamEditStateModel stateModel) => CreateIconAsync(card);

    public virtual void DrawBonus(IReadOnlyList<QuestBonusBase> bonuses)
    {
        var bonus = ShownId == 0 ? null : bonuses.FirstOrDefault(bonus => bonus.IsTarget(_cardType, ShownId));
        if (bonus != null)
        {
            CardBonusDrawer.DrawBonus(bonus, _cardType, ShownId);
        }

        CardBonusDrawer.Object.ActiveSelf = bonus != null;
    }

    public void DrawSimpleBonus()
    {
        CardBonusDrawer.DrawSimpleBonus();
        CardBonusDrawer.Object.ActiveSelf = true;
    }

    public void HideBonus() => CardBonusDrawer.Object.ActiveSelf = false;

    /// <summary>Hides the detail line under the icon.</summary>
    public abstract void HideDetail();

    public void SetTapEnable(bool enable) => IsLongTapIsWorking = enable;

    public void SetChecker(int cardId) => CardCheckerPresenter?.SetChecker(cardId);

    protected override void OnStarted() => Button.OnLongPress(() => Tell(longTap: false), () => Tell(longTap: true));

    /// <summary>The card to draw for an id; null for an unknown id.</summary>
    protected abstract ICard? Find(int id);

    /// <summary>The address of what lies behind the card's picture.</summary>
    protected virtual string BackOf(ICard card) => card.Element.GetFrameAddress();

    protected virtual void ShowRemoveCell()
    {
        ShownId = 0;
        _redraw.Overtake();
        RemoveObject?.ActiveSelf = true;
        HideMarks();
    }

    protected void Prepare(ICard card)
    {
        ShownId = card.CardId;
        RemoveObject?.ActiveSelf = false;
        HideMarks();
    }

    /// <summary>Shows each sprite as soon as it has loaded.</summary>
    protected void Draw(ICard card, string frame)
    {
        _redraw.Overtake();
        foreach (var (image, address) in PicturesOf(card, frame))
        {
            ResourceLoader.AsyncSpriteLoad(image, address, this, neverUnload: true);
        }
    }

    /// <summary>Shows all sprites at once, after earlier redraws have finished and the rest of the icon is ready.</summary>
    protected Task DrawAsync(ICard card, string frame, Func<Task> getReady) =>
        _redraw.Run(PicturesOf(card, frame), getReady);

    private ICard? FindCard(int id)
    {
        if (id == 0)
        {
            ShowRemoveCell();
            return null;
        }

        return Find(id);
    }

    private void Tell(bool longTap)
    {
        if (IsLongTapIsWorking && !IsSupport && (!longTap || ShownId != 0))
        {
            Messenger.Publish(new IconSelectMessage(ShownId, _type, longTap));
        }
    }

    private (Image Image, string Address)[] PicturesOf(ICard card, string frame) =>
    [
        (Drawer.IconImage, card.GetIconFilename()),
        (Frame, frame),
        (BackGround, BackOf(card)),
    ];
}
