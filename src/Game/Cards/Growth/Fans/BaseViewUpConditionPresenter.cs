namespace Quillfen.Game.Powerup;

/// <summary>Counts the hero's own pieces and the general ones. Its total is in fans, and its maximum the room that is left.</summary>
public sealed class BaseViewUpConditionPresenter : CountableButtonTotalPresenter
{
    private int _heroId;

    /// <summary>The piece of each counter; null where the hero has none of that kind.</summary>
    private ItemMaster?[] _pieces = [];

    [Fill] public ItemCounterView MainPieceArea { get; set; } = null!;
    [Fill] public ItemCounterView GeneralPieceArea { get; set; } = null!;

    public void Initialization(UserHeroCard hero)
    {
        _heroId = hero.CardId;
        _pieces = [ItemMaster.GetHeroPiece(hero), ItemMaster.GetGeneralHeroPiece(hero)];
        MainPieceArea.Draw(_pieces[0], GameText.Get("UI_FANS_WORTH", WorthOf(0)), "UI_FANS_ORIGIN");
        GeneralPieceArea.Draw(_pieces[1], GameText.Get("UI_FANS_WORTH", WorthOf(1)), "UI_GROWTH_FROM_SHOP");
        SetMaxValue(CardMaster.MaxFan - hero.Fan);
        InitButton([.. _pieces.Select(piece => piece?.ItemId ?? 0)]);
    }

    public override async Task Exec()
    {
        var hero = OwnCards.Hero(_heroId);
        var before = hero.Fan;
        await UpgradeAPIConnector.ExecuteFanIncrease(hero, GetCountedItems()).EndWith(this);
        WindowMessage.CreateBaseViewResultWindow(SceneName, hero.CardId, before).Publish();
    }

    protected override int WorthOf(int index) => _pieces[index]?.GetFanIncreaseValue() ?? 0;
}
