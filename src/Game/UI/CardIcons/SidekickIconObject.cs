using Quillfen.Game.Cards;
using Quillfen.Game.CardSelect;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>The round icon of a sidekick card. Id 0 makes it the cell that takes the present card away.</summary>
public partial class SidekickIconObject : IconObject, IBonusIcon
{
    public const IconType Type = IconType.Sidekick;
    public const CardType CardType = Data.CardType.Sidekick;

    private readonly CardRedraw _redraw;

    public SidekickIconObject() => _redraw = new CardRedraw(this);

    public int SidekickId { get; set; }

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

    public override void CreateIcon(ICard card)
    {
        Prepare(card);
        _redraw.Overtake();
        foreach (var (image, address) in PicturesOf(card))
        {
            ResourceLoader.AsyncSpriteLoad(image, address, this, neverUnload: true);
        }
    }

    public override Task CreateIconAsync(ICard card)
    {
        Prepare(card);
        return _redraw.Run(PicturesOf(card), () => Task.CompletedTask);
    }

    // Where teams are edited, icons may show more than the card.
    public virtual void CreateIcon(int id, TeamEditStateModel stateModel) => CreateIcon(id);

    public virtual Task CreateIconAsync(int id, TeamEditStateModel stateModel) => CreateIconAsync(id);

    public virtual void CreateIcon(ICard card, TeamEditStateModel stateModel) => CreateIcon(card);

    public virtual Task CreateIconAsync(ICard card, TeamEditStateModel stateModel) => CreateIconAsync(card);

    public virtual void DrawBonus(IReadOnlyList<QuestBonusBase> bonuses)
    {
        var bonus = SidekickId == 0 ? null : bonuses.FirstOrDefault(bonus => bonus.IsTarget(CardType, SidekickId));
        if (bonus != null)
        {
            CardBonusDrawer.DrawBonus(bonus, CardType, SidekickId);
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

    public void SetChecker(int sidekickId) => CardCheckerPresenter?.SetChecker(sidekickId);

    protected override void OnStarted() => Button.OnLongPress(() => Tell(longTap: false), () => Tell(longTap: true));

    private void Tell(bool longTap)
    {
        if (IsLongTapIsWorking && !IsSupport && (!longTap || SidekickId != 0))
        {
            Messenger.Publish(new IconSelectMessage(SidekickId, Type, longTap));
        }
    }

    private ICard? FindCard(int id)
    {
        if (id != 0)
        {
            return UserSidekickCard.Find(id) ?? (ICard?)SidekickMaster.Find(id) ?? MissingData.Report<SidekickMaster>(id);
        }

        SidekickId = 0;
        _redraw.Overtake();
        if (RemoveObject != null)
        {
            RemoveObject.ActiveSelf = true;
        }

        Stars.Count = 0;
        HideDetail();
        return null;
    }

    private void Prepare(ICard card)
    {
        SidekickId = card.CardId;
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

        Stars.Count = card.Rarity;
    }

    private (Image Image, string Address)[] PicturesOf(ICard card) =>
    [
        (Drawer.IconImage, card.GetIconFilename()),
        (Frame, CardFrames.OfSidekick(card.Rarity)),
        (BackGround, card.Element.GetFrameAddress()),
    ];
}
