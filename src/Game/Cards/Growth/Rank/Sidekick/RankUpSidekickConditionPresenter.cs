namespace Quillfen.Game.Powerup;

/// <summary>Counts the hearts to spend, one for each rank: the sidekick's own first, then the general ones of its rarity.</summary>
public sealed class RankUpSidekickConditionPresenter : CountableButtonTotalPresenter
{
    private int _sidekickId;

    [Fill] public ItemCounterView MainHeartArea { get; set; } = null!;
    [Fill] public ItemCounterView GeneralHeartArea { get; set; } = null!;

    /// <summary>Covers the counters of a sidekick at the last rank.</summary>
    [Fill] public SceneObject LastRank { get; set; } = null!;

    public void Initialization(UserSidekickCard card)
    {
        _sidekickId = card.CardId;
        Initialization(card.GetHearts());
        SetMaxValue(card.RemainLevelZone);
        MainHeartArea.Draw(ItemMaster.GetSidekickHeart(card), GameText.Get("UI_SIDEKICK_RANKUP_WORTH"), "UI_GROWTH_FROM_SHOP");
        GeneralHeartArea.Draw(ItemMaster.GetGeneralSidekickRankUpItem(card), GameText.Get("UI_SIDEKICK_RANKUP_WORTH"),
            "UI_GROWTH_FROM_SHOP");
        LastRank.ActiveSelf = card.RemainLevelZone == 0;
    }

    public override async Task Exec()
    {
        var hearts = GetCountedItems().Where(heart => heart.Value > 0).ToDictionary();
        var sidekick = OwnCards.Sidekick(_sidekickId);
        var after = await UpgradeAPIConnector.ExecuteSidekickRankUp(sidekick, hearts, TotalReact.CurrentValue).EndWith(this);
        WindowMessage.CreateRankUpSidekickResultWindow(SceneName, after.CardId, sidekick.CardId).Publish();
    }
}
