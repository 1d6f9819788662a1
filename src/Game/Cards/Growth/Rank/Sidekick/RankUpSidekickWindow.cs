namespace Quillfen.Game.Powerup;

/// <summary>Spends hearts on a sidekick's rank.</summary>
public sealed class RankUpSidekickWindow : WindowBase
{
    [Fill] public RankupSidekickCharacterPresenter CharacterPresenter { get; set; } = null!;
    [Fill] public RankUpSidekickConditionPresenter ConditionPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        ConditionPresenter.Subscribe();
        CharacterPresenter.Subscribe();
        Draw(message.Read<int>("sidekickId"));
    }

    /// <summary>Only a rank up names a card; after the preview the counters stay as they are.</summary>
    public override void OnEnableAction(WindowMessage message)
    {
        if (message.Has("cardId"))
        {
            Draw(message.Read<int>("cardId"));
        }
    }

    private void Draw(int cardId)
    {
        var card = OwnCards.Sidekick(cardId);
        ConditionPresenter.Initialization(card);
        CharacterPresenter.Draw(card).Forget();
    }
}
