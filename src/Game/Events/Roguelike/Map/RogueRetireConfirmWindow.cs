namespace Quillfen.Game.Event.Roguelike;

/// <summary>Asks before the player gives a run up on the map.</summary>
public sealed class RogueRetireConfirmWindow : WindowBase
{
    [Fill] public RoguelikeRetireButtonPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(((RogueWindowMessage)message).RogueSaveData);
        OpenWindowAction().Forget();
    }

    /// <summary>The run's result has covered the map, and closed again because it could not be loaded.</summary>
    public override void OnEnableAction(WindowMessage message) => Messenger.Publish(new PopupEnableMessage(SceneName));
}
