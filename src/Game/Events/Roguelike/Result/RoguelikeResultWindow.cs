namespace Quillfen.Game.Event.Roguelike;

/// <summary>The end of a run, finished or retired. It shows the server's state of the run: the sender's may be a battle behind.</summary>
public sealed class RoguelikeResultWindow : WindowBase
{
    [Fill] public RogueResultPresenter RogueResultPresenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        var saveData = await RoguelikeAPIConnector.GetSaveData(RoguelikeIds.Unexplored).EndWith(this)
            ?? throw new InvalidDataException("The server sent no run");
        await RogueResultPresenter.DrawResult(saveData);
        RogueResultPresenter.Begin(message.Read<bool>("isRetire"));
    }

    /// <summary>The closing story leaves the overlay up.</summary>
    public override void OnEnableAction(WindowMessage message)
    {
        LoadingOverlay.Lower();
        RogueResultPresenter.PlayBGM();
    }
}
