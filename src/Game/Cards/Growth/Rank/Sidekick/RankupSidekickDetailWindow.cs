namespace Quillfen.Game.Powerup;

/// <summary>The preview of a sidekick's skill after the chosen ranks.</summary>
public sealed class RankupSidekickDetailWindow : ResizableWindow
{
    [Fill] public RankupSidekickDetailPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("cardId"), message.Read<int>("rankUpNum"));
        OpenWindowAction().Forget();
    }
}
