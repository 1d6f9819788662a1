using Quillfen.Game.Cards;
using Quillfen.Game.CardSelect;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>What the icons of heroes and sidekicks share. Id 0 makes them the cell that takes the present card away.</summary>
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

    [Fill]
    public Stars Stars { get; set; } = null!;

    /// <summary>The whole line while it shows a value.</summary>
    [Fill]
    public SceneObject DetailArea { get; set; } = null!;

    [Fill]
    public Text DetailTitle { get; set; } = null!;

    /// <summary>Another player's card: nothing is told when it is tapped.</summary>
    public bool IsSupport { get; set; }

    /// <summary>Off silences taps and long presses.</summary>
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

    // Where teams are edited, icons may show more than the card.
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

    /// <summary>Shows no line under the icon.</summary>
    public abstract void HideDetail();

    public void SetTapEnable(bool enable) => IsLongTapIsWorking = enable;

    public void SetChecker(int cardId) => CardCheckerPresenter?.SetChecker(cardId);

    protected override void OnStarted() => Button.OnLongPress(() => Tell(longTap: false), () => Tell(longTap: true));

    /// <summary>The card to draw for an id, or none when the tables don't know it.</summary>
    protected abstract ICard? Find(int id);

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

    /// <summary>Shows each picture as soon as it is there.</summary>
    protected void Draw(ICard card, string frame)
    {
        _redraw.Overtake();
        foreach (var (image, address) in PicturesOf(card, frame))
        {
            ResourceLoader.AsyncSpriteLoad(image, address, this, neverUnload: true);
        }
    }

    /// <summary>Shows all pictures in one step, after earlier redraws and when the rest of the icon is ready.</summary>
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
        (BackGround, card.Element.GetFrameAddress()),
    ];
}
