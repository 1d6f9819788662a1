namespace Quillfen.Game.Startup;

/// <summary>Plays the curtain intro once, then keeps the artwork animating while the title is open.</summary>
public sealed class TitleArtwork : Component
{
    private const string Opening = "opening", Resting = "resting";

    [Fill] public ClipPlayer Stage { get; set; } = null!;
    [Fill] public TitlePresenter Title { get; set; } = null!;

    protected override void OnStarted() => Play().Forget();

    private async Task Play()
    {
        await Stage.PlayToEnd(Opening);
        Title.StartLoginFromTimeline();
        Stage.Play(Resting);
    }
}
