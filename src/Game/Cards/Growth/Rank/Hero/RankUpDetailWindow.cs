namespace Quillfen.Game.Powerup;

/// <summary>The preview of a hero's next rank or limit break.</summary>
public sealed class RankUpDetailWindow : ResizableWindow
{
    [Fill] public RankUpDetailPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("cardId"));
        OpenWindowAction().Forget();
    }
}
