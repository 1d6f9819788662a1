namespace Quillfen.Game.Gacha;

/// <summary>What a draw has brought.</summary>
public sealed class GachaResultListWindow : WindowBase
{
    [Fill] public GachaResultListPresenter Presenter { get; set; } = null!;

    /// <summary>The lobby's music, which greetings and card details replace with their own.</summary>
    [Fill] public SoundSetter SoundSetter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message)
    {
        OnEnableAction(message);
        return Presenter.Initialization(message.Read<GachaResult>("result"));
    }

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, true));
        SoundSetter.PlaySound();
        Presenter.RedrawOffer();
    }
}
